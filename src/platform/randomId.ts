import { uuid } from 'expo'

/** A fresh id that nobody can guess: a version 4 UUID. */
export const randomId = () => uuid.v4()
