import { checkLoggedUser } from './session'
import { modalauthentication } from './signIn'

/** Runs the action if the user is signed in. Guests get the sign-in sheet instead. */
export function requireSignIn(action: () => void) {
  if (checkLoggedUser()) action()
  else modalauthentication()
}
