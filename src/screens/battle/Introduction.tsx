import { Animated, type ViewStyle } from 'react-native'
import { useLayout } from '../../kit'
import { Typewriter } from '../../kit/texts/Typewriter'
import { isStudyBattle } from '../../rules/battles/battleKinds'
import { isArenaBattle } from '../../rules/battles/battleRules'
import type { Fight, FightState } from './fight'
import { useFade } from './motion'

/** Who stands there, told before the battle begins. */
export function Introduction({ fight, state, game }: { fight: Fight; state: FightState; game: { language: string } }) {
  const { u } = useLayout()
  const opacity = useFade(true, 500, 2500)
  const { enemy } = state
  const which = isStudyBattle(fight.key)
    ? 'begin'
    : fight.key === 'legendaryBeasts'
      ? 'beginLegendary'
      : isArenaBattle(fight.key)
        ? 'beginArena'
        : 'beginBoss'
  const box: ViewStyle = {
    position: 'absolute',
    left: '13%',
    right: '13%',
    top: '60%',
    height: '25%',
    borderRadius: 2.6 * u,
    alignItems: 'center',
    justifyContent: 'center',
    padding: u,
    backgroundColor: 'rgba(0,0,0,.65)',
    pointerEvents: 'none',
  }
  return (
    <Animated.View style={[box, { opacity }]}>
      <Typewriter
        which={which}
        enemy={enemy}
        gameScreen={fight.key}
        language={game.language}
        enemyLevel={enemy.level}
        enemyName={enemy.name}
        enemyBeast={enemy.img}
      />
    </Animated.View>
  )
}
