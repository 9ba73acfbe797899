import { useLayoutEffect, useMemo, useRef } from 'react'
import { View } from 'react-native'
import type { MovingProps } from './moving'
import { isFade, isMove, type Pose } from './poses'

/** The browser moves the element by itself: no script runs meanwhile, and nothing is drawn anew. */
export function Moving({ motion, style, children }: MovingProps) {
  const view = useRef<View>(null)
  useLayoutEffect(() => {
    if (!motion) return
    const { poses, duration, delay, times, stays } = motion
    const moves = poses.filter(isMove)
    const fades = poses.filter(isFade)
    const element = view.current as unknown as HTMLElement
    const timing: KeyframeAnimationOptions = {
      duration,
      delay,
      iterations: times,
      fill: stays ? 'both' : 'backwards',
    }
    const running = [
      moves.length > 1 && element.animate(moves.map(toTransform), timing),
      fades.length > 1 && element.animate(fades.map(toOpacity), timing),
    ]
    return () => {
      for (const animation of running) if (animation) animation.cancel()
    }
  }, [motion])
  return useMemo(
    () => (
      <View ref={view} style={style}>
        {children}
      </View>
    ),
    [style, children],
  )
}

const toOpacity = ({ at, opacity }: Pose): Keyframe => ({ offset: at, opacity })

const toTransform = ({ at, x = 0, y = 0, turn = 0, skew = 0, scaleX = 1, scaleY = 1 }: Pose): Keyframe => ({
  offset: at,
  transform: `translate(${short(x)}px,${short(y)}px) rotate(${short(turn)}deg) skewX(${short(skew)}deg) scale(${short(scaleX)},${short(scaleY)})`,
})

const short = (value: number) => Math.round(value * 1000) / 1000
