const QUICK_MS = 300
const SAME_PLACE = 30

/** Answers, tap after tap, whether it follows another one at the same place. Times are in milliseconds. */
export function quickTaps() {
  let [lastX, lastY, lastTime] = [0, 0, Number.NEGATIVE_INFINITY]
  return (x: number, y: number, time: number) => {
    const isQuick = time - lastTime < QUICK_MS && Math.hypot(x - lastX, y - lastY) < SAME_PLACE
    ;[lastX, lastY, lastTime] = [x, y, time]
    return isQuick
  }
}
