/**
 * Only the answer to the latest request counts:
 *
 *     const isLatest = this.loads.begin()
 *     const campaign = await CampaignDetailService.requestCampaign(id)
 *     if (!isLatest()) return
 */
export class Latest {
  private turn = 0

  /**
   * Starts a new request, and makes the earlier ones outdated. The returned function returns whether this one is still
   * the latest.
   */
  begin = () => {
    const turn = ++this.turn
    return () => turn === this.turn
  }

  /** Makes all requests outdated. */
  stop() {
    this.turn++
  }
}
