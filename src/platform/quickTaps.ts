const QUICK_MS = 300
const SAME_PLACE = 30

/**
 * Returns a function to call for every tap. It returns whether the tap quickly follows another one at the same place.
 * `time` is in milliseconds.
 */
export function quickTaps() {
  let [lastX, lastY, lastTime] = [0, 0, Number.NEGATIVE_INFINITY]
  return (x: number, y: number, time: number) => {
    const isQuick = time - lastTime < QUICK_MS && Math.hypot(x - lastX, y - lastY) < SAME_PLACE
    ;[lastX, lastY, lastTime] = [x, y, time]
    return isQuick
  }
}
