import { useContext, useEffect, useState } from 'react'
import { Game } from '../game/game'
import { GameContext } from '../game/withGame'
import { useOwner } from '../platform/owner'
import { isReadyWhenBuilt } from '../platform/page'
import { Unseen } from '../platform/unseen'
import { fetchWhatComesNext } from './fetchAhead'
import { Safely } from './Safely'
import { mainOf } from './Screen'
import { screens } from './screens'

/** The first screen stands by then, and nobody has found what to press. */
const FIRST_LOOK = 100
/** Time for drawing one of them, between everything else. */
const EACH = 300

/** In the order in which players mostly open them. */
const next = ['playAndLearn', 'home', 'commonWords', 'town', 'library', 'trapBeast', 'brightway'] as const

/**
 * Fetches what is opened next, and draws it once: unseen, and only while nothing else is to be done. In a browser a screen takes half the
 * time from its second drawing on.
 */
export function DrawAhead() {
  const game = useContext(GameContext)
  const owner = useOwner()
  const [place, setPlace] = useState(-1)
  useEffect(() => {
    const begin = async () => {
      await owner.reply(fetchWhatComesNext())
      if (!isReadyWhenBuilt) setPlace(0)
    }
    if (place < 0) return owner.after(FIRST_LOOK, begin)
    // Whoever plays needs the device for that.
    if (place < next.length) return owner.after(EACH, () => game.whenFree(() => setPlace(place + 1)))
  }, [owner, game, place])
  const key = next[place]
  return key ? <Ahead key={key} screen={key} /> : null
}

function Ahead({ screen }: { screen: (typeof next)[number] }) {
  const game = useContext(GameContext)
  // A copy at which nothing that is drawn can change anything.
  const [still] = useState(() => {
    const copy = new Game({ ...game.state, gameScreen: screen, gameScreenProps: false })
    copy.end()
    return copy
  })
  const Main = mainOf(screens[screen])
  return (
    <Unseen>
      <GameContext value={still}>
        <Safely place={screen} isOverlay>
          <Main />
        </Safely>
      </GameContext>
    </Unseen>
  )
}
