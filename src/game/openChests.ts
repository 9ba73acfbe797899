import type { Game } from './game'

/**
 * Opens chests one after another. `modalProps.amount` says how many are left, the one on the screen included: chests that
 * arrive meanwhile are added to it.
 */
export function openChests(game: Game, count = 1, props?: { back?: 'store'; price?: number }): void {
  const { isModalVisible, whichModal, modalProps } = game.state
  const open = isModalVisible && whichModal === 'chest' ? modalProps || {} : undefined
  const amount = open ? Number(open.amount ?? 1) + count : count
  // The one in the open window has been opened.
  game.update({ unopenedChests: open ? amount - 1 : amount })
  // Shown again, the window would open another chest at once.
  if (open) game.update({ modalProps: { ...open, ...props, amount } })
  else game.showModal('chest', { ...props, amount })
}
