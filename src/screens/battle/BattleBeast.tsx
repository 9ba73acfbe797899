import { memo, useCallback, useEffect, useRef, useState } from 'react'
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, useLayout, useReducedMotion } from '../../kit'
import { asOne } from '../../platform/asOne'
import { useOwner } from '../../platform/owner'
import type { Reaction } from './fight'

type Props = {
  beast: string
  /** Its height in points. */
  size: number
  /** Looks to the right. */
  reverse?: boolean
  /** A third of a strike's length in milliseconds. */
  attackSpeed: number
  /** How far away the opponent stands. */
  reach: number
  animation: 'attackWait' | 'attack'
  setAnimation: (animation: 'attackWait') => void
  reaction?: Reaction
  /** Caught under a crate. */
  isHidden: boolean
  /** The battle has been left: nothing is to be seen. */
  isGone: boolean
}

/** Whoever is hit lights up for a moment. */
const LIGHTS_UP = 130
const UNTIL_HIDDEN = 220

/** A beast that breathes while it waits, crosses over when it strikes, and takes the blows of the other. */
export const BattleBeast = memo(({ beast, size, reverse, attackSpeed, animation, setAnimation, isGone, ...props }: Props) => {
  const { reaction, reach, isHidden } = props
  const owner = useOwner()
  const still = useReducedMotion()
  const [strikes, setStrikes] = useState(false)
  const stop = useRef<() => void>(undefined)
  const begin = useCallback(
    (next: 'attackWait') => {
      setAnimation(next)
      if (still) return
      setStrikes(true)
      stop.current?.()
      stop.current = owner.after(3 * attackSpeed, () => setStrikes(false))
    },
    [setAnimation, attackSpeed, owner, still],
  )
  const isBeaten = reaction?.name === 'fall'
  const isStriking = strikes && !isBeaten
  return (
    <View style={[styles.middle, { height: size }, useFlash(reaction), useHiding(isHidden)]}>
      <View {...asOne} style={[styles.layer, isStriking && styles.unseen, isBeaten && still && styles.pale]}>
        <Shadow />
        <Beast
          beast={beast}
          type={isGone ? 'nullAnimation' : 'idle'}
          size={size}
          reverse={reverse}
          act={reaction}
          ignoreSide
          pointerEvents="none"
        />
      </View>
      <View style={[styles.layer, !isStriking && styles.absent]}>
        <Beast
          beast={beast}
          type={isGone ? 'nullAnimation' : animation}
          size={size}
          reverse={reverse}
          attackSpeed={attackSpeed}
          setAttack={begin}
          reach={reach}
        />
      </View>
    </View>
  )
})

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

function useFlash(reaction?: Reaction): ViewStyle | undefined {
  const still = useReducedMotion()
  const [over, setOver] = useState<Reaction>()
  const flashes = reaction !== undefined && reaction.name !== 'cheer' && reaction.lost !== undefined
  useEffect(() => {
    if (!flashes) return
    const timer = setTimeout(() => setOver(reaction), LIGHTS_UP)
    return () => clearTimeout(timer)
  }, [flashes, reaction])
  return flashes && !still && over !== reaction ? styles.lit : undefined
}

function useHiding(isHidden: boolean): ViewStyle | undefined {
  const [hidden, setHidden] = useState(false)
  useEffect(() => {
    if (!isHidden) return
    const timer = setTimeout(() => setHidden(true), UNTIL_HIDDEN)
    return () => clearTimeout(timer)
  }, [isHidden])
  return hidden ? { opacity: 0 } : undefined
}

const styles = StyleSheet.create({
  middle: { width: 0, alignItems: 'center', pointerEvents: 'none' },
  layer: { position: 'absolute', bottom: 0, alignItems: 'center' },
  unseen: { opacity: 0 },
  // What stands still needn't be painted: each of its parts would cost the browser time at every frame.
  absent: Platform.OS === 'web' ? ({ visibility: 'hidden' } as ViewStyle) : { opacity: 0 },
  lit: { filter: 'brightness(2.8)' },
  pale: { opacity: 0.45 },
})
