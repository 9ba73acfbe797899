/**
 * Splits an address at its last "@" and tests both halves; without one, the empty local part
 * fails.
 */
const localPart = /^(?:[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+")$/
const domain = /^(?:\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})$/

export function validateEmail(text: string): boolean {
  const address = String(text).toLowerCase()
  const at = address.lastIndexOf('@')
  return localPart.test(address.slice(0, Math.max(at, 0))) && domain.test(address.slice(at + 1))
}
