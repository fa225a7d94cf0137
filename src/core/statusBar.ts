import { statusBar } from '@/platform/statusBar'

export const setLightStatusBar = () => statusBar.setStyle('light')
export const setDarkStatusBar = () => statusBar.setStyle('dark')
/** The same, as screens ask for it whose content lies below the bar. */
export const setDarkStatusBarBackTransparent = setDarkStatusBar
export const setStatusBarHidden = (hidden: boolean) => statusBar.setHidden(hidden)
