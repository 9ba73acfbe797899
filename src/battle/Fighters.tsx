import { memo, useCallback } from 'react'
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native'
import { beastHeights } from '../assets/beastHeights'
import { useLayout } from '../kit'
import { getBeastInfo } from '../rules/beastInfo'
import { lookUp } from '../rules/lookUp'
import { BattleBeast } from './BattleBeast'
import type { Fight, FightState } from './fight'
import { useChange, useEntrance, useOnce, useShake } from './motion'

/** The ground lies a little above the question. */
const GROUND = '46.5%'
const HEIGHT = 52
/** Between the ground and the bars of life, which an ear may touch but no head cover. */
const ROOM = 42

/** The size to draw a kind at, in percent of the screen's height. `Beast` enlarges some kinds by itself. */
function getSize(img: string): number {
  const scale = getBeastInfo('size', img)
  return Math.min(HEIGHT * scale, ROOM / (lookUp(beastHeights, img) ?? 0.94)) / scale
}

/** What shows on the beasts: the rest of a battle may change without drawing them anew. */
export const pickFighters = ({ hero, enemy, ...state }: FightState) => ({
  heroImg: hero.img,
  entered: state.entered,
  isAnimationNull: state.isAnimationNull,
  playAnimation: state.playAnimation,
  heroShakes: state.heroShakes,
  whichAnimation: state.whichAnimation,
  enemyImg: enemy.img,
  playEnemyAnimation: state.playEnemyAnimation,
  enemyShakes: state.enemyShakes,
  whichAnimationEnemy: state.whichAnimationEnemy,
  enemyLeaves: state.enemyLeaves,
})

type Props = ReturnType<typeof pickFighters> & { fight: Fight; attackSpeed: number; isTraining: boolean }

/** Both beasts, as they drop in, strike, shake and make room for the next. */
export const Fighters = memo(({ fight, heroImg, enemyImg, entered, attackSpeed, isTraining, isAnimationNull, ...state }: Props) => {
  const waitHero = useCallback((whichAnimation: 'attackWait') => fight.update({ whichAnimation }), [fight])
  const waitEnemy = useCallback((whichAnimationEnemy: 'attackWait') => fight.update({ whichAnimationEnemy }), [fight])
  return (
    <View style={[StyleSheet.absoluteFill, styles.still]}>
      <Fighter
        entered={entered}
        isGone={isAnimationNull}
        beast={heroImg}
        changes={state.playAnimation}
        shakes={state.heroShakes}
        animation={state.whichAnimation}
        setAnimation={waitHero}
        isHero
        attackSpeed={attackSpeed * (getBeastInfo('speed', heroImg) || 1)}
      />
      {!isTraining && (
        <Fighter
          entered={entered}
          isGone={isAnimationNull}
          beast={enemyImg}
          changes={state.playEnemyAnimation}
          shakes={state.enemyShakes}
          animation={state.whichAnimationEnemy}
          setAnimation={waitEnemy}
          leaves={state.enemyLeaves}
          attackSpeed={attackSpeed / 2}
        />
      )}
    </View>
  )
})

type FighterProps = {
  beast: string
  entered: boolean
  changes: number
  shakes: number
  animation: 'attackWait' | 'attack'
  setAnimation: (animation: 'attackWait') => void
  attackSpeed: number
  isGone: boolean
  isHero?: boolean
  leaves?: FightState['enemyLeaves']
}

/** How far a hit throws a beast, from the first to the last moment. */
const heroPath = { inputRange: [0, 0.2, 0.6, 0.8, 1], outputRange: [0, 10, -9, 5, 0] }
const enemyPath = { inputRange: [0, 0.2, 0.6, 0.8, 1], outputRange: [0, 5, -5, 3, 0] }

function Fighter({ beast, entered, changes, shakes, isHero, leaves, ...rest }: FighterProps) {
  const { width, height, responsiveHeight } = useLayout()
  const drop = useEntrance(entered, isHero ? 1100 : 100, 1000)
  const shake = useShake(shakes)
  const change = useChange(changes)
  const trapped = useOnce(leaves === 'trapped', 1500)
  const ran = useOnce(leaves === 'ran', 700)
  const out = isHero ? -width * 0.5 : width * 0.5
  const translateX = [
    shake.interpolate(isHero ? heroPath : enemyPath),
    change.interpolate({ inputRange: [0, 1], outputRange: [0, out] }),
    trapped.interpolate({ inputRange: [0, 1], outputRange: [0, -width * 0.2] }),
    ran.interpolate({ inputRange: [0, 1], outputRange: [0, width * 0.7] }),
  ].map(x => ({ translateX: x }))
  const translateY = drop.interpolate({ inputRange: [0, 1], outputRange: [-height * 0.7, 0] })
  const opacity = trapped.interpolate({ inputRange: [0, 1], outputRange: [1, 0] })
  const place: ViewStyle = { position: 'absolute', left: isHero ? '25%' : '75%', bottom: GROUND, width: 0, alignItems: 'center' }
  return (
    <Animated.View style={[place, { opacity, transform: [{ translateY }, ...translateX] }]}>
      <Shadow />
      <BattleBeast key={beast} beast={beast} size={responsiveHeight(getSize(beast))} reverse={isHero} {...rest} />
    </Animated.View>
  )
}

function Shadow() {
  const { u } = useLayout()
  const shadow: ViewStyle = {
    position: 'absolute',
    bottom: -0.6 * u,
    width: 46 * u,
    height: 5.4 * u,
    borderRadius: '50%',
    backgroundColor: '#2f3f4f',
    opacity: 0.25,
  }
  return <View style={shadow} />
}

const styles = StyleSheet.create({ still: { pointerEvents: 'none' } })
