import { Latest } from '@/core/Latest'
import { Model, useInstance, useStateOf } from '@/core/Model'
import { useOnMount } from '@/core/useOnMount'
import { showRefusal, whileHere } from '@/navigation/message'
import { savedSettings } from '@/session/unsavedSettings'
import { setSocialInfo } from '@/store/ActionCreators'
import { store } from '@/store/store'
import type { SettingsRecord } from './records'
import { SettingsService } from './SettingsService'

interface State {
  /** Null until the first answer. A failed request keeps the old settings, unless they are outdated. */
  settings: SettingsRecord | null
  isLoading: boolean
}

class LoadedSettings extends Model<State> {
  state: State = { settings: null, isLoading: true }
  private loads = new Latest()
  private isStopped = false
  /** Saved since the last load began: its answer may still have the old values. */
  private saved: SettingsRecord = {}
  /** Changed elsewhere since the last answer: the old settings hide that, and saving them would undo it. */
  private isOutdated = false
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

  refresh = async (onFailure?: (failure: unknown) => void) => {
    if (this.isStopped) return
    const isLatest = this.loads.begin()
    this.saved = {}
    const answer = await SettingsService.requestSettings().catch((failure: unknown) => {
      if (isLatest()) onFailure?.(failure)
      return null
    })
    if (!isLatest()) return
    if (!answer) return this.set({ isLoading: false, ...(this.isOutdated && { settings: null }) })
    this.isOutdated = false
    const settings = { ...answer, ...this.saved }
    this.set({ settings, isLoading: false })
    store.dispatch(setSocialInfo(settings))
    this.onLoad(settings)
  }

  load = () => {
    const report = whileHere(showRefusal)
    this.set({ isLoading: true })
    this.refresh(report)
  }

  reload = () => {
    this.isOutdated = true
    this.load()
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
 * until then. After a change elsewhere, use `reload`: if it fails, there are no settings. The screen must then offer to
 * load again. `onLoad` is called after each successful load; only the function from the first render is used.
 */
export function useSettings(onLoad: (settings: SettingsRecord) => void) {
  const loaded = useInstance(() => new LoadedSettings(onLoad))
  useOnMount(loaded.start)
  const { load, reload, refresh, change } = loaded
  return { ...useStateOf(loaded), load, reload, refresh, change }
}
