import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { look } from '../colors'
import { useLayout } from '../layout'
import { Label } from '../texts/Label'

const kinds = {
  red: { back: look.red, text: look.white },
  gold: { back: look.yellow, text: look.ink },
  purple: { back: '#6a3fe4', text: look.white },
}

type Props = {
  /** A number or "!". */
  children?: ReactNode
  /** Red: look here. Gold: something left to do. Purple: points to spend. */
  kind?: keyof typeof kinds
  /** Its height in u. */
  size?: number
  style?: StyleProp<ViewStyle>
}

/** Sits on the top right corner of its parent, half outside. */
export function Badge({ children = '!', kind = 'red', size = 5, style }: Props) {
  const { u } = useLayout()
  const { back, text } = kinds[kind]
  const box: ViewStyle = {
    position: 'absolute',
    right: -size * 0.32 * u,
    top: -size * 0.36 * u,
    minWidth: size * u,
    height: size * u,
    paddingHorizontal: size * 0.18 * u,
    borderRadius: size * u,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: back,
    boxShadow: `inset 0 ${0.35 * u}px 0 rgba(255,255,255,.35)`,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 5,
    pointerEvents: 'none',
  }
  return (
    <View style={[box, style]}>
      <Label size={size * 0.6} weight={900} color={text}>
        {children}
      </Label>
    </View>
  )
}
