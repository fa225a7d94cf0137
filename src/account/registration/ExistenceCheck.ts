import { type ApiResponse, refusalOf } from '@/api/Api'
import { Latest } from '@/core/Latest'
import { Strings } from '@/core/Strings'

/** Asks the service whether an address or a name is still free. Only the answer to the last request counts. */
export class ExistenceCheck<Params> {
  private requests = new Latest()

  constructor(
    private readonly request: (params: Params) => Promise<ApiResponse>,
    /** The service's message if the value is in use, and the text to show then. */
    private readonly conflict: { refusal: string; text: string },
  ) {}

  /** Ignores the running request. Call it when the value changes. */
  stop = () => this.requests.stop()

  /** Returns whether the value is free, and an error text if not; null if the answer is outdated. */
  async ask(params: Params) {
    const isLatest = this.requests.begin()
    const answer = await this.request(params).then(
      ({ success }) => ({ isFree: success === true, error: '' }),
      (failure) => {
        const isTaken = refusalOf(failure)?.message === this.conflict.refusal
        return { isFree: false, error: isTaken ? this.conflict.text : Strings.message_general_error }
      },
    )
    return isLatest() ? answer : null
  }
}
