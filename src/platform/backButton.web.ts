/** The entries of the history that the game adds to that of its page. The player stands on the last one. */
const entries = ['edge', 'game']
const placeOf = (state: unknown) => entries.indexOf(String(state))
const last = entries.length - 1

/**
 * The same for the browser's back button: whoever goes back is heard, and returned to the last entry at once. The one
 * before it is for a second press that comes while the browser is still on its way.
 */
export function onBackButton(press: () => void): () => void {
  // Browsers pass over entries that were made before the player touched the page.
  const stand = () => {
    for (const entry of entries.slice(placeOf(history.state) + 1)) history.pushState(entry, '')
  }
  const returned = ({ state }: PopStateEvent) => {
    const place = placeOf(state)
    if (place === last) return
    history.go(last - place)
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
