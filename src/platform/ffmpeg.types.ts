export interface FFmpegCommand {
  /** A local file's address. */
  input: string
  /** The arguments between the input and the output. */
  options: string[]
  /** Names the new file, which lies among the app's temporary ones; its ending is the input's. */
  output: string
  /** Hears how much of the video is done, 0 to 1. */
  onProgress?: (part: number) => void
}

/** What a file holds: a picture, a sound … */
export interface MediaStream {
  codec_type?: string
  codec_name?: string
  color_space?: string
  color_primaries?: string
  color_transfer?: string
}

export interface FFmpeg {
  /** Resolves with the return code, 0 for success, and the new file's address. A failed run leaves no file. */
  run(command: FFmpegCommand): Promise<{ returnCode: number; uri: string }>
  probe(uri: string): Promise<{ streams?: MediaStream[] }>
  /** Ends all that run; they fail. */
  cancelAll(): void
}
