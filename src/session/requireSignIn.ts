import { checkLoggedUser } from './session'
import { modalauthentication } from './signIn'

/** Runs what needs an account; a guest gets the sign-in sheet instead. */
export function requireSignIn(action: () => void) {
  if (checkLoggedUser()) action()
  else modalauthentication()
}
