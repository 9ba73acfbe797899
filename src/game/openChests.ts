import type { Game } from './game'

type ChestProps = { back?: 'store'; price?: number }

/**
 * Opens chests one after another. Those that are left when the window closes wait in the saved game, and open with the next ones.
 * `modalProps.amount` says how many are left, the one on the screen included: chests that arrive meanwhile are added to it.
 */
export function openChests(game: Game, count = 1, props?: ChestProps): void {
  const { isModalVisible, whichModal, modalProps, unopenedChests } = game.state
  game.update({ unopenedChests: unopenedChests + count })
  if (isModalVisible && whichModal === 'chest') {
    const open = modalProps || {}
    // Shown again, the window would open another chest at once.
    game.update({ modalProps: { ...open, ...props, amount: Number(open.amount ?? 1) + count } })
  } else {
    openWaitingChests(game, props)
  }
}

export function openWaitingChests(game: Game, props?: ChestProps): void {
  const { isModalVisible, whichModal, unopenedChests } = game.state
  if (unopenedChests > 0 && !(isModalVisible && whichModal === 'chest')) game.showModal('chest', { ...props, amount: unopenedChests })
}
