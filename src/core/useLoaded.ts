import { Latest } from './Latest'
import { Model, useInstance, useStateOf } from './Model'
import { useOnMount } from './useOnMount'

interface State<Value> {
  /** The last good answer; null until there is one. */
  value: Value | null
  isLoading: boolean
  /** Why the last request has failed. */
  failure?: unknown
}

class Loaded<Value> extends Model<State<Value>> {
  state: State<Value> = { value: null, isLoading: true }
  private loads = new Latest()

  constructor(
    private readonly request: () => Promise<Value>,
    private readonly tellFailure?: (failure: unknown) => void,
  ) {
    super()
  }

  load = async () => {
    const isLatest = this.loads.begin()
    this.set({ isLoading: true, failure: undefined })
    try {
      const value = await this.request()
      if (isLatest()) this.set({ value, isLoading: false })
    } catch (failure) {
      if (!isLatest()) return
      this.set({ isLoading: false, failure })
      this.tellFailure?.(failure)
    }
  }

  /** What the user has changed of it meanwhile; nothing happens before there is a value. */
  change = (change: (value: Value) => Value) => {
    if (this.state.value !== null) this.set({ value: change(this.state.value) })
  }

  stop() {
    this.loads.stop()
  }
}

/**
 * One thing that is asked for as soon as the component is there, and by `load` again:
 *
 *     const { value: rule } = useLoaded(() => GeneralRulesService.getRulesFromCampaign(campaign))
 *
 * It never rejects: `tellFailure` hears why the latest request has failed. Both stay the first ones that were given: a
 * component that is to show another thing gets a `key`.
 */
export function useLoaded<Value>(request: () => Promise<Value>, tellFailure?: (failure: unknown) => void) {
  const loaded = useInstance(() => new Loaded(request, tellFailure))
  useOnMount(loaded.load)
  return { ...useStateOf(loaded), load: loaded.load, change: loaded.change }
}
