import { View } from 'react-native'
import { DropIn } from '../institution/DropIn'
import { look, useLayout } from '../kit'
import { Vector } from '../platform/vector'
import type { Cell } from './grid'

const shapes = [
  {
    d: 'M10 1.2C5 1.2 1.2 5 1.2 9.8C1.2 16 7 20 10 26.6C13 20 18.8 16 18.8 9.8C18.8 5 15 1.2 10 1.2z',
    fill: '#e5483f',
    stroke: look.ink,
    strokeWidth: 1.7,
  },
  { d: 'M10 5.6a4.2 4.2 0 1 0 0.01 0z', fill: look.white, stroke: look.ink, strokeWidth: 1.4 },
]

/** Where the hero is sent. Its point is at the tap. */
export function Pin({ at }: { at: Cell }) {
  const { u } = useLayout()
  const [width, height] = [5.4 * u, 7.4 * u]
  return (
    <View style={{ position: 'absolute', left: at.x - width / 2, top: at.y - height, pointerEvents: 'none' }}>
      <DropIn from={10 * u}>
        <Vector box={[0, 0, 20, 27.4]} shapes={shapes} width={width} height={height} />
      </DropIn>
    </View>
  )
}
