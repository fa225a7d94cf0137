/**
 * Of several answers only the latest counts:
 *
 *     const isLatest = this.loads.begin()
 *     const campaign = await CampaignDetailService.requestCampaign(id)
 *     if (!isLatest()) return
 */
export class Latest {
  private turn = 0

  /** In place of whatever was begun before. The answer tells, any time later, whether this still counts. */
  begin = () => {
    const turn = ++this.turn
    return () => turn === this.turn
  }

  /** What is under way no longer counts. */
  stop() {
    this.turn++
  }
}
