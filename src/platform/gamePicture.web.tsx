import { Asset } from 'expo-asset'
import type { CSSProperties } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { GamePictureProps } from './gamePicture'

const filling: CSSProperties = { position: 'absolute', left: 0, top: 0, width: '100%', height: '100%' }

/** The image library would have the browser measure its box at each drawing, and draw it three times. */
export const GamePicture = ({ source, fit, label, style }: GamePictureProps) => {
  // Browsers cut at whole points: a round picture that fits its box would lose its edge.
  const overflow = fit === 'contain' ? 'visible' : 'hidden'
  return (
    <View style={[{ overflow }, style as ViewStyle]} aria-hidden={!label}>
      <img src={Asset.fromModule(source).uri} alt={label ?? ''} loading="lazy" style={{ ...filling, overflow, objectFit: fit }} />
    </View>
  )
}
