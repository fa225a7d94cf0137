const lastTasks = new Map<string, Promise<unknown>>()

/** Runs the tasks with the same key one after another, in the order of the calls, even if an earlier one fails. */
export function inOrder<T>(key: string, task: () => Promise<T>): Promise<T> {
  const before = lastTasks.get(key) ?? Promise.resolve()
  const result = before.then(task)
  const settled = result.then(
    () => {},
    () => {},
  )
  lastTasks.set(key, settled)
  settled.then(() => {
    if (lastTasks.get(key) === settled) lastTasks.delete(key)
  })
  return result
}
