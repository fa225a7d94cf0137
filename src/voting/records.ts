export interface MatchPhotoRecord {
  photoId: number
  picture: string
}

/** Two photos to choose between, the upper one first. */
export type MatchPair = [MatchPhotoRecord, MatchPhotoRecord]

export interface MatchRecord {
  /** Absent when no pair is left for this viewer. */
  matchPhotoOne?: MatchPhotoRecord | null
  matchPhotoTwo?: MatchPhotoRecord | null
  /** How many pairs may still be skipped. */
  remainingShuffles: number
}
