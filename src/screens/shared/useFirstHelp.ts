import { useContext, useEffect, useRef } from 'react'
import { GameContext } from '../../game/withGame'
import { useOwner } from '../../platform/owner'
import type { ModalKey } from '../../rules/screenKeys'
import { screenOpenerOf } from '../../rules/screenProps'

/** Long enough to look around. */
const FIRST_LOOK = 1_800

/**
 * A first visit explains the place, once it has been seen. Whoever talks to somebody before that hears them out, and whoever leaves is told at
 * the next visit.
 */
export function useFirstHelp(screen: 'town' | 'battleOnline', help: ModalKey, isTalking = false): void {
  const game = useContext(GameContext)
  const owner = useOwner()
  const { gameScreenProps } = game.state
  const isDue = useRef(!!screenOpenerOf(gameScreenProps).showHelp)
  useEffect(() => {
    if (!isDue.current || isTalking) return
    return owner.after(FIRST_LOOK, () => {
      isDue.current = false
      game.showModal(help)
    })
  }, [game, owner, help, isTalking])
  useEffect(
    () => () => {
      if (isDue.current && !game.ended) game.update({ showHelp: { ...game.state.showHelp, [screen]: true } })
    },
    [game, screen],
  )
}
