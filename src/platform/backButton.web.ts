const isGame = (state: unknown) => state === 'game'

/**
 * The same for the browser's back button. The game stands on a second entry of the history: from the first one, where
 * "back" leads, it returns at once.
 */
export function onBackButton(press: () => void): () => void {
  // Browsers pass over entries that were made before the player touched the page.
  const stand = () => {
    if (!isGame(history.state)) history.pushState('game', '')
  }
  const returned = ({ state }: PopStateEvent) => {
    if (isGame(state)) return
    history.forward()
    // A window over the game takes the press, as it does on phones.
    if (document.querySelector('[aria-modal=true]')) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
    else press()
  }
  addEventListener('pointerdown', stand, true)
  addEventListener('keydown', stand, true)
  addEventListener('popstate', returned)
  return () => {
    removeEventListener('pointerdown', stand, true)
    removeEventListener('keydown', stand, true)
    removeEventListener('popstate', returned)
  }
}
