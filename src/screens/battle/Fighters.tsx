import { memo, useCallback, useMemo, useState } from 'react'
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native'
import { beastHeights } from '../../assets/beastHeights'
import { useLayout, useReducedMotion } from '../../kit'
import { findKind } from '../../kit/beasts/findKind'
import { Moving } from '../../platform/moving'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import { lookUp } from '../../rules/lookUp'
import { BattleBeast } from './BattleBeast'
import { Crate } from './Crate'
import type { Fight, FightState, Reaction } from './fight'
import { headerHeight } from './Header'
import { LostLife } from './LostLife'
import { bouncing, useChange, useOnce } from './motion'
import { UNTIL_HIT } from './strikes'

/** The ground lies a little above the question. In percent of the screen's height, as everything here. */
const GROUND = 48.5
const HEIGHT = 52
/** Between a beast's head and the header: breathing in, it grows. */
const ABOVE = 3

/** The size to draw a kind at, so that it stands below the header. `Beast` enlarges some kinds by itself. */
function getSize(img: string, header: number): number {
  const scale = getBeastInfo('size', img)
  const room = 100 - ABOVE - GROUND - header
  return Math.min(HEIGHT * scale, room / (lookUp(beastHeights, img) ?? 0.94)) / scale
}

/** What shows on the beasts: the rest of a battle may change without drawing them anew. */
export const pickFighters = ({ hero, enemy, ...state }: FightState) => ({
  heroImg: hero.img,
  entered: state.entered,
  isAnimationNull: state.isAnimationNull,
  playAnimation: state.playAnimation,
  heroReaction: state.heroReaction,
  whichAnimation: state.whichAnimation,
  enemyImg: enemy.img,
  playEnemyAnimation: state.playEnemyAnimation,
  enemyReaction: state.enemyReaction,
  whichAnimationEnemy: state.whichAnimationEnemy,
  enemyLeaves: state.enemyLeaves,
})

type Props = ReturnType<typeof pickFighters> & { fight: Fight; attackSpeed: number; isTraining: boolean }

/** An opponent's strike touches the hero so long before it hurts. */
const TOUCHES = 120

/** A third of the length of an opponent's strike that lands when the hero loses life, whatever beast it is. */
function getOpponentsPace(img: string): number {
  const { attackTiming, speed = 1 } = findKind(img)
  return (UNTIL_HIT - TOUCHES) / Math.min(2.4, attackTiming / speed)
}

/** Both beasts, as they drop in, strike, take blows and make room for the next. */
export const Fighters = memo(({ fight, heroImg, enemyImg, entered, attackSpeed, isTraining, isAnimationNull, ...state }: Props) => {
  const [enemyInFront, setEnemyInFront] = useState(true)
  const waitHero = useCallback(
    (whichAnimation: 'attackWait') => {
      setEnemyInFront(false)
      fight.update({ whichAnimation })
    },
    [fight],
  )
  const waitEnemy = useCallback(
    (whichAnimationEnemy: 'attackWait') => {
      setEnemyInFront(true)
      fight.update({ whichAnimationEnemy })
    },
    [fight],
  )
  return (
    <View style={[StyleSheet.absoluteFill, styles.stage]}>
      <Fighter
        entered={entered}
        isGone={isAnimationNull}
        beast={heroImg}
        changes={state.playAnimation}
        reaction={state.heroReaction}
        inFront={!enemyInFront}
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
          reaction={state.enemyReaction}
          inFront={enemyInFront}
          animation={state.whichAnimationEnemy}
          setAnimation={waitEnemy}
          leaves={state.enemyLeaves}
          attackSpeed={getOpponentsPace(enemyImg)}
        />
      )}
      {state.heroReaction && <LostLife reaction={state.heroReaction} left="25%" bottom={`${GROUND}%`} />}
      {state.enemyReaction && <LostLife reaction={state.enemyReaction} left="75%" bottom={`${GROUND}%`} />}
    </View>
  )
})

type FighterProps = {
  beast: string
  entered: boolean
  changes: number
  reaction?: Reaction
  /** Whoever struck last passes before the other. */
  inFront: boolean
  animation: 'attackWait' | 'attack'
  setAnimation: (animation: 'attackWait') => void
  attackSpeed: number
  isGone: boolean
  isHero?: boolean
  leaves?: FightState['enemyLeaves']
}

function Fighter({ beast, entered, changes, reaction, inFront, isHero, leaves, ...rest }: FighterProps) {
  const { u, width, height, responsiveHeight } = useLayout()
  const still = useReducedMotion()
  // It drops in once, whatever becomes of the window.
  const [above] = useState(-height * 0.7)
  const drop = useMemo(
    () =>
      entered && !still
        ? { poses: bouncing(share => ({ y: above * (1 - share) })), duration: 1000, delay: isHero ? 1100 : 100 }
        : undefined,
    [entered, still, above, isHero],
  )
  const change = useChange(changes)
  const trapped = useOnce(leaves === 'trapped', 1500)
  const ran = useOnce(leaves === 'ran', 700)
  const out = isHero ? -width * 0.5 : width * 0.5
  const translateX = [
    change.interpolate({ inputRange: [0, 1], outputRange: [0, out] }),
    trapped.interpolate({ inputRange: [0, 1], outputRange: [0, -width * 0.2] }),
    ran.interpolate({ inputRange: [0, 1], outputRange: [0, width * 0.7] }),
  ].map(x => ({ translateX: x }))
  const opacity = trapped.interpolate({ inputRange: [0, 1], outputRange: [1, 0] })
  const place: ViewStyle = {
    position: 'absolute',
    left: isHero ? '25%' : '75%',
    bottom: `${GROUND}%`,
    width: 0,
    alignItems: 'center',
    zIndex: Number(inFront),
  }
  const size = responsiveHeight(getSize(beast, (100 * headerHeight(u)) / height))
  return (
    <Animated.View style={[place, { opacity, transform: translateX }]}>
      <Moving motion={drop} style={entered ? undefined : { transform: [{ translateY: above }] }}>
        <BattleBeast
          key={beast}
          beast={beast}
          size={size}
          reverse={isHero}
          reaction={reaction}
          reach={width / 2}
          isHidden={leaves === 'caught' || leaves === 'trapped'}
          {...rest}
        />
      </Moving>
      {(leaves === 'caught' || leaves === 'trapped') && <Crate size={responsiveHeight(HEIGHT)} />}
    </Animated.View>
  )
}

// A beast that runs past covers the potion, which can be pressed all the same.
const styles = StyleSheet.create({ stage: { pointerEvents: 'none', zIndex: 2 } })
