import type { Method } from './routes.ts'
import { pathMatches } from './routes.ts'

/** Replaces an endpoint's own answer. With only `delay`, the endpoint's own answer is sent later. */
export interface Answer {
  status?: number
  body?: unknown
  /** Milliseconds before the answer is sent. */
  delay?: number
  /** Closes the connection without an answer. */
  disconnect?: boolean
}

interface Plan {
  method: Method | null
  path: string
  answer: Answer
  left: number
}

interface Hold {
  path: string
  released: Promise<void>
  release: () => void
}

/** Answers that tests have replaced or hold back. */
export class Answers {
  private plans: Plan[] = []
  private holds: Hold[] = []

  replace(method: Method | null, path: string, answer: Answer, times: number) {
    this.plans.push({ method, path, answer, left: times })
  }

  take(method: string, path: string): Answer | null {
    const plan = this.plans.find(
      (candidate) => (!candidate.method || candidate.method === method) && pathMatches(candidate.path, path),
    )
    if (!plan) return null
    if (--plan.left <= 0) this.plans.splice(this.plans.indexOf(plan), 1)
    return plan.answer
  }

  hold(path: string): () => void {
    const { promise, resolve } = Promise.withResolvers<void>()
    const release = () => {
      this.holds = this.holds.filter((other) => other !== hold)
      resolve()
    }
    const hold = { path, released: promise, release }
    this.holds.push(hold)
    return release
  }

  async untilReleased(path: string) {
    await Promise.all(this.holds.filter((hold) => pathMatches(hold.path, path)).map((hold) => hold.released))
  }

  clear() {
    this.plans = []
    for (const { release } of this.holds) release()
  }
}
