import { useContext, useState } from 'react'
import type { Game } from '../../game/game'
import { GameContext } from '../../game/withGame'
import { type Owner, useOwner } from '../../platform/owner'

export type Afterwards = { after: (ms: number, run: () => void) => () => void; isCurrent: () => boolean }

/** The game around a question; an exam or a race may ask without one. */
export const useGameAround = () => useContext(GameContext) as Game | undefined

/**
 * What a mode still does after its answer. Its timers go on when the battle has hidden it, so they belong to the game.
 * `isCurrent` tells whether no other question has been asked since: one left behind must not move the next battle on.
 */
export function useAfterwards(): Afterwards {
  const game = useGameAround()
  const owner = useOwner()
  const [afterwards] = useState(() => {
    const number = () => `${game?.state.screenCount} ${game?.state.questionCount}`
    const own = number()
    const longest: Owner = game ?? owner
    return { after: (ms: number, run: () => void) => longest.after(ms, run), isCurrent: () => number() === own }
  })
  return afterwards
}
