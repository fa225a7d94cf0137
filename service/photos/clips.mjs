// Makes the short videos that the demo world shows, slow moves over its pictures, and a picture of each one's beginning.
// Run once after adding a row; it needs FFmpeg (apt-get install ffmpeg, brew install ffmpeg):
//   node service/photos/clips.mjs
import { execFileSync } from 'node:child_process'
import { existsSync, mkdirSync } from 'node:fs'
import { join } from 'node:path'

const here = import.meta.dirname
const upright = { width: 540, height: 960 }
const square = { width: 600, height: 600 }

/**
 * A picture, the video's shape and seconds, and which part of the picture is seen first and last: its middle from the
 * left and from the top, and its height, as shares of the picture.
 */
const clips = [
  ['boats', upright, 6, [0.22, 0.5, 1], [0.7, 0.5, 1]],
  ['brushes', square, 4, [0.35, 0.5, 0.8], [0.7, 0.5, 0.8]],
  ['cups', square, 4, [0.5, 0.7, 0.6], [0.5, 0.35, 0.6]],
  ['dandelions', upright, 6, [0.65, 0.5, 1], [0.22, 0.5, 1]],
  ['dogs', upright, 5, [0.48, 0.5, 1], [0.5, 0.4, 0.75]],
  ['drum', square, 3, [0.5, 0.5, 1], [0.5, 0.62, 0.75]],
  ['fig', square, 5, [0.5, 0.5, 1], [0.62, 0.58, 0.55]],
  ['kite', upright, 5, [0.78, 0.35, 0.45], [0.6, 0.5, 1]],
  ['leaf', upright, 5, [0.35, 0.5, 1], [0.72, 0.5, 1]],
  ['nuthatch', upright, 4, [0.45, 0.5, 0.55], [0.45, 0.5, 1]],
  ['rocket', upright, 5, [0.4, 0.5, 1], [0.25, 0.55, 0.65]],
  ['sunrise', upright, 5, [0.75, 0.5, 1], [0.5, 0.5, 1]],
  ['autumn', upright, 5, [0.7, 0.5, 1], [0.3, 0.5, 1]],
  ['bridge', upright, 4, [0.3, 0.5, 1], [0.6, 0.5, 1]],
  ['clock', upright, 4, [0.68, 0.5, 1], [0.6, 0.4, 0.6]],
  ['dragonfly', upright, 5, [0.6, 0.5, 1], [0.62, 0.38, 0.5]],
  ['dusk', upright, 5, [0.38, 0.5, 1], [0.62, 0.5, 1]],
  ['forest', upright, 5, [0.25, 0.5, 1], [0.6, 0.5, 1]],
  ['hummingbird', upright, 4, [0.5, 0.7, 0.5], [0.5, 0.5, 1]],
  ['jetty', upright, 5, [0.5, 0.5, 1], [0.5, 0.42, 0.6]],
  ['milkyway', upright, 5, [0.3, 0.5, 1], [0.7, 0.5, 1]],
  ['mist', upright, 5, [0.35, 0.5, 1], [0.6, 0.55, 0.8]],
  ['moss', upright, 4, [0.68, 0.5, 0.45], [0.6, 0.5, 1]],
  ['mountains', upright, 4, [0.25, 0.5, 1], [0.75, 0.5, 1]],
  ['peaks', upright, 5, [0.3, 0.5, 1], [0.68, 0.45, 0.8]],
  ['pier', upright, 5, [0.3, 0.5, 1], [0.65, 0.5, 1]],
  ['roof', upright, 4, [0.5, 0.65, 0.7], [0.5, 0.35, 0.7]],
  ['stream', upright, 5, [0.5, 0.35, 0.6], [0.5, 0.65, 0.6]],
  ['valley', upright, 5, [0.38, 0.5, 1], [0.6, 0.35, 0.7]],
]

mkdirSync(join(here, 'clips'), { recursive: true })
for (const [index, [name, { width, height }, seconds, first, last]] of clips.entries()) {
  // The app reads a video's size from its address.
  const file = join(here, 'clips', `${name}_w${width}_h${height}_.mp4`)
  const beginning = join(here, 'clips', `${name}.webp`)
  if (existsSync(file)) continue
  const [x, y, share] = first.map((from, part) => `(${from}+${last[part] - from}*t/${seconds})`)
  // Moved at three times the size, or slow moves would jerk from pixel to pixel.
  const full = `(${3 * height}/${share})`
  const move =
    `scale=w=-2:h='2*trunc(${full}/2)':eval=frame,` +
    `crop=${3 * width}:${3 * height}:x='a*${full}*${x}-ow/2':y='${full}*${y}-oh/2',scale=${width}:${height}`
  const tone = 196 * 2 ** ((index % 12) / 6)
  const chord = [1, 1.25, 1.5].map((third) => `sin(${2 * Math.PI * tone * third}*t)`).join('+')
  const sound = `aevalsrc='0.06*(${chord})*min(1,2*min(t,${seconds}-t))':s=44100:d=${seconds}`
  const input = ['-loop', '1', '-framerate', '24', '-i', join(here, `${name}.webp`), '-f', 'lavfi', '-i', sound]
  const video = ['-vf', move, '-c:v', 'libx264', '-profile:v', 'baseline', '-pix_fmt', 'yuv420p', '-preset', 'veryslow']
  const size = ['-b:v', `${Math.round(900 / seconds)}k`, '-c:a', 'aac', '-b:a', '32k', '-ac', '1', '-t', String(seconds)]
  execFileSync('ffmpeg', ['-v', 'error', ...input, ...video, ...size, '-movflags', '+faststart', file])
  execFileSync('ffmpeg', ['-v', 'error', '-y', '-i', file, '-frames:v', '1', '-quality', '60', beginning])
}
