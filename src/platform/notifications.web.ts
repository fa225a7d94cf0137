import type { LocalNotification, NotificationData, Notifications } from './notifications.types'
import { Signal } from './signal'
import { simulator } from './simulator/simulator'

const taps = simulator?.taps ?? new Signal<NotificationData>()
let shown: Notification[] = []

async function show({ title, body, data = {}, picture }: LocalNotification) {
  if (typeof Notification === 'undefined') throw new Error('This browser shows no notifications')
  if ((await Notification.requestPermission()) !== 'granted') throw new Error('Notifications are not allowed')
  const notification = new Notification(title, { body, icon: picture })
  notification.onclick = () => {
    window.focus()
    notification.close()
    taps.emit(data)
  }
  shown = [...shown, notification]
}

export const notifications: Notifications = {
  async createChannel() {},
  async post(notification) {
    if (simulator) simulator.post(notification)
    else await show(notification)
  },
  async cancelAll() {
    if (simulator) simulator.notifications = []
    for (const notification of shown) notification.close()
    shown = []
  },
  async setBadge(count) {
    if (simulator) simulator.badge = count
    else await navigator.setAppBadge?.(count)
  },
  onTap: taps.subscribe,
  async initialTap() {
    const tap = simulator?.heldTap ?? null
    if (simulator) simulator.heldTap = null
    return tap
  },
}
