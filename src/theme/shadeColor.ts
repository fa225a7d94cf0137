/** Makes "#rrggbb" or "rgb(r, g, b)" lighter, or darker if `fraction` is negative. The format stays the same. */
export function shadeColor(color: string, fraction: number) {
  const isHex = color.length <= 7
  const channels = isHex
    ? [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16))
    : color
        .slice(4)
        .split(',')
        .map((channel) => Number.parseInt(channel, 10))
  const target = fraction < 0 ? 0 : 255
  const shaded = channels.map((channel) => channel + Math.round((target - channel) * Math.abs(fraction)))
  return isHex
    ? `#${shaded.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`
    : `rgb(${shaded.join(',')})`
}
