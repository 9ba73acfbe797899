import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native'
import { endless, isFade, isMove, type Motion, type Pose, unskewed } from './poses'

export type MovingProps = { motion?: Motion; style?: StyleProp<ViewStyle>; children?: ReactNode }

/** Moves what is in it without drawing it anew and without the script's help. Each new motion begins at once. */
export function Moving({ motion, style, children }: MovingProps) {
  const [time] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!motion) return
    const { duration, delay, times = 1, stays } = motion
    time.setValue(0)
    const once = Animated.timing(time, { toValue: 1, duration, delay, easing: Easing.linear, useNativeDriver: true })
    const run = times === 1 ? once : Animated.loop(once, { iterations: times === endless ? -1 : times })
    run.start(({ finished }) => finished && !stays && time.setValue(0))
    return () => run.stop()
  }, [motion, time])
  return <Animated.View style={[style, motion && animated(motion.poses, time)]}>{children}</Animated.View>
}

function animated(poses: readonly Pose[], time: Animated.Value) {
  const follow = <Kind extends Pose>(list: readonly Kind[], key: keyof Kind, usual: number, unit = '') => {
    const values = list.map(pose => (pose[key] as number | undefined) ?? usual)
    // Plain decimals only: the device reads the texts by itself.
    const outputRange = unit ? values.map(value => value.toFixed(3) + unit) : values
    return time.interpolate({ inputRange: list.map(({ at }) => at), outputRange: outputRange as number[] })
  }
  const given = poses.filter(isMove)
  const skews = given.some(({ skew }) => skew)
  const moves = skews ? unskewed(given) : given.map(pose => ({ ...pose, before: 0 }))
  const fades = poses.filter(isFade)
  const transform = moves.length > 1 && [
    { translateX: follow(moves, 'x', 0) },
    { translateY: follow(moves, 'y', 0) },
    { rotate: follow(moves, 'turn', 0, 'deg') },
    { scaleX: follow(moves, 'scaleX', 1) },
    { scaleY: follow(moves, 'scaleY', 1) },
    ...(skews ? [{ rotate: follow(moves, 'before', 0, 'deg') }] : []),
  ]
  return { ...(transform && { transform }), ...(fades.length > 1 && { opacity: follow(fades, 'opacity', 1) }) }
}
