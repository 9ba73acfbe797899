import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, type StyleProp, View, type ViewStyle } from 'react-native'
import { useOwner } from '../../platform/owner'
import { useRemote } from '../../platform/remote'
import { wholePercent } from '../../rules/texts/numberTexts'
import { colors, Label, look, soundPlayer, useLayout } from '..'
import { springBack } from '../motion/easing'
import { Fill, Trough } from '../progress/Bar'
import { darker } from '../tones'

const TOP_LEVEL = 11
const dots = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]

type Props = {
  total: number
  current: number
  /** The loyalty level, 0 to 11. */
  level: number
  backgroundColor?: string
  style?: StyleProp<ViewStyle>
  /** Called with 1 when a new level shows. */
  setFeedPercentagePulse?: (pulse: 1) => void
}

/** A beast's loyalty: a dot for each level, and the way to the next one. */
export function LoyaltyBar({ total, current, level, backgroundColor = colors.buttonColor, style, setFeedPercentagePulse }: Props) {
  const { u } = useLayout()
  const fill = useBand(total, current)
  const { reached, pulse } = useLevelReport(level, setFeedPercentagePulse)
  if (level === TOP_LEVEL) {
    return (
      <Label size={4.2} weight={900} color={backgroundColor} outline align="center">
        {'MAX'}
      </Label>
    )
  }
  const dot = (on: boolean): ViewStyle => ({
    width: (on ? 2.4 : 1.8) * u,
    height: (on ? 2.4 : 1.8) * u,
    borderRadius: 2 * u,
    borderWidth: 0.3 * u,
    borderColor: look.ink,
    backgroundColor: on ? backgroundColor : '#8d93ad',
  })
  return (
    <Animated.View style={{ transform: [{ scale: pulse }] }}>
      <View style={{ flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', height: 3 * u, paddingHorizontal: u }}>
        {dots.map(number => (
          <View key={number} style={dot(number <= reached)} />
        ))}
      </View>
      <Trough label="Loyalty" height={3.2} percent={wholePercent(current, total)} style={style}>
        <Fill value={fill} kind={[backgroundColor, darker(backgroundColor, 0.16)]} />
      </Trough>
    </Animated.View>
  )
}

/** The fill runs to its target. When the band is full, it says so and begins anew. */
function useBand(total: number, current: number): Animated.Value {
  const owner = useOwner()
  const { globalVolume } = useRemote()
  const [fill] = useState(() => new Animated.Value(0))
  const state = useRef({ first: true, at: 0, volume: globalVolume }).current
  state.volume = globalVolume
  const target = wholePercent(current, total)

  // biome-ignore lint/correctness/useExhaustiveDependencies: it moves with `current`, also where the rounded target stays the same.
  useEffect(() => {
    const to = (toValue: number, duration: number) =>
      Animated.timing(fill, { toValue, duration, easing: Easing.in(Easing.quad), useNativeDriver: false })
    const run = (animation: Animated.CompositeAnimation, then?: () => void) => animation.start(({ finished }) => finished && then?.())
    const wasFull = state.at === 100
    state.at = target
    if (state.first) {
      state.at = target === 100 ? 0 : target
      run(to(state.at, 900), () => {
        state.first = false
      })
    } else if (wasFull) {
      run(Animated.sequence([to(0, 50), to(target, 50)]))
    } else if (target === 100) {
      run(to(100, 900), () =>
        owner.after(100, () => {
          soundPlayer.playLevelUp(null, state.volume)
          fill.setValue(0)
          state.at = 0
        }),
      )
    } else {
      run(to(target, 900))
    }
  }, [current, target, fill, owner, state])
  return fill
}

/** The dot of a new level shows a second after it was reached. */
function useLevelReport(level: number, report?: (pulse: 1) => void) {
  const owner = useOwner()
  const [seen, setSeen] = useState(level)
  const [pulse] = useState(() => new Animated.Value(1))
  const live = useRef(report)
  live.current = report
  useEffect(() => {
    if (seen === level) return
    if (level <= 0) return setSeen(level)
    return owner.after(1000, () => {
      setSeen(level)
      pulse.setValue(1.15)
      Animated.spring(pulse, { toValue: 1, ...springBack }).start()
      live.current?.(1)
    })
  }, [level, seen, owner, pulse])
  return { reached: seen === level ? level : level - 1, pulse }
}
