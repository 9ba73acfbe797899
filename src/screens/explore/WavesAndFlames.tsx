import { memo, useMemo } from 'react'
import type { ViewStyle } from 'react-native'
import { useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { endless, soft } from '../../platform/poses'
import { type Shape, Vector } from '../../platform/vector'
import { GRID_SIZE_HORIZONTAL } from '../../rules/island/layers'
import type { Cell, Layers } from './grid'

/** Open water and lava, with the colour of their waves. */
const waves: Readonly<Record<string, string>> = { 'w--S': '#b9e3fc', 'wRi-S': '#b9e3fc', tn2191S: '#a5eeee', mn048S: '#ffe08a' }
const MOST_WAVES = 20

/** Where a flame stands in the piece it burns on, and its height, in cells. */
const flames: Readonly<Record<string, readonly [x: number, y: number, height: number]>> = {
  g2011S: [0.38, 0.58, 0.58],
  g2013S: [0.63, 0.58, 0.58],
  sn137S: [0.5, 0.9, 0.7],
  tn2241S: [0.5, 0.75, 0.65],
  in201S: [1, 0.81, 0.9],
}

type Spot = Cell & { code: string }

/** Waves need two free cells side by side, and a few of them do for a lake. */
function livelySpots({ tiles, assets, assetsAbove }: Layers): { waves: Spot[]; flames: Spot[] } {
  const spots = (codes: Layers['tiles'], kinds: object): Spot[] =>
    codes.flatMap((code, i) =>
      code && code in kinds ? [{ x: i % GRID_SIZE_HORIZONTAL, y: Math.floor(i / GRID_SIZE_HORIZONTAL), code }] : [],
    )
  const isOpen = (i: number) => `${tiles[i]}` in waves && !assets[i] && !assetsAbove[i]
  const open = spots(tiles, waves).filter(({ x, y }) => {
    const i = y * GRID_SIZE_HORIZONTAL + x
    return x < GRID_SIZE_HORIZONTAL - 1 && isOpen(i) && isOpen(i + 1)
  })
  const share = Math.min(0.2, MOST_WAVES / open.length)
  return { waves: open.filter(spot => scatter(spot) < share), flames: spots(assets, flames) }
}

/** The same number below 1 for a cell each time, and another for the next cell. */
const scatter = ({ x, y }: Cell) => ((x * 73 + y * 151 + x * y * 17) % 97) / 97

/** The water glitters and the fires flicker. */
export const WavesAndFlames = memo(({ size, ...layers }: Layers & { size: number }) => {
  const still = useReducedMotion()
  const { tiles, assets, assetsAbove } = layers
  const spots = useMemo(() => livelySpots({ tiles, assets, assetsAbove }), [tiles, assets, assetsAbove])
  if (still) return null
  return (
    <>
      {spots.waves.map(spot => (
        <Wave key={`${spot.x},${spot.y}`} {...spot} size={size} />
      ))}
      {spots.flames.map(spot => (
        <Flame key={`${spot.x},${spot.y}`} {...spot} size={size} />
      ))}
    </>
  )
})

type Props = Spot & { size: number }
const at = (left: number, top: number): ViewStyle => ({ position: 'absolute', left, top, pointerEvents: 'none' })

function Wave({ x, y, code, size }: Props) {
  const motion = useMemo(() => {
    const poses = [
      { at: 0, x: 0, opacity: 0 },
      { at: 0.4, x: 0.2 * size, opacity: 1 },
      { at: 0.8, x: 0.4 * size, opacity: 0 },
      { at: 1, x: 0.4 * size, opacity: 0 },
    ]
    const luck = scatter({ x: y, y: x })
    return { poses, delay: luck * 4000, duration: 4000 + luck * 2500, times: endless }
  }, [x, y, size])
  const shapes = useMemo((): Shape[] => [{ d: 'M3 8q8 -6 16 0t16 0', stroke: waves[code], strokeWidth: 4 }], [code])
  return (
    <Moving motion={motion} style={at((x + 0.45) * size, (y + 0.4) * size)}>
      <Vector box={[0, 0, 38, 16]} shapes={shapes} width={0.6 * size} height={0.25 * size} />
    </Moving>
  )
}

const flicker = soft([
  { at: 0, scaleY: 1, skew: 0 },
  { at: 0.2, scaleY: 1.2, skew: 5 },
  { at: 0.45, scaleY: 0.95, skew: -3 },
  { at: 0.7, scaleY: 1.15, skew: -6 },
  { at: 1, scaleY: 1, skew: 0 },
])
const tongues: Shape[] = [
  { d: 'M13 0C18 9 26 15 26 24C26 33 20 37 13 37C6 37 0 33 0 24C0 15 8 9 13 0z', fill: '#f2872e' },
  { d: 'M13 14C16 19 19 22 19 27C19 33 16 36 13 36C10 36 7 33 7 27C7 22 10 19 13 14z', fill: '#ffd95a' },
]

function Flame({ x, y, code, size }: Props) {
  const [left = 0, bottom = 0, share = 0] = flames[code] ?? []
  const height = share * size
  const width = (height * 26) / 37
  const motion = useMemo(() => ({ poses: flicker, duration: 900 + scatter({ x, y }) * 500, times: endless }), [x, y])
  return (
    <Moving motion={motion} skews style={[at((x + left) * size - width / 2, (y + bottom) * size - height), { transformOrigin: 'bottom' }]}>
      <Vector box={[0, 0, 26, 37]} shapes={tongues} width={width} height={height} />
    </Moving>
  )
}
