import { uuid } from 'expo'

/** A new id that nobody can guess: a version 4 UUID. */
export const randomId = () => uuid.v4()
