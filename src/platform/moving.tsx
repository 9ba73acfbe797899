import { type ReactNode, useEffect, useMemo } from 'react'
import { Animated, Easing, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { endless, isFade, isMove, type Motion, type Pose, unskewed } from './poses'
import { followRest, usePlace } from './resting'

export type MovingProps = {
  motion?: Motion
  /** What is in it, a single drawing, may be skewed: for that a phone needs a second view. */
  skews?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** The very last moment of a motion that doesn't stay belongs to the view's own style. */
const NEARLY = 0.9999

/** Moves what is in it without drawing it anew and without the script's help. Each new motion begins at once. */
export function Moving({ motion, skews, style, children }: MovingProps) {
  const place = usePlace()
  // Its own for each motion: otherwise the next one would first be seen where the last has ended.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it begins anew with the motion.
  const time = useMemo(() => new Animated.Value(0), [motion])
  useEffect(() => {
    if (!motion) return
    const { duration, delay, times = 1, isTireless = false } = motion
    if (times === endless) return moveWithoutEnd(time, motion, run => followRest(place, isTireless, run))
    const once = Animated.timing(time, { toValue: 1, duration, delay, easing: Easing.linear, useNativeDriver: true })
    const run = times === 1 ? once : Animated.loop(once, { iterations: times })
    run.start()
    return () => run.stop()
  }, [motion, time, place])

  const own = useMemo(() => StyleSheet.flatten(style) ?? {}, [style])
  const moved = useMemo(() => motion && animated(motion, own, time), [motion, own, time])
  if (!skews) return <Animated.View style={[style, moved]}>{children}</Animated.View>

  const { transformOrigin, transform } = { ...own, ...moved }
  const steps = stepsOf({ transform })
  const sized = steps.findIndex(step => 'scaleY' in step) + 1 || steps.length
  return (
    <Animated.View style={[style, moved, { transform: steps.slice(0, sized) as [] }]}>
      <Animated.View style={{ transformOrigin, transform: steps.slice(sized) as [] }}>{children}</Animated.View>
    </Animated.View>
  )
}

/** Rests whenever that is told, and goes on from there. */
function moveWithoutEnd(time: Animated.Value, { duration, delay }: Motion, follow: (run: (rests: boolean) => void) => () => void) {
  const to1 = (left: number, delay = 0) =>
    Animated.timing(time, { toValue: 1, duration: duration * left, delay, easing: Easing.linear, useNativeDriver: true })
  const begin = (delay?: number) => {
    time.setValue(0)
    Animated.loop(to1(1, delay)).start()
  }
  begin(delay)
  let rests = false
  const unfollow = follow(next => {
    rests = next
    time.stopAnimation(reached => {
      if (!rests) to1(1 - reached).start(({ finished }) => finished && begin())
    })
  })
  return () => {
    unfollow()
    rests = true
    time.stopAnimation()
  }
}

type Moved = Pose & { before: number }

function animated({ poses, times = 1, stays }: Motion, own: ViewStyle, time: Animated.Value) {
  const follow = (list: readonly Moved[], key: keyof Moved, usual: number, unit = '') => {
    const values = list.map(pose => pose[key] ?? usual)
    // Plain decimals only: the device reads the texts by itself.
    const outputRange = unit ? values.map(value => value.toFixed(3) + unit) : values
    return time.interpolate({ inputRange: list.map(({ at }) => at), outputRange: outputRange as number[] })
  }
  // Nothing is set when it is over: the device would still put its own last value over that.
  const ending = (list: Moved[]): Moved[] =>
    times === 1 && !stays ? [...list.map(pose => ({ ...pose, at: pose.at * NEARLY })), poseOf(own)] : list
  const given = poses.filter(isMove)
  const fades = poses.filter(isFade)
  const turnsBefore = given.some(({ skew }) => skew)
  const moves = ending(turnsBefore ? unskewed(given) : given.map(unturned))
  const transform = given.length > 1 && [
    { translateX: follow(moves, 'x', 0) },
    { translateY: follow(moves, 'y', 0) },
    { rotate: follow(moves, 'turn', 0, 'deg') },
    { scaleX: follow(moves, 'scaleX', 1) },
    { scaleY: follow(moves, 'scaleY', 1) },
    ...(turnsBefore ? [{ rotate: follow(moves, 'before', 0, 'deg') }] : []),
  ]
  return {
    ...(transform && { transform }),
    ...(fades.length > 1 && { opacity: follow(ending(fades.map(unturned)), 'opacity', 1) }),
  } as ViewStyle
}

const unturned = (pose: Pose): Moved => ({ ...pose, before: 0 })

const stepsOf = ({ transform }: ViewStyle) => (Array.isArray(transform) ? (transform as Record<string, number | string>[]) : [])

/** A style as the last pose: it moves, turns and scales, in the order of `standing`. */
function poseOf(style: ViewStyle): Moved {
  const all = (...keys: string[]) =>
    stepsOf(style).flatMap(step => keys.flatMap(key => (key in step ? [Number.parseFloat(String(step[key]))] : [])))
  const [turn = 0, before = 0] = all('rotate')
  const [[x = 0], [y = 0]] = [all('translateX'), all('translateY')]
  const [[scaleX = 1], [scaleY = 1]] = [all('scaleX', 'scale'), all('scaleY', 'scale')]
  return { at: 1, x, y, turn, scaleX, scaleY, before, opacity: typeof style.opacity === 'number' ? style.opacity : 1 }
}
