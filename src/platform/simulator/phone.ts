import type { OpenedLink } from '../attribution.types'
import type { LocalNotification, NotificationData } from '../notifications.types'
import type { PushMessage } from '../push.types'
import { Signal } from '../signal'
import type { Phone, SimulatedNotification } from './phone.types'

const query = new URLSearchParams(window.location.search)

const numberOf = (key: string, otherwise: number) => {
  const value = Number.parseInt(query.get(key) ?? '', 10)
  return Number.isNaN(value) ? otherwise : value
}

const os: 'android' | 'ios' = query.get('os') === 'ios' ? 'ios' : 'android'

/** The phone's properties from the page's query. Read once, since the address changes while the user navigates. */
const facts = {
  os,
  apiLevel: numberOf('api', os === 'ios' ? 18 : 35),
  statusBarHeight: numberOf('statusBar', 0),
  navigationBarHeight: numberOf('navigationBar', 0),
}

/** The simulated phone, as the browser versions of the modules in `src/platform` use it. Tests use `window.phone`. */
class Simulator {
  facts = facts
  links = new Signal<string>()
  attributedLinks = new Signal<OpenedLink>()
  states = new Signal<string>()
  state: string | null = null
  messages = new Signal<PushMessage>()
  backgroundHandler: ((message: PushMessage) => Promise<void>) | null = null
  taps = new Signal<NotificationData>()
  /** A tap on a notification before the app listened, such as the one that started it. */
  heldTap: NotificationData | null = JSON.parse(query.get('tap') ?? 'null')
  notifications: SimulatedNotification[] = []
  badge = 0
  answers: Record<string, unknown> = {}
  calls: { name: string; args: unknown[] }[] = []
  private posted = 0

  note(name: string, ...args: unknown[]) {
    this.calls.push({ name, args })
  }

  /** Records the call and returns the test's answer, `undefined` without one. Throws the answer if it is an error. */
  ask(name: string, ...args: unknown[]): unknown {
    this.note(name, ...args)
    const answer = this.answers[name]
    const value = typeof answer === 'function' ? answer(...args) : answer
    if (value instanceof Error) throw value
    return value
  }

  setState(state: string) {
    if (state === this.state) return
    this.state = state
    this.states.emit(state)
  }

  post({ title, body, data = {}, channelId, picture, group }: LocalNotification) {
    const notification: SimulatedNotification = {
      id: String(++this.posted),
      title,
      body,
      data,
      channelId,
      picture,
      group,
      tap: () => {
        this.notifications = this.notifications.filter((other) => other !== notification)
        this.tap(data)
      },
    }
    this.notifications = [...this.notifications, notification]
  }

  tap(data: NotificationData) {
    this.setState('active')
    if (this.taps.hasListeners) this.taps.emit(data)
    else this.heldTap = data
  }

  async push(message: PushMessage, { opened = false, background = false } = {}) {
    if (!opened && !background && this.state !== 'background') return this.messages.emit(message)
    const before = this.notifications
    await this.backgroundHandler?.(message)
    if (!opened) return
    const posted = this.notifications.find((notification) => !before.includes(notification))
    if (posted) posted.tap()
    else this.tap(message.data ?? {})
  }
}

export const simulator = new Simulator()

const phone: Phone = {
  push: (message, options) => simulator.push(message, options),
  get notifications() {
    return simulator.notifications
  },
  get badge() {
    return simulator.badge
  },
  openLink: (address) => simulator.links.emit(address),
  openAttributedLink: (data) => simulator.attributedLinks.emit({ error: null, params: data }),
  back: () => void document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true })),
  setState: (state) => simulator.setState(state),
  get answers() {
    return simulator.answers
  },
  set answers(answers) {
    simulator.answers = answers
  },
  calls: simulator.calls,
}

window.phone = phone
