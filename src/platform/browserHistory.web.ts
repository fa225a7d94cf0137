import type { AfterHistoryStep, BrowserHistory } from './browserHistory.types'

const page = new URL(window.location.href)
page.searchParams.delete('scene')

/** The address contains only the scene's name, not its parameters. A reload starts at the first tab. */
function addressOf(scene: string | undefined) {
  const address = new URL(page)
  if (scene) address.searchParams.set('scene', scene)
  return address.pathname + address.search
}

export const browserHistory: BrowserHistory = {
  prefixes: [],
  getInitialURL: () => null,
  getStateFromPath: () => undefined,
  getPathFromState: (state) => {
    const route = state.routes[state.index ?? state.routes.length - 1]
    const tab = route?.state?.routes[route.state.index ?? 0]
    return addressOf(route?.name === 'tabs' ? tab?.name : route?.name)
  },
}

export const afterHistoryStep: AfterHistoryStep = (action) =>
  window.addEventListener('popstate', () => setTimeout(action), { once: true })
