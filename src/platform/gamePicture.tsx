import type { ImageContentFit, ImageStyle } from 'expo-image'
import type { StyleProp } from 'react-native'
import { useImage } from './captured'

export type GamePictureProps = {
  source: number
  fit: ImageContentFit
  /** What a screen reader says. */
  label?: string
  style: StyleProp<ImageStyle>
}

/** One of the game's own pictures, in a box. */
export function GamePicture({ source, fit, label, style }: GamePictureProps) {
  const Image = useImage()
  const spoken = label ? { accessibilityLabel: label, alt: label } : ({ 'aria-hidden': true } as const)
  return <Image source={source} contentFit={fit} style={style} {...spoken} />
}
