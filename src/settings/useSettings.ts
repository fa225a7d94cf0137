import { Latest } from '@/core/Latest'
import { Model, useInstance, useStateOf } from '@/core/Model'
import { useOnMount } from '@/core/useOnMount'
import { setSocialInfo } from '@/store/ActionCreators'
import { store } from '@/store/store'
import type { SettingsRecord } from './records'
import { SettingsService } from './SettingsService'

interface State {
  /** Null until there is an answer. A failure leaves what was there, and without it nothing is known. */
  settings: SettingsRecord | null
  isLoading: boolean
}

class LoadedSettings extends Model<State> {
  state: State = { settings: null, isLoading: true }
  private loads = new Latest()
  private isStopped = false

  constructor(private readonly onLoad: (settings: SettingsRecord) => void) {
    super()
  }

  refresh = async () => {
    if (this.isStopped) return
    const isLatest = this.loads.begin()
    const settings = await SettingsService.requestSettings().catch(() => null)
    if (!isLatest()) return
    this.set({ settings: settings ?? this.state.settings ?? {}, isLoading: false })
    if (!settings) return
    store.dispatch(setSocialInfo(settings))
    this.onLoad(settings)
  }

  load = () => {
    this.set({ isLoading: true })
    this.refresh()
  }

  /** `fieldsOf` answers what is different now. */
  change = (fieldsOf: (settings: SettingsRecord) => SettingsRecord) => {
    const { settings } = this.state
    if (settings) this.set({ settings: { ...settings, ...fieldsOf(settings) } })
  }

  stop() {
    this.isStopped = true
    this.loads.stop()
  }
}

/**
 * The settings that a screen shows, asked for as soon as it is there. `load` asks again with a spinner in their place,
 * `refresh` while they stay. `onLoad`, always the first one that was given, hears of every answer that counts.
 */
export function useSettings(onLoad: (settings: SettingsRecord) => void) {
  const loaded = useInstance(() => new LoadedSettings(onLoad))
  useOnMount(loaded.load)
  return { ...useStateOf(loaded), load: loaded.load, refresh: loaded.refresh, change: loaded.change }
}
