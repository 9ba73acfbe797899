import type { Motion, Pose } from '../../platform/poses'
import type { Direction } from '../../rules/island/mapRecords'
import type { Cell } from './grid'
import type { WalkLeg } from './paths'

const CELL_TIME = 400
/** Turning towards somebody on the next cell takes a moment too. */
const TURN_TIME = 100

/** The map on the screen: all lengths in points. */
export type View = { cell: number; rows: number; height: number }

const edgesOf = ({ cell, rows, height }: View) => ({ first: height / 2 / cell, last: rows - height / 2 / cell })

/** How far the map is pushed up. The hero's row is in the middle, but the map's own edges never leave those of the screen. */
export const cameraAt = (row: number, { cell, rows, height }: View): number =>
  Math.max(0, Math.min(row * cell - height / 2, rows * cell - height))

type Walk = {
  hero: Motion
  camera: Motion
  /** The way the hero turns, and when. */
  turns: { after: number; direction: Direction }[]
  duration: number
  end: Cell
}

/** Moves the hero along the path and the camera with him. It sets out from `offset`, wherever it is just now. */
export function planWalk(start: Cell, path: readonly WalkLeg[], view: View, offset = cameraAt(start.y, view)): Walk {
  const edges = edgesOf(view)
  const stations: (Cell & { time: number })[] = [{ ...start, time: 0 }]
  const turns: Walk['turns'] = []
  let at = { ...start }
  let time = 0
  for (const { direction, distance } of path) {
    const isAlong = direction === 'left' || direction === 'right'
    const next = isAlong ? { x: at.x + distance, y: at.y } : { x: at.x, y: at.y + distance }
    turns.push({ after: time, direction })
    // The camera starts and stops where the hero crosses these rows.
    const crossed = [edges.first, edges.last].filter(row => (row - at.y) * (row - next.y) < 0)
    for (const row of crossed.sort((one, other) => Math.abs(one - at.y) - Math.abs(other - at.y)))
      stations.push({ x: at.x, y: row, time: time + Math.abs(row - at.y) * CELL_TIME })
    time += Math.abs(distance) * CELL_TIME || TURN_TIME
    stations.push({ ...next, time })
    at = next
  }
  const poses = (pose: (station: Cell) => Omit<Pose, 'at'>) => stations.map(station => ({ at: station.time / time, ...pose(station) }))
  const camera = poses(({ y }) => ({ y: -cameraAt(y, view) }))
  camera[0] = { at: 0, y: -offset }
  return {
    hero: { poses: poses(({ x, y }) => ({ x: x * view.cell, y: y * view.cell })), duration: time, stays: true },
    camera: { poses: camera, duration: time, stays: true },
    turns,
    duration: time,
    end: at,
  }
}

/** Moves the camera alone, from one height to another. */
export const pan = (from: number, to: number, duration: number): Motion => ({
  poses: [
    { at: 0, y: -from },
    { at: 1, y: -to },
  ],
  duration,
  stays: true,
})

/** Where the camera is after so many milliseconds. */
export function offsetAt({ poses, duration }: Motion, passed: number): number {
  const time = Math.min(1, passed / duration)
  const next = poses.findIndex(({ at }) => at >= time)
  const [from, to] = [poses[Math.max(0, next - 1)], poses[next]]
  if (!from || !to) return 0
  const share = to.at > from.at ? (time - from.at) / (to.at - from.at) : 1
  return -((from.y ?? 0) + ((to.y ?? 0) - (from.y ?? 0)) * share)
}

const ZOOM_TIME = 1000
const FADE_TIME = 300
const ZOOM = 2.5

/** Flies towards the hero and into the dark: a door, or a battle. */
export function zoomTo(
  hero: Cell,
  offset: number,
  { cell, rows, height }: View,
  width: number,
): { camera: Motion; zoom: Motion; duration: number } {
  const duration = ZOOM_TIME + FADE_TIME
  const near = ZOOM_TIME / duration
  const above = Math.max(0, (height - rows * cell) / 2)
  const target = { x: width / 2 - (hero.x + 0.5) * cell, y: height / 2 - above - hero.y * cell }
  return {
    duration,
    camera: {
      poses: [
        { at: 0, x: 0, y: -offset },
        { at: near, ...target },
        { at: 1, ...target },
      ],
      duration,
      stays: true,
    },
    zoom: {
      poses: [
        { at: 0, scaleX: 1, scaleY: 1, opacity: 1 },
        { at: near, scaleX: ZOOM, scaleY: ZOOM, opacity: 1 },
        { at: 1, scaleX: ZOOM, scaleY: ZOOM, opacity: 0 },
      ],
      duration,
      stays: true,
    },
  }
}
