import { View, type ViewStyle } from 'react-native'
import { useOwner } from '../../platform/owner'
import { now, SECOND } from '../../rules/clock'
import { secondsToDhmsCustom } from '../../rules/texts/timeTexts'
import { Label, look, useLayout } from '..'
import { useSecondsLeft } from './useSecondsLeft'

const signsOf = {
  pairs: ['DD', 'HH', 'MM', 'SS'],
  letters: ['D', 'H', 'M', 'S'],
  words: ['Days', 'Hours', 'Minutes', 'Seconds'],
} as const

type Props = {
  until: number
  withDays?: boolean
  /** The digits alone. */
  bare?: boolean
  signs?: keyof typeof signsOf
  /** Of the digits, in u. */
  size?: number
  onEnd?: () => void
}

/** For the same end nobody asks more often. */
const BETWEEN_TWO = 30 * SECOND
const askedAt = new Map<number, number>()

/** A countdown in boxes, each under its sign. */
export function TimeLeft({ until, withDays, bare, signs = 'pairs', size = 3.2, onEnd }: Props) {
  const { u } = useLayout()
  const owner = useOwner()
  const left = useSecondsLeft(until, () => {
    if (!onEnd) return
    owner.after((askedAt.get(until) ?? -Infinity) + BETWEEN_TWO - now(), () => {
      askedAt.set(until, now())
      onEnd()
    })
  })
  const { days, hours, minutes, seconds1 } = secondsToDhmsCustom(left, withDays ? undefined : 'hours')
  const box: ViewStyle = {
    minWidth: size * (signs === 'words' ? 3.2 : 2.06) * u,
    paddingHorizontal: 0.5 * u,
    alignItems: 'center',
    borderRadius: 1.4 * u,
    backgroundColor: look.well,
    boxShadow: `inset 0 ${0.4 * u}px 0 #0b1030`,
    paddingVertical: 0.4 * u,
  }
  return (
    <View style={{ flexDirection: 'row', gap: 0.6 * u }}>
      {[days, hours, minutes, seconds1].map(
        (digits, unit) =>
          digits !== undefined && (
            <View key={signsOf.pairs[unit]} style={box}>
              <Label size={size} weight={900}>
                {digits}
              </Label>
              {!bare && (
                <Label size={2} color={look.mist}>
                  {signsOf[signs][unit]}
                </Label>
              )}
            </View>
          ),
      )}
    </View>
  )
}
