import { useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { useOwner } from '../../platform/owner'
import { now, SECOND } from '../../rules/clock'
import { secondsToDhmsCustom } from '../../rules/texts/timeTexts'
import { Label, look, useLayout } from '..'
import { useSecondsLeft } from './Countdown'

type TimeProps = {
  until: number
  withDays?: boolean
  /** The digits alone. */
  bare?: boolean
  /** Of the digits, in u. */
  size?: number
  onEnd?: () => void
}

/** For the same end nobody asks more often. */
const BETWEEN_TWO = 30 * SECOND
const askedAt = new Map<number, number>()

/** A countdown in boxes, each under its sign. */
export function TimeLeft({ until, withDays, bare, size = 3.2, onEnd }: TimeProps) {
  const { u } = useLayout()
  const [seconds] = useState(() => Math.max(0, Math.round((until - now()) / SECOND)))
  const owner = useOwner()
  const left = useSecondsLeft(seconds, () => {
    if (!onEnd) return
    owner.after((askedAt.get(until) ?? -Infinity) + BETWEEN_TWO - now(), () => {
      askedAt.set(until, now())
      onEnd()
    })
  })
  const { days, hours, minutes, seconds1 } = secondsToDhmsCustom(left, withDays ? undefined : 'hours')
  const parts = [
    ['DD', days],
    ['HH', hours],
    ['MM', minutes],
    ['SS', seconds1],
  ] as const
  const box: ViewStyle = {
    minWidth: size * 2.06 * u,
    alignItems: 'center',
    borderRadius: 1.4 * u,
    backgroundColor: look.pill,
    paddingVertical: 0.4 * u,
  }
  return (
    <View style={{ flexDirection: 'row', gap: 0.6 * u }}>
      {parts.map(
        ([sign, digits]) =>
          digits !== undefined && (
            <View key={sign} style={box}>
              <Label size={size} weight={900}>
                {digits}
              </Label>
              {!bare && (
                <Label size={2} color={look.mist}>
                  {sign}
                </Label>
              )}
            </View>
          ),
      )}
    </View>
  )
}
