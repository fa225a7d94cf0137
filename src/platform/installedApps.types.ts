export interface InstalledApps {
  /** By Android package ("com.instagram.android"), or by name on either system ("instagram", "facebook"). */
  isInstalled(packageOrName: string): Promise<boolean>
}
