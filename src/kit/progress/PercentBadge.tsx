import { memo } from 'react'
import { View } from 'react-native'
import { Text, textScale } from '../../platform/text'
import { percentColors } from '../colors'
import { useLayout } from '../layout'
import { SMALLEST_TEXT } from '../texts/fit'
import { family } from '../texts/fonts'
import { useTexts } from '../texts/useTexts'

type Props = {
  /** As a text it keeps its decimals. */
  percent?: number | string
  /** Stands there while there is no percentage. */
  none?: string
  /** Of the digits, in u. */
  size?: number
}

/** A share of right answers, or of a boss: green from 90 %, yellow from 60, red below. Light enough for lists of thousands. */
export const PercentBadge = memo(({ percent, none = '-', size = 3.4 }: Props) => {
  const { u } = useLayout()
  const texts = useTexts()
  const { back, text } = percentColors(percent === undefined ? undefined : Number(percent))
  const fontSize = Math.max(SMALLEST_TEXT, size * u) * textScale()
  const box = {
    minWidth: 3.3 * fontSize,
    paddingHorizontal: 0.3 * fontSize,
    paddingVertical: 0.16 * fontSize,
    borderRadius: 0.38 * fontSize,
    backgroundColor: back,
    alignItems: 'center',
  } as const
  return (
    <View style={box}>
      <Text numberOfLines={1} style={{ fontFamily: family(900), fontSize, lineHeight: 1.2 * fontSize, color: text }}>
        {percent === undefined ? texts(none) : `${percent}%`}
      </Text>
    </View>
  )
})
