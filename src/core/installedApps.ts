import { device } from '@/platform/device'
import { installedApps } from '@/platform/installedApps'

const facebookPackages = ['com.facebook.orca', 'com.facebook.katana', 'com.example.facebook', 'com.facebook.android']

export async function isFacebookInstalled() {
  if (device.os === 'ios') return installedApps.isInstalled('facebook')
  try {
    return (await Promise.all(facebookPackages.map((name) => installedApps.isInstalled(name)))).includes(true)
  } catch {
    throw 'unexpected error'
  }
}

export const isInstagramInstalled = () => installedApps.isInstalled('instagram')

export const isTikTokInstalled = async () =>
  device.os === 'ios' || installedApps.isInstalled('com.zhiliaoapp.musically')

const storePage = (androidPackage: string, iosPath: string) =>
  device.os === 'android' ? `market://details?id=${androidPackage}` : `itms://apps.apple.com/app/${iosPath}?mt=8`

/** Addresses of the apps' store pages. */
export const downloadFacebook = () => storePage('com.facebook.katana', 'facebook/id284882215')
export const downloadInstagram = () => storePage('com.instagram.android', 'instagram/id389801252')
export const downloadTikTok = () => storePage('com.zhiliaoapp.musically', 'tiktok/id835599320')
