import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Picture, useLayout, useTexts } from '../../kit'
import type { EventRewardEntry } from '../../rules/contests/rankingRecords'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import { numberWithCommas } from '../../rules/texts/numberTexts'

/** The first three in the metal of their medals. */
const metals: Partial<Record<string, string>> = { '1st': '#ffd75e', '2nd': '#f2f5ff', '3rd': '#f7b57e' }

type Props = {
  entry: EventRewardEntry
  /** The player stands here. */
  isOwn?: boolean
  /** The picture tells the kind of the reward. */
  isShort?: boolean
  style?: StyleProp<ViewStyle>
}

/** What a place brings. */
export function EventRewardLine({ entry: { key, reward, amount, title, details }, isOwn, isShort, style }: Props) {
  const { u } = useLayout()
  const texts = useTexts()
  const line: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: u,
    minHeight: 5 * u,
    paddingHorizontal: 1.6 * u,
    borderRadius: 1.6 * u,
    borderWidth: 0.4 * u,
    borderColor: isOwn ? look.gold : 'transparent',
    backgroundColor: isOwn ? '#3f7ee8' : undefined,
  }
  const number = numberWithCommas(amount)
  const kind = details && 'img' in details ? details.img : undefined
  return (
    <View style={[line, style]}>
      <Label verbatim size={3.4} weight={900} color={isOwn ? look.white : (metals[key] ?? look.mist)}>
        {`${texts(key)}:`}
      </Label>
      <View style={{ flexShrink: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 0.8 * u }}>
        <Label size={3.4} weight={900} lines={1}>
          {title ?? (isShort ? number : `${number} ${reward}`)}
        </Label>
        {reward === 'beast' && kind ? (
          <Beast beast={kind} type="faceProfile" size={5 * u} />
        ) : (
          <Picture name={getImageSource(reward)} size={4.6 * u} label={isShort ? reward : undefined} />
        )}
      </View>
    </View>
  )
}
