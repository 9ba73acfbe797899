import type { ImageContentFit } from 'expo-image'
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { type PictureName, pictures } from '../../assets/pictures'
import { GamePicture, type GamePictureProps } from '../../platform/gamePicture'
import { useWindowPlace } from '../../platform/safeArea'
import { lookUp } from '../../rules/lookUp'
import { look } from '../colors'
import { useNames } from '../texts/useTexts'
import { rewardNames } from './rewardNames'

type PictureProps = {
  name: PictureName
  /** Width and height in points. Leave it out where `style` sizes the picture. */
  size?: DimensionValue
  /** "contain" shows the whole picture, "cover" fills and cuts, "fill" stretches. */
  fit?: ImageContentFit
  /** Mirrors it left to right. */
  flip?: boolean
  /** What a screen reader says. Without it the picture is decoration. */
  label?: string
  /** It says what the number beside it counts, as the picture of a reward. */
  isCounted?: boolean
  style?: StyleProp<ViewStyle>
}

/** A picture of the game by its name. */
export function Picture({ name, size, fit = 'contain', flip, isCounted, label, style }: PictureProps) {
  const source = lookUp<() => number>(pictures, name)?.()
  const box = [size !== undefined && { width: size, height: size }, flip && styles.flipped, style]
  if (source === undefined) return <View style={box} />
  const said = label ?? (isCounted ? rewardNames[name] : undefined)
  const Drawn = said ? NamedPicture : GamePicture
  return <Drawn source={source} fit={fit} label={said} style={[styles.picture, box] as GamePictureProps['style']} />
}

const NamedPicture = ({ label = '', ...picture }: GamePictureProps) => <GamePicture {...picture} label={useNames()(label)} />

type SceneryProps = {
  name: PictureName
  /** Behind lists. A share of 1 dims it less. */
  dim?: boolean | number
  style?: StyleProp<ViewStyle>
}

/** A screen's background: it fills the whole window, also where no control may stand, and is cut, never stretched. */
export function Scenery({ name, dim, style }: SceneryProps) {
  return (
    <View style={[useWindowPlace(), styles.still, style]}>
      <Picture name={name} fit="cover" style={StyleSheet.absoluteFill} />
      {!!dim && <View style={[StyleSheet.absoluteFill, { backgroundColor: look.dim, opacity: Number(dim) }]} />}
    </View>
  )
}

const styles = StyleSheet.create({
  picture: { pointerEvents: 'none' },
  still: { pointerEvents: 'none', overflow: 'hidden' },
  flipped: { transform: [{ scaleX: -1 }] },
})
