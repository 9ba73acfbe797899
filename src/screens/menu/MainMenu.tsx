import { useContext, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Scenery } from '../../kit'
import { useDrawn } from '../../kit/motion/useDrawn'
import { countOnline } from '../../state/notices'
import BattleOnline from './BattleOnline'
import { CabinButton, MenuBeast } from './MenuBeast'
import { MenuFoot } from './MenuFoot'
import { BattleOnlineCard, LibraryCard, PlayAndLearnButton } from './MenuModes'
import { startChain } from './startChain'

const fromGame = props('gameScreen')
/** The menu is seen before the day's work begins, but not for long: a story may follow. */
const FIRST_LOOK = 50

/** The home of the game, from which everything is reached. The online modes are its second page. */
function MainMenu({ gameScreen }: Props<typeof fromGame>) {
  const game = useContext(GameContext)
  useEffect(() => {
    const atOpening = { ...game.state }
    game.after(FIRST_LOOK, () => startChain(game, atOpening))
  }, [game])
  return (
    <View style={styles.fill}>
      <Scenery name="mainmenu" />
      <OnlineBadges />
      {gameScreen === 'battleOnline' ? <BattleOnline /> : <Menu />}
    </View>
  )
}

export default withGame(fromGame, MainMenu)

/**
 * Each piece follows its own values, so that a change redraws no more than what shows it. The menu fades in, so nobody misses for one frame
 * what takes the longest to draw.
 */
const Menu = () => {
  const isDrawn = useDrawn()
  return (
    <>
      {isDrawn && <MenuBeast />}
      <BattleOnlineCard />
      <LibraryCard />
      <PlayAndLearnButton />
      <CabinButton />
      {isDrawn && <MenuFoot />}
    </>
  )
}

const noted = props('onlineBadges', 'setCustom')

/** Notes what waits online, for the button on the map. */
const OnlineBadges = withGame(
  noted,
  ({ onlineBadges, setCustom, redBadges, yellowBadges }: Props<typeof noted> & ReturnType<typeof countOnline>) => {
    const isNoted = onlineBadges?.redBadges === redBadges && onlineBadges.yellowBadges === yellowBadges
    useEffect(() => {
      if (!isNoted) setCustom('onlineBadges', { redBadges, yellowBadges })
    }, [isNoted, redBadges, yellowBadges, setCustom])
    return null
  },
  ({ state }) => countOnline(state),
)

const styles = StyleSheet.create({ fill: { flex: 1 } })
