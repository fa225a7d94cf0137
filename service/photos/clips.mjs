// Makes the short videos of the demo world, which move slowly over its pictures, and a picture of each first frame.
// Run it after adding a row, and before crops.mjs makes a large picture smaller. It needs FFmpeg (apt-get install
// ffmpeg, brew install ffmpeg):
//   node service/photos/clips.mjs
import { execFileSync } from 'node:child_process'
import { existsSync, mkdirSync } from 'node:fs'
import { join } from 'node:path'

const here = import.meta.dirname
const upright = { width: 540, height: 960 }
const square = { width: 600, height: 600 }

/**
 * The picture, the video's size and its length in seconds, then the part of the picture that is visible at the start
 * and at the end: its centre from the left and from the top, and its height, as shares of the picture.
 */
const clips = [
  ['balloon', square, 5, [0.5, 0.42, 0.8], [0.5, 0.58, 0.8]],
  ['bee', upright, 4, [0.35, 0.5, 1], [0.3, 0.45, 0.7]],
  ['blossom', upright, 5, [0.56, 0.4, 0.6], [0.57, 0.5, 1]],
  ['brushes', square, 4, [0.35, 0.5, 0.8], [0.7, 0.5, 0.8]],
  ['citrus', square, 5, [0.3, 0.5, 0.8], [0.65, 0.5, 0.8]],
  ['coffee', square, 4, [0.48, 0.5, 1], [0.48, 0.45, 0.8]],
  ['cups', square, 4, [0.5, 0.7, 0.6], [0.5, 0.35, 0.6]],
  ['dandelions', upright, 6, [0.65, 0.5, 1], [0.22, 0.5, 1]],
  ['dogs', upright, 5, [0.48, 0.5, 1], [0.5, 0.4, 0.75]],
  ['drum', square, 3, [0.5, 0.5, 1], [0.5, 0.62, 0.75]],
  ['dunes', upright, 5, [0.3, 0.5, 1], [0.6, 0.5, 1]],
  ['festival', upright, 5, [0.3, 0.5, 1], [0.66, 0.5, 1]],
  ['fig', square, 5, [0.5, 0.5, 1], [0.62, 0.58, 0.55]],
  ['forgetmenots', upright, 5, [0.3, 0.5, 1], [0.52, 0.5, 1]],
  ['giraffe', upright, 5, [0.68, 0.5, 1], [0.76, 0.45, 0.75]],
  ['guitar', upright, 5, [0.35, 0.5, 1], [0.7, 0.5, 1]],
  ['hens', upright, 5, [0.2, 0.5, 1], [0.72, 0.5, 1]],
  ['horse', upright, 4, [0.57, 0.42, 0.75], [0.48, 0.5, 1]],
  ['hummingbird', upright, 4, [0.5, 0.7, 0.5], [0.5, 0.5, 1]],
  ['kingfisher', upright, 4, [0.45, 0.5, 1], [0.43, 0.42, 0.7]],
  ['kite', upright, 5, [0.78, 0.35, 0.45], [0.6, 0.5, 1]],
  ['kitten', upright, 4, [0.5, 0.45, 0.7], [0.5, 0.5, 1]],
  ['marigold', upright, 5, [0.55, 0.5, 1], [0.78, 0.5, 1]],
  ['meadow', upright, 5, [0.56, 0.5, 1], [0.3, 0.5, 1]],
  ['orchestra', square, 5, [0.32, 0.5, 1], [0.6, 0.5, 1]],
  ['otter', upright, 4, [0.42, 0.45, 0.75], [0.42, 0.5, 1]],
  ['pancakes', square, 4, [0.45, 0.4, 0.7], [0.5, 0.5, 1]],
  ['pencils', square, 4, [0.5, 0.5, 0.6], [0.5, 0.5, 1]],
  ['penguin', upright, 4, [0.5, 0.5, 1], [0.5, 0.42, 0.7]],
  ['rocket', upright, 5, [0.4, 0.5, 1], [0.25, 0.55, 0.65]],
  ['splash', upright, 4, [0.7, 0.55, 0.6], [0.68, 0.5, 1]],
  ['squirrel', upright, 4, [0.42, 0.5, 1], [0.5, 0.42, 0.75]],
  ['stream', upright, 5, [0.5, 0.35, 0.6], [0.5, 0.65, 0.6]],
  ['tree', upright, 5, [0.5, 0.5, 1], [0.6, 0.42, 0.72]],
  ['wave', upright, 5, [0.3, 0.5, 1], [0.65, 0.5, 1]],
]

mkdirSync(join(here, 'clips'), { recursive: true })
for (const [index, [name, { width, height }, seconds, first, last]] of clips.entries()) {
  // The app reads a video's size from its address.
  const file = join(here, 'clips', `${name}_w${width}_h${height}_.mp4`)
  const beginning = join(here, 'clips', `${name}.webp`)
  if (existsSync(file)) continue
  const [x, y, share] = first.map((from, part) => `(${from}+${last[part] - from}*t/${seconds})`)
  // Moves at three times the size: otherwise slow moves would jump from pixel to pixel.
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
