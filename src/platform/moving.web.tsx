import { useLayoutEffect, useMemo, useRef } from 'react'
import { View } from 'react-native'
import type { MovingProps } from './moving'
import { endless, isFade, isMove, type Pose } from './poses'
import { followRest, usePlace } from './resting'

/** The browser moves the element by itself: no script runs meanwhile, and nothing is drawn anew. */
export function Moving({ motion, style, children }: MovingProps) {
  const view = useRef<View>(null)
  const place = usePlace()
  useLayoutEffect(() => {
    if (!motion) return
    const { poses, duration, delay, times, stays, isTireless = false } = motion
    const timing: OptionalEffectTiming = {
      duration,
      delay,
      iterations: times,
      fill: stays ? 'both' : 'backwards',
    }
    const running = effectsOf(poses).map(read => {
      const effect = new KeyframeEffect(read)
      effect.target = view.current as unknown as HTMLElement
      effect.updateTiming(timing)
      const animation = new Animation(effect)
      animation.play()
      return animation
    })
    const pause = (rests: boolean) => {
      for (const animation of running) rests ? animation.pause() : animation.play()
    }
    const unfollow = times === endless ? followRest(place, isTireless, pause) : undefined
    return () => {
      unfollow?.()
      for (const animation of running) animation.cancel()
    }
  }, [motion, place])
  return useMemo(
    () => (
      <View ref={view} style={style}>
        {children}
      </View>
    ),
    [style, children],
  )
}

/** Reading poses takes a browser much longer than moving something by them: it reads those of a drawing once. */
const known = new WeakMap<readonly Pose[], KeyframeEffect[]>()

function effectsOf(poses: readonly Pose[]): KeyframeEffect[] {
  const read = known.get(poses)
  if (read) return read
  const keys = [poses.filter(isMove).map(toTransform), poses.filter(isFade).map(toOpacity)]
  const effects = keys.filter(({ length }) => length > 1).map(frames => new KeyframeEffect(null, frames))
  known.set(poses, effects)
  return effects
}

const toOpacity = ({ at, opacity }: Pose): Keyframe => ({ offset: at, opacity })

const toTransform = ({ at, x = 0, y = 0, turn = 0, skew = 0, scaleX = 1, scaleY = 1 }: Pose): Keyframe => ({
  offset: at,
  transform: `translate(${short(x)}px,${short(y)}px) rotate(${short(turn)}deg) skewX(${short(skew)}deg) scale(${short(scaleX)},${short(scaleY)})`,
})

const short = (value: number) => Math.round(value * 1000) / 1000
