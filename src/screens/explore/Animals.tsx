import { memo, useMemo } from 'react'
import { useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { PlainPicture } from '../../platform/plainPicture'
import { endless, type Motion, type Pose, soft } from '../../platform/poses'
import { type AnimalCode, animals, isAnimal } from '../../rules/island/animals'
import { GRID_SIZE_HORIZONTAL } from '../../rules/island/layers'
import type { MapRecord } from '../../rules/island/mapRecords'
import { tilePicture } from './tilePictures'

type Way = { seconds: number; poses: readonly Pose[] }

/** Lengths in cells. Each ends where it began. */
const ways: Record<(typeof animals)[AnimalCode], Way> = {
  flutters: {
    seconds: 9,
    poses: [
      { at: 0, x: 0, y: 0, turn: 0 },
      { at: 0.15, x: 0.4, y: -0.5, turn: 12 },
      { at: 0.35, x: 0.9, y: -0.1, turn: 4 },
      { at: 0.5, x: 0.5, y: 0.3, turn: -10 },
      { at: 0.65, x: -0.3, y: -0.2, turn: -14 },
      { at: 0.8, x: 0, y: 0, turn: 0 },
      { at: 1, x: 0, y: 0, turn: 0 },
    ],
  },
  glows: {
    seconds: 4,
    poses: [
      { at: 0, y: 0, opacity: 1 },
      { at: 0.5, y: -0.15, opacity: 0.25 },
      { at: 1, y: 0, opacity: 1 },
    ],
  },
  swims: {
    seconds: 11,
    poses: [
      { at: 0, x: 0, y: 0, turn: 0 },
      { at: 0.2, x: 0.12, y: 0.04, turn: 2 },
      { at: 0.4, x: 0.3, y: 0, turn: -2 },
      { at: 0.6, x: 0.26, y: 0.05, turn: 2 },
      { at: 0.8, x: 0.1, y: 0.01, turn: -2 },
      { at: 1, x: 0, y: 0, turn: 0 },
    ],
  },
  grazes: {
    seconds: 5,
    poses: [
      { at: 0, scaleX: 1, scaleY: 1 },
      { at: 0.5, scaleX: 1, scaleY: 1 },
      { at: 0.6, scaleX: 1.05, scaleY: 0.92 },
      { at: 0.7, scaleX: 0.99, scaleY: 1.03 },
      { at: 0.8, scaleX: 1.05, scaleY: 0.93 },
      { at: 0.9, scaleX: 1, scaleY: 1 },
      { at: 1, scaleX: 1, scaleY: 1 },
    ],
  },
  pecks: {
    seconds: 4,
    poses: [
      { at: 0, turn: 0 },
      { at: 0.45, turn: 0 },
      { at: 0.52, turn: 16 },
      { at: 0.58, turn: 4 },
      { at: 0.64, turn: 16 },
      { at: 0.75, turn: 0 },
      { at: 1, turn: 0 },
    ],
  },
}

const flapping: Motion = {
  poses: soft([0, 0.15, 0.3, 0.45, 0.6, 1].map((at, i) => ({ at, scaleX: i % 2 && at < 1 ? 0.45 : 1 }))),
  duration: 1300,
  times: endless,
}

/** The animals of a layer. */
export const Animals = memo(({ codes, size }: { codes: MapRecord['assets']; size: number }) =>
  codes.map((code, i) => {
    const [x, y] = [i % GRID_SIZE_HORIZONTAL, Math.floor(i / GRID_SIZE_HORIZONTAL)]
    return isAnimal(code) && <Animal key={`${x},${y}`} code={code} x={x} y={y} size={size} />
  }),
)

function Animal({ code, x, y, size }: { code: AnimalCode; x: number; y: number; size: number }) {
  const still = useReducedMotion()
  const motion = useMemo(() => {
    const { seconds, poses } = ways[animals[code]]
    const scaled = poses.map(pose => ({ ...pose, ...('x' in pose && { x: pose.x! * size }), ...('y' in pose && { y: pose.y! * size }) }))
    // No two of them in step
    const luck = ((x * 7 + y * 11) % 10) / 10
    return { poses: soft(scaled), duration: (seconds + luck * 3) * 1000, delay: luck * 2000, times: endless }
  }, [code, x, y, size])
  const picture = tilePicture(code)
  const style = { position: 'absolute', left: x * size, top: y * size, width: size, height: size } as const
  return (
    <Moving motion={still ? undefined : motion} style={[style, { transformOrigin: 'bottom', pointerEvents: 'none' }]}>
      <Moving motion={still || animals[code] !== 'flutters' ? undefined : flapping}>
        {picture !== undefined && <PlainPicture source={picture} style={{ width: size, height: size }} />}
      </Moving>
    </Moving>
  )
}
