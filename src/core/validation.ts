/** The symbols that are shown to a user who chooses a password. */
export const passwordAllowedSymbols = '# $ ^ + = ! * ( ) @ % & ? \\\\ [ ] |'

export const validatePassword = (text: string) =>
  /^.{8,}$/.test(text) && [/[a-z]/, /[A-Z]/, /[0-9]/, /[#$^+=!*()@%&?[\]\\|']/].every((rule) => rule.test(text))

const localPart = /^([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*|".+")$/
const domain = /^(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,})$/i

export function validateEmail(text: string) {
  const at = text.lastIndexOf('@')
  return at > 0 && localPart.test(text.slice(0, at)) && domain.test(text.slice(at + 1))
}
