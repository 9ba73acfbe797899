/*
 * Draws open sky, banks of cloud and tree crowns, whose borders bulge in round bumps. `puffed`
 * makes the outline for both clouds and leaves; each then layers shifted copies of it for shadow,
 * dark lower edge and bright top. Sky has no borders, since clouds and crowns paint the air around
 * themselves.
 */
import { ellipse, intersect, moved, type Shape, unite } from '../../drawing'
import { cover, dash, dot, numbers, streak } from '../paint'
import { above, borders, cell, countOf, inside, type Kind, pathOf } from './borders'
import { lay } from './pieces'

// The Sky Trees: their crowns seen from above, clouds below them.

const sky = { base: '#8accf3', light: '#a3d9f8', deep: '#78bfec', cloud: '#f4fbff', shade: '#cfe6f7' }
const leaf = { under: '#23694a', deep: '#2f8450', mid: '#45a055', light: '#6cc05f' }
const air = cover(sky.base)

const cellCorners = numbers('0 0 8, 64 0 4, 64 64 2, 0 64 1')

/** The cell's own ground with round bumps where its border leaves the cell, so that neighbours share them. */
function puffed(corners: number, radius: number): Shape {
  if (!corners) return cell(0)
  // Goes clockwise round the cell and keeps the edges whose two ends lie on different sides of the
  // border. The bump sits 36 units from the outer corner whichever end comes first: with corners
  // 12 the right edge gives 36 from the top, the left one 64 - 28 = 36 from the bottom corner.
  // Neighbours therefore place the same bump.
  const onEdges = cellCorners.flatMap(([x, y, bit], i) => {
    const [nextX, nextY, next] = cellCorners[(i + 1) % 4] ?? [0, 0, 0]
    if (!(corners & bit) === !(corners & next)) return []
    const share = corners & bit ? 36 / 64 : 28 / 64
    return [[x + (nextX - x) * share, y + (nextY - y) * share] as const]
  })
  // Each of the twelve borders crosses exactly two edges. Masks 5 and 10, with opposite corners
  // outside, would cross four and lose their middle bump.
  const [[x1, y1], [x2, y2]] = [onEdges[0] ?? [0, 0], onEdges[1] ?? [0, 0]]
  const isInner = countOf(corners) === 1
  // With a single corner outside, the middle bump moves 4 units away from it: for corners 8 from
  // 18 to 22.
  const middle = ellipse((x1 + x2) / 2 + (isInner ? Math.sign(x1 + x2 - 64) * -4 : 0), (y1 + y2) / 2, radius * (isInner ? 1.05 : 1.1))
  return unite(cell(corners), ...onEdges.map(([x, y]) => ellipse(x, y, radius)), middle)
}

/** Moves a shadow to where the next cell doesn't cut it off. */
const aside = (corners: number) => (corners === 1 ? 9 : corners === 2 ? -9 : 0)

const cloudBank = (corners: number) => {
  const shape = puffed(corners, 19)
  return air + pathOf(shape, sky.deep, aside(corners), 9) + pathOf(shape, sky.shade) + pathOf(above(shape, -2, -9), sky.cloud)
}

const canopyEdge = (corners: number) => {
  const shape = puffed(corners, 20)
  const inner = above(shape, -3, -9)
  // Despite the name this is painted in the middle green. The light green beneath stays visible
  // only where this shape is cut back, mostly along upper edges.
  const lit = intersect(inner, moved(shape, corners === 4 ? 0 : 5, 8))
  return air + pathOf(shape, leaf.under, aside(corners), 12) + pathOf(shape, leaf.deep) + pathOf(inner, leaf.light) + pathOf(lit, leaf.mid)
}

const twig = (x: number, y: number) => streak(`M${x - 6} ${y - 3}L${x} ${y + 3}L${x + 6} ${y - 3}`, leaf.deep)
const clump = (x: number, y: number, radius: number) =>
  dot(x + 2, y + 4, radius, radius * 0.86, leaf.deep) +
  dot(x, y, radius * 0.96, radius * 0.8, leaf.mid) +
  dot(x - radius * 0.2, y - radius * 0.25, radius * 0.56, radius * 0.42, leaf.light)
const blossom = (x: number, y: number) => dot(x, y, 4.4, 4.4, '#fff0f6') + dot(x, y, 1.8, 1.8, '#ffd34d')

const leaves = cover(leaf.mid)
const plainLeaves = leaves + twig(18, 22) + twig(46, 48)

export const openSky: Kind = {
  full: inside('mn007S mn008S', [
    [air, 1],
    [air + dash(8, 26, 34, sky.light, 6) + dash(26, 36, 26, sky.light, 5), 0.05],
  ]),
}

export const cloudSea: Kind = {
  full: inside('mn009S', [[() => cloudBank(0), 1]]),
  edge: borders('mn010S mn016S mn017S mn018S mn019S mn020S mn021S mn022S mn023S mn024S mn025S mn026S', cloudBank),
}

/**
 * By their shares the three rarer pictures take 43 in 100 cells and the plain leaves the other 57.
 */
export const treeTops: Kind = {
  full: inside('mn032S mn033S mn034S mn035S', [
    [plainLeaves, 1],
    [leaves + clump(32, 32, 25) + twig(12, 54), 0.22],
    [leaves + clump(22, 24, 16) + clump(44, 42, 17), 0.16],
    [leaves + twig(16, 18) + twig(48, 54) + blossom(28, 34) + blossom(40, 26) + blossom(36, 42), 0.05],
  ]),
  edge: borders('mn036S mn037S mn038S mn039S mn040S mn041S mn042S mn043S mn044S mn090S mn091S mn092S', canopyEdge),
}

/** Leaves below boards: a code on which no wild beast appears. */
lay('sn036', plainLeaves)
