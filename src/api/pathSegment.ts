/** Encodes an id, a tag or another value as one segment of a request's path. */
export function pathSegment(value: string | number): string {
  const text = String(value)
  if (text === '' || text === '.' || text === '..') throw new Error('This value would change the request’s path.')
  return encodeURIComponent(text)
}
