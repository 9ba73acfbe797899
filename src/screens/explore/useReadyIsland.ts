import { useContext, useEffect } from 'react'
import { GameContext } from '../../game/withGame'
import { useOwner } from '../../platform/owner'

const AFTER_ARRIVAL = 1500

/** Fetches the island while the player still looks at the button that leads there: it then opens at once. */
export function useReadyIsland(): void {
  const game = useContext(GameContext)
  const owner = useOwner()
  useEffect(
    () =>
      owner.after(AFTER_ARRIVAL, () => {
        const ready = Promise.all([import('./mapPictures'), import('./Explore')])
        ready.then(([{ prepareMap }]) => prepareMap(game.state.lastLocation.mapName ?? 'start')).catch(() => {})
      }),
    [game, owner],
  )
}
