/** What a parent decides belongs to the account: it holds in every course and on every device. */
export type ParentalControls = {
  /** Salted and hashed. */
  parentalControlsPassword?: string
  showChat: boolean
  showPrivateMessages: boolean
  /** When something was last decided. */
  parentalControlsChanged: number
}
export const parentalFields = ['parentalControlsPassword', 'showChat', 'showPrivateMessages', 'parentalControlsChanged'] as const

/**
 * Joins what several copies know. The first password found is the account's. What is shut in any copy stays shut, unless it was opened
 * later in one that has this password: there nobody could do so without it.
 */
export function joinParentalControls(...copies: readonly Partial<ParentalControls>[]): ParentalControls {
  const lock = copies.map(copy => copy.parentalControlsPassword).find(Boolean)
  const timeOf = ({ parentalControlsChanged = 0 }: Partial<ParentalControls>) => parentalControlsChanged
  const decided = copies.filter(({ parentalControlsPassword }) => (parentalControlsPassword || undefined) === lock)
  const changed = Math.max(...decided.map(timeOf))
  const isOpen = (name: 'showChat' | 'showPrivateMessages') => copies.every(copy => copy[name] !== false || timeOf(copy) < changed)
  return {
    parentalControlsPassword: lock,
    showChat: isOpen('showChat'),
    showPrivateMessages: isOpen('showPrivateMessages'),
    parentalControlsChanged: changed,
  }
}
