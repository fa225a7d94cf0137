import { statusBar } from '@/platform/statusBar'

export const setLightStatusBar = () => statusBar.setStyle('light')
export const setDarkStatusBar = () => statusBar.setStyle('dark')
export const setStatusBarHidden = (hidden: boolean) => statusBar.setHidden(hidden)
