import { device } from '@/platform/device'
import { ffmpeg } from '@/platform/ffmpeg'
import type { FFmpegCommand } from '@/platform/ffmpeg.types'
import { files } from '@/platform/files'
import type { Area } from '@/platform/pictures.types'

async function execute(command: FFmpegCommand) {
  const { returnCode, uri } = await ffmpeg.run(command)
  if (returnCode !== 0) throw new Error(`FFmpeg process failed with returnCode=${returnCode}.`)
  return uri
}

/** iPhones record in a special colour space. The new file must name it, or the video looks pale. */
async function colorOptions(uri: string) {
  if (device.os !== 'ios') return []
  const { streams } = await ffmpeg.probe(uri)
  const { codec_name, color_primaries, color_space, color_transfer } =
    streams?.find(({ codec_type }) => codec_type === 'video') ?? {}
  if (codec_name !== 'hevc' || !color_primaries || !color_space || !color_transfer) return []
  return ['-color_primaries', color_primaries, '-colorspace', color_space, '-color_trc', color_transfer]
}

/**
 * Converts a picked video for a campaign. Each step writes a new file and resolves with its address. A `signal` ends only
 * the conversion that got it.
 */
export const VideoProcessor = {
  async cropVideo(
    uri: string,
    { width, height, x, y }: Area,
    onProgress?: (part: number) => void,
    signal?: AbortSignal,
  ) {
    const crop = ['-vf', `crop=${width}:${height}:${x}:${y}`]
    return execute({
      input: uri,
      options: [...crop, ...(await colorOptions(uri)), '-preset', 'ultrafast'],
      output: `video.cropped.${Date.now()}`,
      onProgress,
      signal,
    })
  },

  /** Converts only the sound. The picture stays as it is. */
  compressVideo: (uri: string, signal?: AbortSignal) =>
    execute({
      input: uri,
      options: ['-vcodec', 'copy', '-preset', 'ultrafast', '-acodec', 'aac'],
      output: `video.compressed.${Date.now()}`,
      signal,
    }),

  async compressAndCropVideo(uri: string, area: Area, onProgress: (part: number) => void, signal?: AbortSignal) {
    const cropped = await VideoProcessor.cropVideo(uri, area, onProgress, signal)
    return VideoProcessor.compressVideo(cropped, signal).finally(() => files.remove(cropped))
  },

  stopAllFFmpegExecutions: () => ffmpeg.cancelAll(),
}
