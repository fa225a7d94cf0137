import { sharedScenes } from '@/app/sharedScenes'
import { openNamedScene } from '@/navigation/Router'

declare global {
  interface Window {
    /** Opens any scene, from a test or the console: openScene('widgets', { page: 'fields' }) */
    openScene?: (key: string, params?: object) => void
  }
}

sharedScenes.push({ key: 'widgets', load: () => import('./Widgets').then((m) => m.Widgets) })

window.openScene = openNamedScene
