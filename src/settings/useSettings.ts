import { Latest } from '@/core/Latest'
import { Model, useInstance, useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { useOnMount } from '@/core/useOnMount'
import { showFailure, showRefusal, whileHere } from '@/navigation/message'
import { savedSettings } from '@/session/unsavedSettings'
import { setSocialInfo } from '@/store/ActionCreators'
import { store } from '@/store/store'
import type { SettingsRecord } from './records'
import { SettingsService } from './SettingsService'

interface State {
  /** Null until the first answer. A failed request keeps the old settings. */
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

  refresh = async (onFailure?: (failure: unknown) => void) => {
    if (this.isStopped) return
    const isLatest = this.loads.begin()
    this.saved = {}
    const answer = await SettingsService.requestSettings().catch((failure: unknown) => {
      if (isLatest()) onFailure?.(failure)
      return null
    })
    if (!isLatest()) return
    if (!answer) return this.set({ isLoading: false })
    const settings = { ...answer, ...this.saved }
    this.set({ settings, isLoading: false })
    store.dispatch(setSocialInfo(settings))
    this.onLoad(settings)
  }

  load = () => {
    const report = whileHere(this.state.settings ? this.offerRetry : showRefusal)
    this.set({ isLoading: true })
    this.refresh(report)
  }

  /** The old settings are back on the screen, though a change elsewhere has made them outdated. */
  private offerRetry = (failure: unknown) =>
    showFailure(failure, undefined, {
      showConfirmButton: true,
      confirmText: Strings.message_retry,
      onConfirm: this.load,
    })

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
 * until then. If there are none when it has ended, the screen must offer to load again. `onLoad` is called after each
 * successful load; only the function from the first render is used.
 */
export function useSettings(onLoad: (settings: SettingsRecord) => void) {
  const loaded = useInstance(() => new LoadedSettings(onLoad))
  useOnMount(loaded.start)
  return { ...useStateOf(loaded), load: loaded.load, refresh: loaded.refresh, change: loaded.change }
}
