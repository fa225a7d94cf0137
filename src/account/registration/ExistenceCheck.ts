import { type ApiResponse, refusalOf } from '@/api/Api'
import { Latest } from '@/core/Latest'
import { Strings } from '@/core/Strings'

/** Asks the service whether an address or a name is still free. Only the answer about the latest one counts. */
export class ExistenceCheck<Params> {
  private asked = new Latest()

  constructor(
    private readonly request: (params: Params) => Promise<ApiResponse>,
    /** The service's refusal of a taken value, and what the user is told of it. */
    private readonly taken: { refusal: string; text: string },
  ) {}

  /** The value has changed, or nobody waits for the answer any more. */
  stop = () => this.asked.stop()

  /** Whether the value is free, and what the user is told against it; null once it no longer counts. */
  async ask(params: Params) {
    const isLatest = this.asked.begin()
    const answer = await this.request(params).then(
      ({ success }) => ({ isFree: success === true, error: '' }),
      (failure) => {
        const isTaken = refusalOf(failure)?.message === this.taken.refusal
        return { isFree: false, error: isTaken ? this.taken.text : Strings.message_general_error }
      },
    )
    return isLatest() ? answer : null
  }
}
