import type { GameView } from '../../game/withGame'
import { Beast, Picture, Pulse, Rays, SpringWrapper, useLayout } from '../../kit'
import { Dot } from '../../kit/buttons/Button'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { getCollarImage } from '../../rules/beasts/collars'
import { now } from '../../rules/clock'
import { fromNow } from '../../rules/texts/timeTexts'

type Props = Pick<GameView, 'countdownPrizesObj' | 'setCustom' | 'collectCountdownReward'> & {
  /** Of the gift's picture, in points. */
  size: number
}

/** The gift that every player receives once it has counted down. */
export function CountdownToGift({ countdownPrizesObj, setCustom, collectCountdownReward, size }: Props) {
  const { u } = useLayout()
  const { currentId } = countdownPrizesObj
  const gift = currentId === undefined ? undefined : countdownPrizesObj[currentId]
  if (!gift || gift.collected) return null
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
