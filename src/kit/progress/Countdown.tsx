import { useEffect, useRef, useState } from 'react'
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { useOwner } from '../../platform/owner'
import { now, SECOND } from '../../rules/clock'
import { secondsToDhms, secondsToDhmsCustom } from '../../rules/texts/timeTexts'
import { Label, look, useLayout } from '..'

type Props = {
  seconds: number
  /** Three boxes of hours, minutes and seconds instead of one line. */
  isCustom?: boolean
  /** Called once, about two seconds after the count has reached zero. */
  onFinish?: () => void
  style?: StyleProp<ViewStyle>
  digitStyle?: StyleProp<ViewStyle>
  digitTxtStyle?: StyleProp<TextStyle>
  timeLabelStyle?: StyleProp<TextStyle>
}

/** Counts down to zero once. For a fresh countdown draw a new one, with another `key`. @public */
export function Countdown({ seconds, isCustom, onFinish, style, digitStyle, digitTxtStyle, timeLabelStyle }: Props) {
  const { u, responsiveWidth } = useLayout()
  const left = useOneCount(seconds, onFinish)
  const numberSize = { fontSize: Math.max(responsiveWidth(1.2), 2.4 * u) }
  if (!isCustom) {
    return left > 0 ? (
      <Label color={look.ink} align="center" style={numberSize}>
        {secondsToDhms(left).trim()}
      </Label>
    ) : null
  }
  const { hours, minutes, seconds1 } = secondsToDhmsCustom(left, 'hours')
  const parts = [
    ['Hours', hours],
    ['Minutes', minutes],
    ['Seconds', seconds1],
  ] as const
  const row: ViewStyle = { flexDirection: 'row', justifyContent: 'center', gap: 0.8 * u }
  const box: ViewStyle = { width: '25%', paddingVertical: 0.6 * u, borderRadius: 1.6 * u, backgroundColor: look.pill }
  return (
    <View style={style}>
      <View style={row}>
        {parts.map(([label, digits]) => (
          <View key={label} style={[box, digitStyle]}>
            <Label weight={900} align="center" lines={1} style={[numberSize, digitTxtStyle]}>
              {digits}
            </Label>
          </View>
        ))}
      </View>
      <View style={row}>
        {parts.map(([label]) => (
          <View key={label} style={{ width: '25%' }}>
            <Label align="center" lines={1} style={[{ fontSize: Math.max(responsiveWidth(1), 2 * u) }, timeLabelStyle]}>
              {label}
            </Label>
          </View>
        ))}
      </View>
    </View>
  )
}

/** Like `useSecondsLeft`, but once it has ended it stands still, whatever time it gets. */
function useOneCount(seconds: number, onFinish?: () => void): number {
  const owner = useOwner()
  const [left, setLeft] = useState(seconds)
  const live = useRef({ end: 0, left: seconds, onFinish })
  live.current.onFinish = onFinish
  useEffect(() => {
    Object.assign(live.current, { end: now() + seconds * SECOND, left: seconds })
    setLeft(seconds)
  }, [seconds])
  useEffect(() => {
    let finishing = false
    const stop = owner.every(SECOND, () => {
      const count = live.current
      if (count.left <= 0 && !finishing) {
        finishing = true
        owner.after(SECOND, () => {
          stop()
          count.onFinish?.()
        })
      }
      count.left = Math.max(0, Math.round((count.end - now()) / SECOND))
      setLeft(count.left)
    })
    return stop
  }, [owner])
  return left
}
