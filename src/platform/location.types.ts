export interface Position {
  latitude: number
  longitude: number
}

export interface Location {
  /** Asks for permission first. Rejects if refused, or without a position after `timeout` ms (default: 15 s). */
  getCurrentPosition(options?: { timeout?: number }): Promise<Position>
}
