/*
 * Builds the short effects of a strike as layers with tracks for position, scale, rotation and
 * opacity. Tracks span the whole animation, and opacity confines each effect to its own few
 * frames, so the parts can wait in place unseen. Claws and bite add a burst and scraps to their
 * own shapes, while breath and magic fly from one point to another and end in a burst there. The
 * share of a point has to be passed on with x and y wherever a new position is derived from it.
 */
import { curve, ellipse, Figure, ivory, type Layer, limb, type Moving, mix, polygon, star, type Track } from '../../drawing'
import { FRAMES, type Scene, track } from './scene'

/** What is seen where a blow lands. Each effect lasts a few frames around the blow. */

/** The third number is 100 for what lies at the opponent's, however far away that is. */
type Point = readonly [x: number, y: number, share: number]

/**
 * Each effect gets a layer in a figure of its own. The pivot is the origin, so shapes drawn around
 * 0, 0 grow and spin about their centre and land exactly on their position.
 */
const effect = (name: string): Layer => new Figure().layer(name, { pivot: [0, 0] })

/**
 * Switches on and off without fading. Keys must rise in time, so from has to be above 0 and to
 * below FRAMES; the longest use here ends 13 frames after the blow.
 */
const seen = (from: number, to: number): Track => track([0, 0, 'jump'], [from, 100, 'jump'], [to, 0, 'jump'], [FRAMES, 0])

/**
 * Grows from 20 to full within four frames, then drifts on to 1.12 times that, 128.8 for 115. The
 * return to full happens after burst has already hidden its star at blow + 8.
 */
const swell = (blow: number, full = 115): Track =>
  track(
    [0, [20, 20], 'jump'],
    [blow - 1, [20, 20]],
    [blow + 3, [full, full]],
    [blow + 8, [full * 1.12, full * 1.12]],
    [FRAMES, [full, full]],
  )

/** A star of impact. */
export function burst(position: Point, blow: number, colour = '#ffcf3f'): Moving[] {
  const layer = effect('burst')
  const rays = { points: 9, inner: 0.48, tips: 'sharp' } as const
  layer.inked(star(0, 0, 88, rays), colour, 5).fill(star(0, 0, 52, rays), ivory)
  return [{ layer, position, scale: swell(blow), opacity: seen(blow - 1, blow + 8) }]
}

/** Three slashes, one after the other. */
export function claws([x, y, share]: Point, blow: number): Moving[] {
  const slashes = [-1, 0, 1].map((i): Moving => {
    const layer = effect('slash')
    layer.inked(limb([46, -96, 1], [24, -40, 11], [-10, 34, 10], [-44, 92, 0.5]), ivory, 6)
    // The slashes start at blow, blow + 3 and blow + 6, and each shoots out to full length in
    // three frames. They all vanish together at blow + 13.
    const start = blow + 3 * (i + 1)
    return {
      layer,
      position: [x + i * 50, y + i * 8, share],
      scale: track([0, [60, 10], 'jump'], [start, [60, 10]], [start + 3, [110, 110]], [FRAMES, [110, 110]]),
      opacity: seen(start, blow + 13),
    }
  })
  return [...burst([x, y, share], blow), ...scraps([x, y, share], blow), ...slashes]
}

/** Two rows of teeth that snap together. */
export function bite([x, y, share]: Point, blow: number): Moving[] {
  // A way of 1 is the upper row with its teeth pointing down, and -1 mirrors it. The middle tooth
  // has its root at -46 and its tip at -46 + 56 = 10, and the shut row sits 10 above y, so both
  // middle tips meet exactly at y.
  const jaw = (way: 1 | -1): Moving => {
    const layer = effect('teeth')
    const teeth = [-72, -36, 0, 36, 72]
    for (const tooth of teeth) {
      const root = way * (Math.abs(tooth) * 0.22 - 46)
      layer.inked(polygon([tooth - 19, root], [tooth + 19, root], [tooth, root + way * (56 - Math.abs(tooth) * 0.2)]), ivory, 5)
    }
    const open = [x, y - way * 70, share] as const
    const shut = [x, y - way * 10, share] as const
    return {
      layer,
      position: track([0, open, 'jump'], [blow - 3, open, 'fast'], [blow, shut], [blow + 8, shut], [FRAMES, shut]),
      opacity: seen(blow - 2, blow + 7),
    }
  }
  return [...burst([x, y, share], blow), ...scraps([x, y, share], blow), jaw(1), jaw(-1)]
}

/** Scraps of light and ink that fly from a hit. */
function scraps([x, y, share]: Point, blow: number): Moving[] {
  return [0, 1, 2, 3, 4, 5].map((i): Moving => {
    const layer = effect('scrap')
    layer.inked(limb([-19, 0, 0.5], [0, 0, 8], [19, 0, 0.5]), i % 2 ? ivory : '#ffcf3f', 4)
    // Spaces the six scraps evenly around the hit. The first, at 0.4 radians, starts about 55
    // across and 20 down from it and ends about 166 across and 60 down, since the ring is
    // flattened to 0.85.
    const angle = (i / 6) * Math.PI * 2 + 0.4
    const at = (far: number) => [x + Math.cos(angle) * far, y + Math.sin(angle) * far * 0.85, share]
    return {
      layer,
      position: track([0, at(60), 'jump'], [blow + 1, at(60), 'slow'], [blow + 12, at(180)], [FRAMES, at(180)]),
      rotation: track([0, angle * 40], [FRAMES, angle * 40 + 300]),
      opacity: seen(blow + 1, blow + 12),
    }
  })
}

/** Where a beast was a moment ago: a cloud at its feet and lines in the air. */
export function dust({ go, blow, at }: Scene): Moving[] {
  const [x, y] = at(0)
  const cloud = effect('dust')
  const puff = curve([
    [-62, 0, 1],
    [-56, -26],
    [-30, -34],
    [-14, -56],
    [16, -54],
    [30, -32],
    [54, -26],
    [62, 0, 1],
  ])
  cloud.inked(puff, '#f4ead2', 5)
  // Higher lines are shorter: 250, 200 and 150 long at 90, 160 and 230 above the feet. The last
  // key moves them back only after they are hidden.
  const lines = [0, 1, 2].map((i): Moving => {
    const layer = effect('line')
    const length = 250 - i * 50
    layer.fill(limb([-length / 2, 0, 0.5], [0, 0, 6], [length / 2, 0, 0.5]), '#ffffff', 0.85)
    const height = y - 90 - i * 70
    return {
      layer,
      position: track(
        [0, [x - 40, height, 10], 'jump'],
        [go + 1, [x - 40, height, 10], 'even'],
        [blow + 2, [x - 130, height, 34]],
        [FRAMES, [x, height, 34]],
      ),
      opacity: seen(go + 1, blow + 2),
    }
  })
  return [
    {
      layer: cloud,
      position: [x + 20, y + 4],
      scale: track([0, [30, 30], 'jump'], [go, [30, 30], 'slow'], [go + 5, [130, 130]], [blow + 8, [160, 90]], [FRAMES, [160, 90]]),
      opacity: seen(go, blow + 8),
    },
    ...lines,
  ]
}

/** A ball of fire, ice or darkness that flies straight and bursts. */
export function breath(from: Point, to: Point, start: number, blow: number, colour: string): Moving[] {
  const ball = effect('breath')
  // The pointed tongues trail to the right and the ball is never rotated, so the shape suits a
  // flight to the left.
  const tail = curve([
    [-44, 0],
    [-30, -36],
    [12, -42],
    [70, -58, 1],
    [54, -26],
    [112, -20, 1],
    [70, 2],
    [104, 26, 1],
    [50, 28],
    [62, 56, 1],
    [8, 42],
    [-32, 34],
  ])
  ball
    .part(tail, colour, { outline: 6, shadow: [9, 10] })
    .fill(ellipse(-4, 0, 28, 25), mix(colour, '#fffdf4', 0.55))
    .fill(ellipse(-10, -2, 15, 14), ivory)
  const flight = track([0, from, 'jump'], [start, from, 'even'], [blow, to], [FRAMES, to])
  const grow = track([0, [30, 30], 'jump'], [start, [30, 30]], [start + 4, [120, 120]], [FRAMES, [120, 120]])
  return [{ layer: ball, position: flight, scale: grow, opacity: seen(start, blow) }, ...burst(to, blow, colour)]
}

/** A spark that flies in a curve and bursts into stars. */
export function magic(from: Point, to: Point, start: number, blow: number, colour: string): Moving[] {
  const spark = effect('spark')
  const rays = { points: 4, inner: 0.37, tips: 'sharp' } as const
  spark.inked(star(0, 0, 46, rays), colour, 5).fill(star(0, 0, 26, rays), ivory)
  // The peak lies 40 above the higher of the two ends, as y grows downwards: from 150 to 200 it is
  // at 110. Its share of 50 is halfway between 0 and 100.
  const top = [(from[0] + to[0]) / 2, Math.min(from[1], to[1]) - 40, 50] as const
  // Start and blow must be at least two frames apart, or rounding puts this key on the blow: 10
  // and 11 give 11.
  const middle = Math.round((start + blow) / 2)
  const flight = track([0, from, 'jump'], [start, from, 'slow'], [middle, top, 'fast'], [blow, to], [FRAMES, to])
  const stars = [0, 1, 2, 3, 4].map((i): Moving => {
    const layer = effect('star')
    layer.inked(star(0, 0, 27, { inner: 0.45, tips: 'sharp' }), mix(colour, '#fffdf4', i % 2 ? 0.5 : 0), 5)
    const angle = (i / 5) * Math.PI * 2 - 0.5
    // Keeps the share of the target, so the stars spread around the place of the burst.
    const out = [to[0] + Math.cos(angle) * 124, to[1] + Math.sin(angle) * 116, to[2]] as const
    return {
      layer,
      position: track([0, to, 'jump'], [blow, to, 'slow'], [blow + 8, out], [FRAMES, out]),
      opacity: seen(blow, blow + 9),
    }
  })
  // The spin of 540 degrees covers the whole animation, so only the part between start and blow is
  // seen.
  return [
    { layer: spark, position: flight, rotation: track([0, 0], [FRAMES, 540]), opacity: seen(start, blow) },
    ...burst(to, blow, colour),
    ...stars,
  ]
}
