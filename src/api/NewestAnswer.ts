import { Api } from './Api'

/** For a value that several calls load: an older answer that arrives late doesn't replace a newer one. */
export class NewestAnswer {
  private lastSent = 0
  private newest = 0

  /**
   * Takes a call that has just been sent. Resolves with null if a later one has been answered before it, or if it fails
   * after a later one was sent: then that one decides.
   */
  async of<T>(call: Promise<T>) {
    const number = Api.lastRequest
    this.lastSent = number
    try {
      const answer = await call
      if (number < this.newest) return null
      this.newest = number
      return answer
    } catch (failure) {
      if (number < this.lastSent) return null
      throw failure
    }
  }
}
