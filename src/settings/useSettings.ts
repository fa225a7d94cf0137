import { Latest } from '@/core/Latest'
import { Model, useInstance, useStateOf } from '@/core/Model'
import { useOnMount } from '@/core/useOnMount'
import { savedSettings } from '@/session/unsavedSettings'
import { setSocialInfo } from '@/store/ActionCreators'
import { store } from '@/store/store'
import type { SettingsRecord } from './records'
import { SettingsService } from './SettingsService'

interface State {
  /** Null until the first answer. A failed request keeps the old settings; without any, they become an empty record. */
  settings: SettingsRecord | null
  isLoading: boolean
}

class LoadedSettings extends Model<State> {
  state: State = { settings: null, isLoading: true }
  private loads = new Latest()
  private isStopped = false
  /** Saved since the last load began: its answer may still have the old values. */
  private saved: SettingsRecord = {}
  private unsubscribe = () => {}

  constructor(private readonly onLoad: (settings: SettingsRecord) => void) {
    super()
  }

  start = () => {
    this.unsubscribe = savedSettings.subscribe((fields) => {
      Object.assign(this.saved, fields)
      this.change(() => fields)
    })
    this.load()
  }

  refresh = async () => {
    if (this.isStopped) return
    const isLatest = this.loads.begin()
    this.saved = {}
    const answer = await SettingsService.requestSettings().catch(() => null)
    if (!isLatest()) return
    const settings = answer && { ...answer, ...this.saved }
    this.set({ settings: settings ?? this.state.settings ?? {}, isLoading: false })
    if (!settings) return
    store.dispatch(setSocialInfo(settings))
    this.onLoad(settings)
  }

  load = () => {
    this.set({ isLoading: true })
    this.refresh()
  }

  /** `fieldsOf` returns the changed fields. */
  change = (fieldsOf: (settings: SettingsRecord) => SettingsRecord) => {
    const { settings } = this.state
    if (settings) this.set({ settings: { ...settings, ...fieldsOf(settings) } })
  }

  stop() {
    this.isStopped = true
    this.unsubscribe()
    this.loads.stop()
  }
}

/**
 * Loads the settings when the screen opens. `load` loads them again and shows a spinner, `refresh` shows the old ones
 * until then. `onLoad` is called after each successful load; only the function from the first render is used.
 */
export function useSettings(onLoad: (settings: SettingsRecord) => void) {
  const loaded = useInstance(() => new LoadedSettings(onLoad))
  useOnMount(loaded.start)
  return { ...useStateOf(loaded), load: loaded.load, refresh: loaded.refresh, change: loaded.change }
}
