import type { Answer } from './answers.ts'
import { type Method, pathMatches, type Reply, reply } from './routes.ts'
import type { RunningService } from './server.ts'
import { sendMessage } from './world/pushMessages.ts'
import { goToStep, isStep } from './world/workflow.ts'

const holds = new WeakMap<RunningService, Map<string, () => void>>()

/**
 * Controls the service from a browser or the command line, as tests in the same process do directly.
 * POST, with a JSON body or query:
 * replaceNext {method, path, answer, times}, hold {path}, release {path}, push {email, data, messageId},
 * message {kind, email}, account {email, …fields}, campaign {id, …fields}, entry {id, step, photo, campaign, result}, settings {…},
 * expire {email}, addCampaigns {count}, reset.
 * GET: requests?path=…, pushes, codes (reset tokens by e-mail address, verification codes by phone number).
 */
export function control(service: RunningService, method: string, path: string, input: Record<string, unknown>): Reply {
  const text = (name: string) => String(input[name] ?? '')
  const held = holds.get(service) ?? new Map<string, () => void>()
  holds.set(service, held)

  switch (`${method} ${path.slice('/__control/'.length)}`) {
    case 'GET requests':
      return reply(
        200,
        input.path ? service.requests.filter((request) => pathMatches(text('path'), request.path)) : service.requests,
      )
    case 'GET pushes':
      return reply(200, service.pushes.sent)
    case 'GET codes':
      return reply(200, Object.fromEntries(service.world.codes))
    case 'POST replaceNext':
      service.replaceNext(
        text('method') as Method,
        text('path'),
        (input.answer ?? {}) as Answer,
        Number(input.times ?? 1),
      )
      return reply(200, {})
    case 'POST hold':
      if (!held.has(text('path'))) held.set(text('path'), service.hold(text('path')))
      return reply(200, {})
    case 'POST release':
      held.get(text('path'))?.()
      held.delete(text('path'))
      return reply(200, {})
    case 'POST push': {
      const account = service.world.accountOfEmail(text('email'))
      const tokens = account ? account.devices.map(({ token }) => token) : service.pushes.connectedTokens()
      const id = input.messageId ? text('messageId') : undefined
      return reply(200, service.pushes.send(tokens, (input.data ?? {}) as Record<string, string>, id))
    }
    case 'POST message': {
      const account = service.world.accountOfEmail(text('email') || 'demo@example.com')
      const sent = account && sendMessage(service.world, account, text('kind'))
      return sent ? reply(200, sent) : reply(404, { message: 'no such account, or no such kind' })
    }
    case 'POST account': {
      const account = service.world.accountOfEmail(text('email'))
      if (!account) return reply(404, { message: 'no such account' })
      return reply(200, Object.assign(account, input))
    }
    case 'POST campaign': {
      const campaign = service.world.campaign(input.id)
      if (!campaign) return reply(404, { message: 'no such campaign' })
      return reply(200, Object.assign(campaign, input))
    }
    case 'POST entry': {
      const photo = input.id ? service.world.photo(input.id) : service.world.photos[0]
      const step = text('step')
      if (!photo || photo.isDelete || !isStep(step)) return reply(404, { message: 'no such entry, or no such step' })
      goToStep(service.world, photo, step, input)
      return reply(200, photo)
    }
    case 'POST expire': {
      const account = service.world.accountOfEmail(text('email'))
      if (account) service.world.expireSessions(account)
      return reply(account ? 200 : 404, {})
    }
    case 'POST addCampaigns':
      service.world.addCampaigns(Number(input.count))
      return reply(200, {})
    case 'POST settings':
      return reply(200, Object.assign(service.world.settings, input))
    case 'POST reset':
      held.clear()
      service.reset()
      return reply(200, {})
  }
  return reply(404, { message: `no such control: ${method} ${path}` })
}
