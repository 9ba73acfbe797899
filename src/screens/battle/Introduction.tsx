import { Animated, StyleSheet, View, type ViewStyle } from 'react-native'
import { headHeights } from '../../assets/headHeights'
import { Beast, look, Picture, Rays, useLayout } from '../../kit'
import { PopIn } from '../../kit/motion/PopIn'
import { Typewriter } from '../../kit/texts/Typewriter'
import { isStudyBattle } from '../../rules/battles/battleKinds'
import { isArenaBattle } from '../../rules/battles/battleRules'
import { lookUp } from '../../rules/lookUp'
import { QuestionGround } from '../quiz/QuestionArea'
import type { Fight, FightState } from './fight'
import { useFade } from './motion'

/** Who stands there, told before the battle begins, where the questions will be asked. */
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
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    boxShadow: `inset 0 ${0.7 * u}px 0 rgba(0,0,0,.3), 0 ${0.5 * u}px 0 #3d4aa5`,
    alignItems: 'center',
    justifyContent: 'center',
    padding: u,
    backgroundColor: 'rgba(0,0,0,.65)',
    pointerEvents: 'none',
    zIndex: 2,
  }
  return (
    <>
      <View style={[styles.lowerHalf, styles.middle]}>
        <QuestionGround />
        <Animated.View
          style={[StyleSheet.absoluteFill, styles.sides, { opacity: opacity.interpolate(untilTold), borderTopWidth: 0.55 * u }]}
        >
          <View style={[StyleSheet.absoluteFill, { backgroundColor: sides.enemy }]} />
          <View style={[styles.heroSide, { borderRightWidth: 1.2 * u }]} />
        </Animated.View>
        <Rays size={220 * u} color={look.white} opacity={0.12} turning style={{ position: 'absolute' }} />
        <Versus hero={state.hero.img} enemy={enemy.img} told={opacity} />
      </View>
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
    </>
  )
}

const untilTold = { inputRange: [0, 1], outputRange: [1, 0] }
/** The colours of both life bars, in the shade. */
const sides = { hero: '#2c8a4b', enemy: '#c8722a' }

/** Both heads are of one height, also that of a wide one. In u. */
const headSize = (kind: string) => Math.min(54, 40 / (lookUp(headHeights, kind) ?? 0.94))

/** Who meets whom, until it is told. */
function Versus({ hero, enemy, told }: { hero: string; enemy: string; told: Animated.Value }) {
  const { u } = useLayout()
  const side: ViewStyle = { width: 48 * u, alignItems: 'center' }
  const left = told.interpolate(untilTold)
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.middle, { opacity: left, transform: [{ scale: left }] }]}>
      <PopIn origin="center" style={[styles.row, { gap: 3 * u }]}>
        <View style={side}>
          <Beast beast={hero} type="face" size={headSize(hero) * u} reverse />
        </View>
        <Picture name="icons/swords" size={20 * u} />
        <View style={side}>
          <Beast beast={enemy} type="face" size={headSize(enemy) * u} />
        </View>
      </PopIn>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  sides: { borderColor: look.ink, overflow: 'hidden' },
  heroSide: {
    position: 'absolute',
    left: '-20%',
    width: '70%',
    top: 0,
    bottom: 0,
    backgroundColor: sides.hero,
    borderColor: look.white,
    transform: [{ skewX: '-14deg' }],
  },
  lowerHalf: { position: 'absolute', left: 0, right: 0, top: '52%', bottom: 0, overflow: 'hidden', pointerEvents: 'none', zIndex: 2 },
})
