import type { CampaignRecord } from '@/campaigns/records'
import { VIDEO_TYPE } from '@/core/AppConstants'
import { Model } from '@/core/Model'
import { showFailure } from '@/navigation/message'
import { pickFile } from '@/navigation/pickFile'
import { Router } from '@/navigation/Router'
import type { PickedMedia } from '@/platform/mediaPicker.types'
import { pictures } from '@/platform/pictures'
import { TemporaryFiles } from '../TemporaryFiles'
import { checkMedia, offerCrop } from './mediaMessages'
import { VideoProcessor } from './VideoProcessor'
import { cropToRatio, ratioOf } from './videoCrop'

/** Orientations whose pixels lie on a side or upside down; some programs would show them so. */
const TURNED = [3, 6, 8]

interface State {
  /** 0 to 1, while a video is made or a photo turned upright; else null. */
  progress: number | null
}

/** The photo or video that the user picks, and what it takes to make of it what the campaign asks for. */
export class EntryMedia extends Model<State> {
  state: State = { progress: null }
  readonly isVideo: boolean
  /** The next screens show them; what is sent is a copy. */
  private files = new TemporaryFiles()
  private isInSight = true
  /** Opens the next screen, once the present one is in sight again. */
  private waiting: (() => void) | null = null

  constructor(private readonly campaign: CampaignRecord) {
    super()
    this.isVideo = campaign.mediaType === VIDEO_TYPE
  }

  pick = async (from: 'camera' | 'library') => {
    this.files.remove()
    try {
      const media = await pickFile(this.isVideo ? 'video' : 'photo', from)
      if (!media || !this.files.keep(media.uri) || !checkMedia(media, this.campaign)) return
      await (this.isVideo ? this.prepareVideo(media) : this.preparePhoto(media))
    } catch (failure) {
      this.tell(failure)
    }
  }

  see = (isInSight: boolean) => {
    this.isInSight = isInSight
    this.goOn()
  }

  stop() {
    VideoProcessor.stopAllFFmpegExecutions()
    this.files.stop()
  }

  private tell(failure: unknown) {
    if (!this.files.isStopped) showFailure(failure)
  }

  private async preparePhoto({ uri, width, height, orientation }: PickedMedia) {
    const { campaign } = this
    const isTurned = TURNED.includes(orientation)
    const photo = isTurned ? await this.process(pictures.fit(uri, Math.max(width, height), 1)) : uri
    if (!photo) return
    if (campaign.isSearchable) this.goToCropper(photo, width, height)
    else this.goOn(() => Router.push('postContentCampaign', { campaign, url: photo }))
  }

  private async prepareVideo({ uri, width, height }: PickedMedia) {
    const { mediaFormat = '', highQuality } = this.campaign
    const ratio = ratioOf(mediaFormat)
    if (ratio && width / height !== ratio) offerCrop(mediaFormat, () => this.crop(uri, width, height, ratio))
    else if (highQuality) this.goToCropper(uri, width, height)
    else this.goToCropper(await this.process(VideoProcessor.compressVideo(uri)), width, height)
  }

  private async crop(uri: string, width: number, height: number, ratio: number) {
    const area = cropToRatio(width, height, ratio)
    const work = this.campaign.highQuality ? VideoProcessor.cropVideo : VideoProcessor.compressAndCropVideo
    try {
      const video = await this.process(work(uri, area, this.showProgress))
      this.goToCropper(video, area.width, area.height)
    } catch (failure) {
      this.tell(failure)
    }
  }

  private showProgress = (progress: number) => {
    if (this.state.progress !== null) this.set({ progress }) // the last report can follow the end
  }

  /** Resolves with the new file; null when the user has left meanwhile. */
  private async process(work: Promise<string>) {
    this.set({ progress: 0 })
    try {
      const uri = await work
      return this.files.keep(uri) ? uri : null
    } finally {
      this.set({ progress: null })
    }
  }

  private goToCropper(uri: string | null, photoWidth: number, photoHeight: number) {
    const { campaign } = this
    if (uri) this.goOn(() => Router.push('cropper', { campaign, uri, photoWidth, photoHeight }))
  }

  /** A video takes a while: another campaign may lie above by then, and would seem to be the one that gets it. */
  private goOn(open = this.waiting) {
    this.waiting = this.isInSight ? null : open
    if (this.isInSight) open?.()
  }
}
