import { type Props, props, withGame } from '../../game/withGame'
import { Picture, soundPlayer, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { PlayerTitle, shownTitle } from '../../kit/pictures/PlayerTitle'
import { useRemote } from '../../platform/remote'
import { getCurrentBeast } from '../../rules/beasts/beastGrowth'
import { getCollarImage } from '../../rules/beasts/collars'
import { now } from '../../rules/clock'
import { getTypeSources } from '../../rules/rewards/rewardIcons'
import type { SpecialOffer } from '../../rules/rewards/rewardRecords'
import type { BeastForSale, CollarForSale, DailyGift, TitleForSale, Ware } from '../../rules/rewards/storeItems'
import { oneTimeTitles } from '../../rules/rewards/titles'
import { numberWithCommas, withCommas } from '../../rules/texts/numberTexts'
import { fromNow } from '../../rules/texts/timeTexts'
import { PercentOff } from './PercentOff'
import { SmallBox, StoreBox } from './StoreBox'

type Sold<Item> = { item: Item; onPress: () => void }

const BeastPicture = ({ img }: { img: string }) => <StandingBeast beast={img} size={31 * useLayout().u} reverse />
const CollarPicture = ({ name }: { name: string }) => <Picture name={getCollarImage(name)} size={30 * useLayout().u} />

export function DealBox({ deal, onPress }: { deal: SpecialOffer; onPress: () => void }) {
  const { u } = useLayout()
  return (
    <StoreBox
      title={deal.title}
      lines={[deal.subtitle, `Expires ${fromNow((deal.expiration ?? 0) - now())}`]}
      price={deal.cost}
      onPress={onPress}
      isDeal
      tag={<PercentOff percent={deal.percentOff} style={{ right: -1.4 * u, top: -4.6 * u, transform: [{ rotate: '6deg' }] }} />}
    >
      {deal.type === 'beast' ? <BeastPicture img={deal.details.img} /> : <CollarPicture name={deal.details.name} />}
    </StoreBox>
  )
}

export function BeastBox({ item, onPress }: Sold<BeastForSale>) {
  const { level, attack, life } = getCurrentBeast({ ...item.beast, id: item.name, pointsOfFive: 1 })
  return (
    <StoreBox
      title={item.title}
      lines={[`Level: ${level}`, `Attack: ${attack}`, `Life: ${numberWithCommas(life)}`]}
      price={item.price}
      onPress={onPress}
    >
      <BeastPicture img={item.beast.img} />
    </StoreBox>
  )
}

export const CollarBox = ({ item, onPress }: Sold<CollarForSale>) => (
  <StoreBox title={item.name} lines={[`Attack: +${item.attack}`, `Life: +${item.life}`]} price={item.price} onPress={onPress}>
    <CollarPicture name={item.name} />
  </StoreBox>
)

export function TitleBox({ item, onPress }: Sold<TitleForSale>) {
  const layout = useLayout()
  const title = oneTimeTitles.find(({ id }) => id === item.linkName)
  if (!title) return null
  const { attack, life } = shownTitle(title)
  return (
    <StoreBox title={item.name} lines={[`Attack: ${attack}`, `Life: ${withCommas(life)}`]} price={item.price} onPress={onPress}>
      <PlayerTitle title={title} layout={layout} style={{ width: 38 * layout.u, height: 10 * layout.u }} />
    </StoreBox>
  )
}

export const WareBox = ({ ware, onPress }: { ware: Ware; onPress: () => void }) => (
  <SmallBox
    title={`${ware.amount} ${ware.name}`}
    picture={getTypeSources(ware.type === 'trap' ? 'traps' : ware.type)}
    price={ware.price}
    onPress={onPress}
  />
)

const toGifts = props(
  'dailyStoreRewardCollected',
  'dailyExtraRewardCollected',
  'dailyPointsRewardCollected',
  'dailyCoinsRewardCollected',
  'setRewards',
)

/** One gift a day. */
export const GiftBox = withGame(toGifts, ({ gift, setRewards, ...flags }: Props<typeof toGifts> & { gift: DailyGift }) => {
  const { globalVolume } = useRemote()
  const { name, amount, type, collect, collectName } = gift
  const isCollected = flags[collectName]
  const press = () => {
    if (isCollected) return
    soundPlayer.playPoint(null, globalVolume)
    setRewards({ type, amount }, true, collect)
  }
  return (
    <SmallBox title={`${amount} ${name}`} picture={getTypeSources(type)} gift={isCollected ? 'collected' : 'waiting'} onPress={press} />
  )
})
