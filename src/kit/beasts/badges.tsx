import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { getWinsBonus } from '../../rules/beasts/beastBonuses'
import { Label, Picture, useLayout } from '..'

type Size = { size?: number; style?: StyleProp<ViewStyle> }

/** The wins bonus of a beast on a shield, once it has one. */
export function WinsBadge({ wins, size, fontSize, style }: Size & { wins?: number; fontSize?: number }) {
  const { responsiveHeight } = useLayout()
  const bonus = getWinsBonus(wins)
  if (bonus === 0) return null
  const letters = bonus > 9 ? (fontSize ? fontSize * 0.7 : responsiveHeight(1.8)) : (fontSize ?? responsiveHeight(2.4))
  const box = size ? { width: size, height: size * 1.1 } : { width: responsiveHeight(3.5), height: responsiveHeight(3.8) }
  return <Figure picture="icons/shield" text={bonus} fontSize={letters} style={[box, style]} />
}

/** The rarity of a spirit, or "S" for a spirit in general. */
export function SpiritBadge({ rarity, size, style }: Size & { rarity?: number | null }) {
  const { responsiveHeight } = useLayout()
  const letters = size ? size / 4.4 : responsiveHeight(1.1)
  const box = size ? { width: size, height: size * 1.1 } : { width: responsiveHeight(4.5), height: responsiveHeight(5.8) }
  return <Figure picture="icons/spirit" text={rarity || 'S'} fontSize={Math.max(letters, 9)} style={[box, style]} />
}

type FigureProps = { picture: PictureName; text: string | number; fontSize: number; style: StyleProp<ViewStyle> }

const Figure = ({ picture, text, fontSize, style }: FigureProps) => (
  <View style={[styles.figure, style]}>
    <Picture name={picture} fit="fill" style={StyleSheet.absoluteFill} />
    <Label outline style={{ fontSize }}>
      {text}
    </Label>
  </View>
)

const styles = StyleSheet.create({ figure: { alignItems: 'center', justifyContent: 'center' } })
