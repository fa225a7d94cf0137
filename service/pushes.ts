import type { ServerResponse } from 'node:http'
import { SERVICE } from './world/pictures.ts'

export interface PushMessage {
  messageId: string
  data?: Record<string, string>
}

/** Replaces the push-messaging service for the browser build, which receives messages as server-sent events. */
export class Pushes {
  private streams = new Map<string, Set<ServerResponse>>()
  private waiting = new Map<string, PushMessage[]>()
  private count = 0
  origin = ''
  /** All messages sent so far, with the tokens of the devices. */
  sent: { tokens: string[]; message: PushMessage }[] = []

  connect(token: string, response: ServerResponse) {
    response.writeHead(200, {
      'Content-Type': 'text/event-stream',
      'Cache-Control': 'no-store',
      'Access-Control-Allow-Origin': '*',
    })
    response.write(': connected\n\n')
    const streams = this.streams.get(token) ?? new Set()
    this.streams.set(token, streams.add(response))
    response.on('close', () => streams.delete(response))
    for (const message of this.waiting.get(token) ?? []) this.write(response, message)
    this.waiting.delete(token)
  }

  /** A device that isn't connected gets its latest messages when it connects again, like a phone without a network. */
  send(tokens: string[], data: Record<string, string>, messageId = `push-${Date.now()}-${++this.count}`) {
    const message: PushMessage = { messageId, data }
    this.sent.push({ tokens, message })
    for (const token of tokens) {
      const streams = this.streams.get(token)
      if (streams?.size) for (const response of streams) this.write(response, message)
      else this.waiting.set(token, [...(this.waiting.get(token) ?? []), message].slice(-20))
    }
    return message
  }

  connectedTokens() {
    return [...this.streams].filter(([, streams]) => streams.size > 0).map(([token]) => token)
  }

  forget() {
    this.sent = []
    this.waiting.clear()
  }

  close() {
    for (const streams of this.streams.values()) for (const response of streams) response.end()
  }

  private write(response: ServerResponse, message: PushMessage) {
    response.write(`data: ${JSON.stringify(message).replaceAll(SERVICE, this.origin)}\n\n`)
  }
}
