import { AppState } from 'react-native'
import type { Owner } from './owner'

/** Runs again and again while the game can be seen. What was due meanwhile is done when it comes back. */
export function everyWhileSeen(owner: Owner, ms: number, run: () => void): () => void {
  let isDue = false
  const runOrWait = () => {
    isDue = AppState.currentState === 'background'
    if (!isDue) run()
  }
  const listener = AppState.addEventListener('change', () => isDue && runOrWait())
  const stop = owner.every(ms, runOrWait)
  return owner.own(() => {
    stop()
    listener.remove()
  })
}
