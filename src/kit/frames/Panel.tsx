import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { look } from '../colors'
import { useLayout } from '../layout'

const kinds = {
  /** Bars, and what was won. */
  navy: { back: look.navy, corner: 2.6 },
  /** Counters and switches, with round ends. */
  pill: { back: look.pill, corner: 9 },
  /** Groups over a picture. */
  night: { back: look.night, corner: 2.6 },
  /** Rows and boxes inside the gold frame. */
  deepBlue: { back: look.deepBlue, corner: 2.6 },
  /** Whatever is to be read and learnt. */
  paper: { back: look.paper, corner: 2.6 },
}

type Kind = keyof typeof kinds
type Props = { children?: ReactNode; kind?: Kind; style?: StyleProp<ViewStyle> }

export function Panel({ children, kind, style }: Props) {
  const { u } = useLayout()
  return <View style={[panelFace(u, kind), style]}>{children}</View>
}

/** The look of a panel for what is something else as well. */
export function panelFace(u: number, kind: Kind = 'deepBlue'): ViewStyle {
  const { back, corner } = kinds[kind]
  const box: ViewStyle = { backgroundColor: back, borderRadius: corner * u }
  if (kind === 'navy') Object.assign(box, { borderWidth: 0.5 * u, borderColor: look.ink })
  if (kind === 'deepBlue') {
    Object.assign(box, { borderWidth: 0.5 * u, borderColor: look.ink })
    box.boxShadow = `inset 0 ${0.45 * u}px 0 #4450a6, inset 0 ${-0.7 * u}px 0 #1d2565`
  }
  if (kind === 'pill') {
    Object.assign(box, { borderWidth: 0.45 * u, borderColor: look.ink, flexDirection: 'row', alignItems: 'center' })
    box.boxShadow = `inset 0 ${0.35 * u}px 0 rgba(255,255,255,.16)`
  }
  if (kind === 'paper') {
    Object.assign(box, { borderWidth: 0.55 * u, borderColor: look.ink, boxShadow: `inset 0 ${-0.9 * u}px 0 #d5d0e2` })
  }
  return box
}
