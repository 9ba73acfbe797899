import { downloadPage } from '../platform/addresses'

/** The link that brings a friend into the game and names who has sent it. The name follows the only "=". */
export const referralLinkOf = (username: string): string => `${downloadPage}?u=${encodeURIComponent(username)}`

/** Who sent the link that opened the game. Nothing for a link of another kind. */
export function referrerOf(link: string): string | undefined {
  const parts = link.split('=')
  if (parts.length !== 2) return undefined
  try {
    return decodeURIComponent(parts[1]!).trim()
  } catch {
    return undefined
  }
}
