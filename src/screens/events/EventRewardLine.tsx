import { View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Picture, useLayout, useTexts } from '../../kit'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import type { EventRewardEntry } from '../../rules/contests/rankingRecords'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import { numberWithCommas } from '../../rules/texts/numberTexts'

type Props = {
  entry: EventRewardEntry
  /** From 1. Several places may share a line. */
  place: number
  /** The player stands here. */
  isOwn: boolean
}

/** What a place brings. */
export function EventRewardLine({ entry: { key, reward, amount, title, details }, place, isOwn }: Props) {
  const { u } = useLayout()
  const texts = useTexts()
  const line: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: u,
    minHeight: 5 * u,
    paddingHorizontal: 1.2 * u,
    borderRadius: 1.6 * u,
    borderWidth: 0.4 * u,
    borderColor: isOwn ? look.gold : 'transparent',
    backgroundColor: isOwn ? '#3f7ee8' : undefined,
  }
  const kind = details && 'img' in details ? details.img : undefined
  return (
    <View style={line}>
      {place < 4 && <PlaceMedal place={place} size={5} />}
      <Label verbatim size={3.4} weight={900} color={isOwn ? look.white : look.mist} style={{ flexGrow: 1 }}>
        {`${texts(key)}:`}
      </Label>
      <Label size={3.4} weight={900} lines={1}>
        {title ?? numberWithCommas(amount)}
      </Label>
      {reward === 'beast' && kind ? (
        <Beast beast={kind} type="faceProfile" size={5 * u} />
      ) : (
        <Picture name={getImageSource(reward)} size={4.6 * u} label={reward} />
      )}
    </View>
  )
}
