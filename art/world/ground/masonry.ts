import { bar, numbers } from '../paint'
import { countOf, turnedTo } from './borders'

/** The white stone of the city. */
export const marble = { slab: '#ebe7f2', light: '#f8f6fc', joint: '#d3ccdf', rim: '#fdfcff', wall: '#c3bbd8', deep: '#a096c2' } as const

/** Like `region`, but cut by a mason: straight edges, round corners. */
export function cutRegion(corners: number): string {
  const one = 'M-40 -40 L23 -40 L23 7 C23 16 16 23 7 23 L-40 23Z'
  const two = 'M-40 -40 L104 -40 L104 23 L-40 23Z'
  const three = 'M-40 -40 L104 -40 L104 23 L39 23 C30 23 23 30 23 39 L23 104 L-40 104Z'
  const count = countOf(corners)
  return turnedTo(corners, count === 1 ? [8, one] : count === 2 ? [12, two] : [13, three])
}

/** Joints between the blocks of a rim, by the corners outside. */
const rimJoints: Record<number, string> = {
  12: '0 0 2 23, 32 0 2 23',
  3: '0 41 2 24, 32 41 2 24',
  9: '0 0 23 2, 0 32 23 2',
  6: '41 0 24 2, 41 32 24 2',
}
export const joints = (corners: number): string => {
  const places = rimJoints[corners]
  return places
    ? numbers(places)
        .map(([x, y, width, height]) => bar(x, y, width, height, marble.joint))
        .join('')
    : ''
}

type Stone = { slab: string; light: string; joint: string }

/** Flagstones as left, top, width, height and whether they are lighter. */
export const flagstones = ({ slab, light, joint }: Stone, places: string): string => {
  const all = numbers(places)
  return (
    bar(-1, -1, 66, 66, slab) +
    all.map(([x, y, width, height, isLight]) => (isLight ? bar(x, y, width, height, light, 3) : '')).join('') +
    all.map(([x, y, width, height]) => bar(x, y, width, 2, joint) + bar(x, y, 2, height, joint)).join('')
  )
}
export const usualStones = '-1 -1 34 33 1, 32 -1 33 33, -16 32 32 33, 16 32 32 33, 48 32 32 33 1'
export const wideStones = '-1 -1 66 33 1, -1 32 33 33, 32 32 33 33'
