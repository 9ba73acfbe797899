import { useMemo } from 'react'
import { View, type ViewStyle } from 'react-native'
import { look, Picture, Pulse, useLayout, useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { endless, soft } from '../../platform/poses'
import { Vector } from '../../platform/vector'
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
  const still = useReducedMotion()
  const [width, height] = [5.4 * u, 7.4 * u]
  const fall = useMemo(() => {
    const heights = [10, 0, 2.4, 0]
    return { poses: soft(heights.map((from, place) => ({ at: place / 3, y: -from * u }))), duration: 480 }
  }, [u])
  return (
    <View style={{ position: 'absolute', left: at.x - width / 2, top: at.y - height, pointerEvents: 'none' }}>
      <Moving motion={still ? undefined : fall}>
        <Vector box={[0, 0, 20, 27.4]} shapes={shapes} width={width} height={height} />
      </Moving>
    </View>
  )
}

/** Shows where a newcomer can tap: a hand comes down on a ring, again and again. */
export function TapHere({ at }: { at: Cell }) {
  const { u } = useLayout()
  const still = useReducedMotion()
  const tap = useMemo(() => {
    const heights = [4, 0, 4, 4]
    return { poses: soft(heights.map((low, place) => ({ at: place / 3, y: low * u }))), duration: 1400, times: endless }
  }, [u])
  const ring: ViewStyle = {
    position: 'absolute',
    left: -5 * u,
    top: -3 * u,
    width: 10 * u,
    height: 6 * u,
    borderRadius: '50%',
    borderWidth: 0.9 * u,
    borderColor: look.white,
    backgroundColor: 'rgba(255,255,255,.35)',
  }
  return (
    <View style={{ position: 'absolute', left: at.x, top: at.y, pointerEvents: 'none' }}>
      <Pulse growsTo={1.25} style={ring}>
        {null}
      </Pulse>
      <Moving motion={still ? undefined : tap} style={{ position: 'absolute', left: -5.4 * u, top: -0.6 * u }}>
        <Picture name="ui/finger" size={13 * u} />
      </Moving>
    </View>
  )
}
