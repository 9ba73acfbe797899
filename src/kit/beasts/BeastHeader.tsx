import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { TOP_LEVEL } from '../../rules/beasts/beastGrowth'
import { getBeastInfo, getRarityIcon } from '../../rules/beasts/beastInfo'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import { convertNumber } from '../../rules/texts/numberTexts'
import { Badge } from '../buttons/Badge'
import { look } from '../colors'
import { type ScreenLayout, useLayout } from '../layout'
import { Picture } from '../pictures/Picture'
import { Label } from '../texts/Label'

type Props = {
  curBeast?: Pick<BeastRecord, 'img' | 'level'> | null
  /** What the player can still spend on a beast. */
  points: number
  layout: Pick<ScreenLayout, 'responsiveWidth'>
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  /** The level box alone. */
  hideText?: boolean
  /** The points badge alone. */
  onlyBadge?: boolean
  rarityIcon?: boolean
  levelOverwrite?: string | number
  nameOverwrite?: string
}

/** The level and name over a beast, with the points that wait for it. */
export function BeastHeader(props: Props) {
  const { curBeast, points, layout, style, textStyle, hideText, onlyBadge, rarityIcon, levelOverwrite, nameOverwrite } = props
  const { u } = useLayout()
  const level = curBeast?.level ?? 0
  const badge = (place: ViewStyle) => (
    <Badge kind="purple" style={place}>
      {convertNumber(points)}
    </Badge>
  )
  if (onlyBadge) return points > 0 && level <= TOP_LEVEL ? badge({}) : null
  const bar: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: u,
    width: layout.responsiveWidth(22),
    height: 7 * u,
    marginLeft: -1.4 * u,
    paddingLeft: 2 * u,
    paddingRight: 1.4 * u,
    borderRadius: 2 * u,
    borderWidth: 0.45 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
  }
  return (
    <View style={[{ flexDirection: 'row', alignItems: 'center' }, style]}>
      <LevelBox level={levelOverwrite ?? level} />
      {!hideText && (
        <View style={bar}>
          {rarityIcon && <Picture name={getRarityIcon(getBeastInfo('advantage', curBeast?.img))} size={4.6 * u} />}
          <Label size={3.6} weight={900} lines={1} style={textStyle}>
            {nameOverwrite ?? getBeastInfo('name', curBeast?.img)}
          </Label>
        </View>
      )}
      {!hideText && points > 0 && level < TOP_LEVEL && badge({ right: 'auto', left: -3.4 * u, top: -3.2 * u })}
    </View>
  )
}

export function LevelBox({ level, style }: { level: string | number; style?: StyleProp<ViewStyle> }) {
  const { u } = useLayout()
  const box: ViewStyle = {
    width: 8 * u,
    height: 8.6 * u,
    borderRadius: 2 * u,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: look.frame,
    boxShadow: `inset 0 ${0.4 * u}px 0 #7ba0ec`,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 1,
  }
  return (
    <View style={[box, style]}>
      <Label size={2.2} weight={800}>
        {'LVL'}
      </Label>
      <Label size={4.3} weight={900} lines={1} style={{ lineHeight: 4.3 * u }}>
        {level}
      </Label>
    </View>
  )
}
