import { memo, useMemo } from 'react'
import { useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { endless } from '../../platform/poses'
import { Vector } from '../../platform/vector'
import { GRID_SIZE_HORIZONTAL } from '../../rules/island/layers'

const shapes = [
  {
    d: 'M14 44C2 42 -2 28 10 24C10 10 28 4 38 12C46 0 68 0 74 12C88 6 102 16 98 28C108 34 104 46 92 46C70 52 36 52 14 44z',
    fill: '#1b2a5a',
    opacity: 0.08,
  },
]
/** Size, row and time of each, in cells and seconds. */
const clouds = [
  { size: 13, row: 0.05, seconds: 90, lead: 0.35 },
  { size: 17, row: 0.4, seconds: 120, lead: 0.7 },
  { size: 12, row: 0.72, seconds: 100, lead: 0.1 },
]

/** Their shadows pass over the land. */
export const Clouds = memo(({ size, rows }: { size: number; rows: number }) =>
  clouds.map(cloud => <Cloud key={cloud.row} {...cloud} cell={size} top={cloud.row * rows * size} />),
)

type Props = (typeof clouds)[number] & { cell: number; top: number }

function Cloud({ size, seconds, lead, cell, top }: Props) {
  const still = useReducedMotion()
  const width = size * cell
  const motion = useMemo(() => {
    const way = GRID_SIZE_HORIZONTAL * cell + width
    // It is on its way already when the map opens.
    const at = (share: number) => -width + way * ((share + lead) % 1)
    const poses = [
      { at: 0, x: at(0) },
      { at: 1 - lead, x: -width + way },
      { at: 1 - lead, x: -width },
      { at: 1, x: at(0) },
    ]
    return { poses, duration: seconds * 1000, times: endless }
  }, [cell, width, lead, seconds])
  return (
    <Moving motion={still ? undefined : motion} style={{ position: 'absolute', top, left: 0, pointerEvents: 'none' }}>
      <Vector box={[0, 0, 104, 52]} shapes={shapes} width={width} height={width / 2} />
    </Moving>
  )
}
