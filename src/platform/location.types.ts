export interface Position {
  latitude: number
  longitude: number
}

export interface Location {
  /** Asks for permission first. Rejects on refusal and when no position comes in time (15 s unless told). */
  getCurrentPosition(options?: { timeout?: number }): Promise<Position>
}
