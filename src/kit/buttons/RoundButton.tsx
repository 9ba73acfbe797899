import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { useLayout } from '../layout'
import { Picture } from '../pictures/Picture'
import { Sign, type SignName } from '../pictures/Sign'
import { type ButtonKind, roundFace } from './buttonLook'
import { SpringWrapper } from './SpringWrapper'

type Props = {
  picture?: PictureName
  /** In place of a picture. */
  sign?: SignName
  /** What a screen reader says. */
  label: string
  onPress: () => void
  kind?: ButtonKind
  /** Its width in u. */
  size?: number
  badge?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** A small tool with a picture in place of a text. */
export function RoundButton({ picture, sign, label, onPress, kind = 'pale', size = 9, badge, style }: Props) {
  const { u } = useLayout()
  return (
    <SpringWrapper onPress={onPress} label={label} myStyle={[roundFace(kind, size, u), style]}>
      {picture && <Picture name={picture} size={size * 0.62 * u} />}
      {sign && <Sign name={sign} size={size * 0.56} />}
      {badge}
    </SpringWrapper>
  )
}
