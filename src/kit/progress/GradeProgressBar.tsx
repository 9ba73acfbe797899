import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { getLevel, getLevelPercentage } from '../../rules/course/grades'
import type { GradeValue } from '../../rules/values'
import { Label, Picture, useLayout } from '..'
import { SMALLEST_TEXT } from '../texts/fit'
import { Fill, Trough } from './Bar'

type Props = {
  grade?: GradeValue | string | null
  /** In points. */
  height?: number
  borderRadius?: number
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  /** A picture in place of the gold fill. */
  background?: PictureName
}

/** The level word of a grade, over the progress within that level. */
export function GradeProgressBar({ grade, height, borderRadius, style, textStyle, background }: Props) {
  const { u, responsiveHeight } = useLayout()
  const word = getLevel(grade)
  const percent = getLevelPercentage(grade)
  const fontSize = StyleSheet.flatten(textStyle)?.fontSize
  // "Conversational" needs room that "Fluent" doesn't.
  const letters = Math.max(SMALLEST_TEXT, fontSize === undefined ? responsiveHeight(3.4) : fontSize * (word.length > 10 ? 0.8 : 1))
  const minWidth = (0.6 * word.length + 0.6) * letters
  const tall = height ?? responsiveHeight(5.5)
  return (
    <Trough height={tall / u} percent={percent} text={word} style={[{ minWidth }, borderRadius !== undefined && { borderRadius }, style]}>
      {background ? (
        <View style={[styles.fill, { width: `${percent}%` }]}>
          <Picture name={background} fit="fill" style={StyleSheet.absoluteFill} />
        </View>
      ) : (
        <Fill value={percent} kind="gold" full={percent >= 100} />
      )}
      <Label outline lines={1} align="center" style={[textStyle, { fontSize: letters }]}>
        {word}
      </Label>
    </Trough>
  )
}

const styles = StyleSheet.create({ fill: { position: 'absolute', left: 0, top: 0, bottom: 0, overflow: 'hidden' } })
