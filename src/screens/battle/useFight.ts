import { useEffect, useState, useSyncExternalStore } from 'react'
import { AppState } from 'react-native'
import type { Game } from '../../game/game'
import { openBattle } from './begin'
import { Fight, type FightState } from './fight'
import { pauseWhenAway, waitForWindows } from './pausing'

/** The battle of this launch. It runs for as long as its screen is shown. */
export function useFight(game: Game): { fight: Fight; state: FightState } {
  const [fight] = useState(() => new Fight(game))
  const state = useSyncExternalStore(fight.watch, () => fight.state)
  useEffect(() => {
    void openBattle(fight)
    waitForWindows(fight)
    const listener = AppState.addEventListener('change', state => {
      // An iPhone is "inactive" while it rings, or asks for the microphone.
      if (state !== 'active') pauseWhenAway(fight)
      if (state === 'background') fight.settle()
    })
    return () => {
      listener.remove()
      fight.close()
    }
  }, [fight])
  return { fight, state }
}
