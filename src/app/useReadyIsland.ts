import { useContext, useEffect } from 'react'
import { GameContext } from '../game/withGame'
import { useOwner } from '../platform/owner'
import type { State } from '../state/state'
import { screens } from './screens'

const AFTER_ARRIVAL = 1500

/** Fetches the island while the player still looks at the button that leads there, in Play and Learn: it then opens at once. */
export function useReadyIsland(gameScreen: State['gameScreen']): void {
  const game = useContext(GameContext)
  const owner = useOwner()
  useEffect(() => {
    if (gameScreen !== 'playAndLearn') return
    return owner.after(AFTER_ARRIVAL, () => {
      const ready = Promise.all([import('../screens/explore/mapPictures'), screens.adventure()])
      ready.then(([{ prepareMap }]) => prepareMap(game.state.lastLocation.mapName ?? 'start')).catch(() => {})
    })
  }, [game, owner, gameScreen])
}
