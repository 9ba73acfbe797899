import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { PictureName } from '../assets/pictures'
import { type ButtonKind, buttonFace, buttonKinds } from './buttonLook'
import { useLayout } from './layout'
import { Picture } from './Picture'
import { SpringWrapper } from './SpringWrapper'

type Props = {
  picture: PictureName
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
export function RoundButton({ picture, label, onPress, kind = 'pale', size = 9, badge, style }: Props) {
  const { u } = useLayout()
  const disc: ViewStyle = {
    ...buttonFace(buttonKinds[kind], u),
    width: size * u,
    height: size * u,
    borderRadius: size * u,
    paddingBottom: 0.4 * u,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <SpringWrapper onPress={onPress} label={label} myStyle={[disc, style]}>
      <Picture name={picture} size={size * 0.62 * u} />
      {badge}
    </SpringWrapper>
  )
}
