import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, Easing, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { useOwner } from '../../platform/owner'
import { useRemote } from '../../platform/remote'
import { colors, Label, soundPlayer, useLayout } from '..'
import { darker } from '../tones'
import { Fill, Trough } from './Bar'

type Props = {
  current: number
  total: number
  /** A level: each one gained is seen as a full sweep. */
  index?: number
  /** Of the frame. */
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  /** Of the fill. */
  backgroundColor?: string
  /** After the text. */
  extra?: ReactNode
}

/** An amount of a whole that fills, and begins anew when it is full. */
export function RefillingBar({ current, total, index, style, textStyle, backgroundColor = colors.buttonColor, extra }: Props) {
  const { u, responsiveWidth } = useLayout()
  const target = total === 0 ? 100 : Math.min(100, Math.round((current / total) * 100))
  const fill = useSweeps(target, current, index)
  const height = Math.max(responsiveWidth(1.4), 3.2 * u)
  return (
    <Trough height={height / u} percent={target} text={`${current}/${total}`} style={[{ width: responsiveWidth(11) }, style]}>
      <Fill value={fill} kind={[backgroundColor, darker(backgroundColor, 0.16)]} full={target > 96} />
      <Label size={2.6} outline lines={1} style={textStyle}>
        {`${current}/${total}`}
      </Label>
      {extra}
    </Trough>
  )
}

function useSweeps(target: number, current: number, index?: number): Animated.Value {
  const owner = useOwner()
  const { globalVolume } = useRemote()
  const [fill] = useState(() => new Animated.Value(0))
  const state = useRef({ filled: false, at: 0, lastIndex: index, volume: globalVolume }).current
  state.volume = globalVolume

  // biome-ignore lint/correctness/useExhaustiveDependencies: it moves with `current`, also where the rounded target stays the same.
  useEffect(() => {
    const to = (toValue: number, duration: number, easing = Easing.linear) =>
      Animated.timing(fill, { toValue, duration, easing, useNativeDriver: false })
    const run = (steps: Animated.CompositeAnimation[], then?: () => void) =>
      Animated.sequence(steps).start(({ finished }) => finished && then?.())
    const gained = (index ?? 0) - (state.lastIndex ?? 0)
    const wasFull = state.at === 100 && state.filled
    state.lastIndex = index
    state.at = target

    if (wasFull) {
      run([to(0, 50), to(target, 50)])
    } else if (target !== 100 && gained > 0) {
      const sweeps = Array.from({ length: gained }, () => [to(100, 900), to(0, 1)]).flat()
      run([...sweeps, to(target, 900)])
    } else if (target === 100 && state.filled) {
      run([to(100, 900)], () =>
        owner.after(100, () => {
          // At its own volume, unless the player has switched the effects off.
          soundPlayer.playLevelUp(null, state.volume === 0 ? 0 : 1)
          fill.setValue(0)
          state.at = 0
        }),
      )
    } else {
      run([to(target, 900, Easing.in(Easing.quad))], () => {
        state.filled = true
      })
    }
  }, [current, index, target, fill, owner, state])
  return fill
}
