import { Asset } from 'expo-asset'
import type { CSSProperties } from 'react'
import type { PlainPictureProps } from './plainPicture'

export const PlainPicture = ({ source, style }: PlainPictureProps) => (
  <img src={Asset.fromModule(source).uri} alt="" draggable={false} style={{ display: 'block', ...(style as CSSProperties) }} />
)
