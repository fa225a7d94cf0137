import { Latest } from './Latest'
import { Model, useInstance, useStateOf } from './Model'
import { useOnMount } from './useOnMount'

interface State<Value> {
  /** The last successful answer; null until there is one. */
  value: Value | null
  isLoading: boolean
  /** The error of the last request, if it failed. */
  failure?: unknown
}

class Loaded<Value> extends Model<State<Value>> {
  state: State<Value> = { value: null, isLoading: true }
  private loads = new Latest()

  constructor(
    private readonly request: () => Promise<Value>,
    private readonly failureHandler?: () => (failure: unknown) => void,
  ) {
    super()
  }

  load = async () => {
    const isLatest = this.loads.begin()
    const onFailure = this.failureHandler?.()
    this.set({ isLoading: true, failure: undefined })
    try {
      const value = await this.request()
      if (isLatest()) this.set({ value, isLoading: false })
    } catch (failure) {
      if (!isLatest()) return
      this.set({ isLoading: false, failure })
      onFailure?.(failure)
    }
  }

  /** Changes the value without a request, after the user has changed it. Does nothing before the first answer. */
  change = (change: (value: Value) => Value) => {
    if (this.state.value !== null) this.set({ value: change(this.state.value) })
  }

  stop() {
    this.loads.stop()
  }
}

/**
 * Loads something on mount, and again when `load` is called:
 *
 *     const { value: rule } = useLoaded(() => GeneralRulesService.getRulesFromCampaign(campaign))
 *
 * `load` never rejects. `failureHandler` is called before each request, and the function that it returns gets the
 * error if that request fails: `() => whileHere(showFailure)`. Both functions are read once; to load something else,
 * change the component's `key`.
 */
export function useLoaded<Value>(request: () => Promise<Value>, failureHandler?: () => (failure: unknown) => void) {
  const loaded = useInstance(() => new Loaded(request, failureHandler))
  useOnMount(loaded.load)
  return { ...useStateOf(loaded), load: loaded.load, change: loaded.change }
}
