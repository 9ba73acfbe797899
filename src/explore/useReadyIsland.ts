import { useContext, useEffect } from 'react'
import { useOwner } from '../app/owner'
import { GameContext } from '../app/withGame'

const AFTER_ARRIVAL = 1500

/** Fetches the island while the player still looks at the button that leads there: it then opens at once. */
export function useReadyIsland(): void {
  const game = useContext(GameContext)
  const owner = useOwner()
  useEffect(
    () =>
      owner.after(AFTER_ARRIVAL, () => {
        const ready = Promise.all([import('./content/mapPictures'), import('./Explore')])
        ready.then(([{ prepareMap }]) => prepareMap(game.state.lastLocation.mapName ?? 'start')).catch(() => {})
      }),
    [game, owner],
  )
}
