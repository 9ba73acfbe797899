import { useContext, useEffect, useState } from 'react'
import { GameContext } from '../../game/withGame'
import type { ModalKey } from '../../rules/screenKeys'
import { screenOpenerOf } from '../../rules/screenProps'
import { isAllNumbers } from '../../rules/texts/numberTexts'

const UNTIL_MESSAGE = 800

/** Tells whether the player may compete here. Whoever may not is led back and hears why; the first visit is explained by `help`. */
export function useContestEntrance(level: number, help: ModalKey): boolean {
  const game = useContext(GameContext)
  const [mayEnter] = useState(() => game.state.curBeast.level >= level || !isAllNumbers(game.state.class))
  useEffect(() => {
    const { showHelp } = screenOpenerOf(game.state.gameScreenProps)
    if (showHelp) game.showModal(help)
    if (mayEnter) return
    // The first real visit is still to come.
    if (showHelp) game.update({ showHelp: { ...game.state.showHelp, [game.state.gameScreen]: true } })
    game.setScreen('battleOnline')
    game.after(UNTIL_MESSAGE, () => game.setCustom('showAlert', `Requires a level ${level} beast to enter.`))
  }, [game, mayEnter, level, help])
  return mayEnter
}
