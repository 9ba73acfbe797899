import { memo } from 'react'
import { View } from 'react-native'
import { Text, textScale } from '../../platform/text'
import { look, percentColors } from '../colors'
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
  /** It opens something: with an outline and a lip, like all that can be pressed. */
  isButton?: boolean
}

/** A share of right answers, or of a boss: green from 90 %, yellow from 60, red below. Light enough for lists of thousands. */
export const PercentBadge = memo(({ percent, none = '-', size = 3.4, isButton }: Props) => {
  const { u } = useLayout()
  const texts = useTexts()
  const { back, text } = percentColors(percent === undefined ? undefined : Number(percent))
  const isNone = percent === undefined
  const fontSize = Math.max(SMALLEST_TEXT, size * u) * textScale()
  const box = {
    minWidth: 3.3 * fontSize,
    paddingHorizontal: 0.3 * fontSize,
    paddingVertical: 0.16 * fontSize,
    borderRadius: 0.38 * fontSize,
    borderWidth: isButton ? 0.11 * fontSize : 0,
    borderColor: isNone ? '#bdb6d3' : look.ink,
    backgroundColor: isNone ? '#ebe7f5' : back,
    boxShadow:
      isNone || !isButton
        ? undefined
        : `inset 0 ${0.1 * fontSize}px 0 rgba(255,255,255,.45), inset 0 ${-0.13 * fontSize}px 0 rgba(60,20,70,.22)`,
    alignItems: 'center',
  } as const
  return (
    <View style={box}>
      <Text
        numberOfLines={1}
        style={{ fontFamily: family(900), fontSize, lineHeight: 1.2 * fontSize, color: isNone ? look.nothing : text }}
      >
        {percent === undefined ? texts(none) : `${percent}%`}
      </Text>
    </View>
  )
})
