/*
 * Draws the current gift with the time left until it can be collected. CountdownToGift looks the
 * gift up, draws nothing if there is none or it has been collected, and turns a press into either
 * collectCountdownReward or an alert that tells the wait. TimeLeft keeps its own count of seconds,
 * so its ticking redraws the boxes and not the gift around them.
 */
import { useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { GameView } from '../app/withGame'
import { Beast, Label, look, Picture, Pulse, Rays, SpringWrapper, useLayout } from '../kit'
import { Dot } from '../kit/Button'
import { useSecondsLeft } from '../races/Countdown'
import { now, SECOND } from '../rules/clock'
import { getCollarImage } from '../rules/collars'
import { fromNow, secondsToDhmsCustom } from '../rules/timeTexts'

type Props = Pick<GameView, 'countdownPrizesObj' | 'setCustom' | 'collectCountdownReward'> & {
  /** Of the gift's picture, in points. */
  size: number
}

/** The gift that every player receives once it has counted down. */
export function CountdownToGift({ countdownPrizesObj, setCustom, collectCountdownReward, size }: Props) {
  const { u } = useLayout()
  const { currentId } = countdownPrizesObj
  // Compared with undefined rather than tested for truth, so an id of 0 would still find its gift.
  const gift = currentId === undefined ? undefined : countdownPrizesObj[currentId]
  if (!gift || gift.collected) return null
  // Asked anew at each call: a press goes by the time of the press, not by that of the last draw.
  // The comparison is strict, so at the collection date itself the gift isn't due yet.
  const isDue = () => now() > gift.collectionDate

  const press = () => {
    if (isDue()) return collectCountdownReward(gift)
    const wait = `You will unlock this rare ${gift.reward.name} ${fromNow(gift.collectionDate - now())}!`
    const bonuses = gift.type === 'collar' ? `\nAttack: +${gift.reward.attack}, Life: +${gift.reward.life}` : ''
    setCustom('showAlert', wait + bonuses)
  }
  return (
    <Pulse active={isDue()}>
      <SpringWrapper onPress={press} label={gift.reward.name} myStyle={{ alignItems: 'center', gap: 0.8 * u }}>
        {isDue() && <Rays size={size * 1.4} opacity={0.3} turning style={{ position: 'absolute', top: -0.2 * size }} />}
        {gift.type === 'beast' ? (
          <Beast beast={gift.reward.img} type="idle" size={size} />
        ) : (
          <Picture name={getCollarImage(gift.reward.name)} size={size} />
        )}
        <TimeLeft until={gift.collectionDate} withDays />
        {isDue() && <Dot color="red" />}
      </SpringWrapper>
    </Pulse>
  )
}

type TimeProps = {
  until: number
  withDays?: boolean
  /** The digits alone. */
  bare?: boolean
  /** Of the digits, in u. */
  size?: number
  onEnd?: () => void
}

/** A countdown in boxes, each under its sign. */
export function TimeLeft({ until, withDays, bare, size = 3.2, onEnd }: TimeProps) {
  const { u } = useLayout()
  // Taken once, at the first draw: a later change of until doesn't reach the count. With 90.4
  // seconds to go it starts at 90, and a moment already past gives 0 instead of a negative number.
  const [seconds] = useState(() => Math.max(0, Math.round((until - now()) / SECOND)))
  const left = useSecondsLeft(seconds, onEnd)
  const { days, hours, minutes, seconds1 } = secondsToDhmsCustom(left, withDays ? undefined : 'hours')
  // A part that comes back undefined gets no box, while a zero keeps its own.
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
