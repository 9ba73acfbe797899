import { useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Beast, Label, look, Picture, Pulse, Rays, SpringWrapper, useLayout } from '../../kit'
import { Dot } from '../../kit/buttons/Button'
import { panelFace } from '../../kit/frames/Panel'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { getCollarImage } from '../../rules/beasts/collars'
import { now } from '../../rules/clock'
import { runningPrize } from '../../rules/rewards/countdownPrizes'
import { fromNow } from '../../rules/texts/timeTexts'

type Props = Pick<GameView, 'countdownPrizesObj' | 'setCustom' | 'collectCountdownReward'>

/** The gift that every player receives once it has counted down. */
export function CountdownToGift({ countdownPrizesObj, setCustom, collectCountdownReward }: Props) {
  const { u } = useLayout()
  const [, setEnded] = useState<number>()
  const gift = runningPrize(countdownPrizesObj)
  if (!gift) return null
  const isDue = () => now() > gift.collectionDate

  const press = () => {
    if (isDue()) return collectCountdownReward(gift)
    const wait = `You will unlock this rare ${gift.reward.name} ${fromNow(gift.collectionDate - now())}!`
    const bonuses = gift.type === 'collar' ? `\nAttack: +${gift.reward.attack}, Life: +${gift.reward.life}` : ''
    setCustom('showAlert', wait + bonuses)
  }
  const size = 11 * u
  const box: ViewStyle = { ...panelFace(u), ...boxOfReward(u) }
  return (
    <Pulse active={isDue()} growsTo={1.03} style={{ flex: 1 }}>
      <SpringWrapper onPress={press} myStyle={box}>
        <View style={{ width: size, alignItems: 'center', justifyContent: 'center' }}>
          {isDue() && <Rays size={size * 1.4} opacity={0.3} turning style={{ position: 'absolute' }} />}
          {gift.type === 'beast' ? (
            <Beast beast={gift.reward.img} type="idle" size={size} />
          ) : (
            <Picture name={getCollarImage(gift.reward.name)} size={size} />
          )}
        </View>
        <RewardCaption name={gift.reward.name} state={isDue() ? 'Collect' : 'yours in'} />
        <TimeLeft until={gift.collectionDate} withDays onEnd={() => setEnded(gift.collectionDate)} />
        {isDue() && <Dot color="red" />}
      </SpringWrapper>
    </Pulse>
  )
}

/** The box of a reward that comes by itself. */
export const boxOfReward = (u: number): ViewStyle => ({
  flex: 1,
  flexDirection: 'row',
  alignItems: 'center',
  gap: 1.4 * u,
  height: 15 * u,
  paddingHorizontal: 1.8 * u,
})

export const RewardCaption = ({ name, state }: { name: string; state: string }) => (
  <View style={{ flex: 1, minWidth: 0 }}>
    <Label size={4} weight={900} lines={1}>
      {name}
    </Label>
    <Label size={3} color={look.mist} lines={1}>
      {state}
    </Label>
  </View>
)
