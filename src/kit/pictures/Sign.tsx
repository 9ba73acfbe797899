import type { ViewStyle } from 'react-native'
import { Vector } from '../../platform/vector'
import { look } from '../colors'
import { useLayout } from '../layout'
import { type SignName, signs } from './signs'

export type { SignName } from './signs'

type Props = {
  name: SignName
  /** In u. */
  size?: number
  color?: string
  /** Draws the ink outline that a white sign needs on a colour. */
  outline?: boolean
  style?: ViewStyle
}

/** A plain sign such as an arrow, a lock or a cross. */
export function Sign({ name, size = 5.4, color = look.white, outline = true, style }: Props) {
  const { u } = useLayout()
  const d = signs[name]
  const shapes = outline
    ? [
        { d, fill: look.ink, stroke: look.ink, strokeWidth: 3.2 },
        { d, fill: color },
      ]
    : [{ d, fill: color }]
  return <Vector box={[0, 0, 24, 24]} shapes={shapes} width={size * u} height={size * u} style={{ flexShrink: 0, ...style }} />
}
