import { curve, intersect, limb, moved, pathData, type Shape, subtract } from '../drawing'
import { colours } from '../world/ground/colours'
import { tuft } from '../world/ground/marks'
import { area, chance, dash, dot, numbers, placed, streak, trace } from '../world/paint'

type Ground = { base: string; light: string; deep: string; edge: string; isBare?: true }

const grounds = {
  grass: { base: colours.grass, light: colours.grassLight, deep: colours.grassDark, edge: colours.grassDark },
  wood: { base: '#68bb4e', light: '#79c95b', deep: '#4f9f41', edge: '#4f9f41' },
  jungle: { base: '#79c95b', light: '#8ad66a', deep: '#54a545', edge: '#54a545' },
  dusk: { base: '#5da377', light: '#6fb486', deep: '#468a63', edge: '#468a63' },
  snow: { base: '#f1f7ff', light: '#ffffff', deep: '#d5e4f6', edge: '#a9c2e4', isBare: true },
  rock: { base: '#d3bfae', light: '#e3d2c0', deep: '#bda79a', edge: '#a08a88', isBare: true },
  dry: { base: colours.path, light: colours.pathLight, deep: colours.pathDark, edge: colours.pathDark, isBare: true },
  ash: { base: '#75617c', light: '#84708a', deep: '#65536c', edge: '#4d3a58', isBare: true },
} satisfies Record<string, Ground>
export type GroundName = keyof typeof grounds

export const skyColour = '#a9dcf8'
const [earth, soil] = ['#96694a', '#b98a5c']

let clips = 0
/** Only what lies inside of the shape. */
export function within(shape: Shape, elements: string): string {
  clips++
  return `<clipPath id="within${clips}"><path d="${pathData(shape)}"/></clipPath><g clip-path="url(#within${clips})">${elements}</g>`
}

const rimmed = (path: string, colour: string) =>
  `<path d="${path}" fill="${colour}" stroke="${colour}" stroke-width="3" stroke-linejoin="round"/>`

/** Ground with its small marks, lying a little higher than what is around it. */
export function land(name: GroundName, shape: Shape): string {
  const { base, light, deep, edge, isBare }: Ground = grounds[name]
  const { x, y, width, height } = shape.bounds
  let marks = ''
  for (let row = 0; row * 13 < height; row++)
    for (let column = 0; column * 21 < width; column++) {
      const luck = chance(column, row, name.length)
      const [left, top] = [x + column * 21 + luck * 16, y + row * 13 + chance(row, column, 3) * 9]
      if (luck < 0.5) marks += dash(left, top, 3.4, luck < 0.25 ? light : deep, 1.1)
      else if (luck < 0.6 && !isBare) marks += tuft(left, top, 0.3, deep)
      else if (luck < 0.66) marks += dot(left, top, 7, 3.4, light)
    }
  const path = pathData(shape)
  return rimmed(path, edge) + placed(area(path, base), 0, -1.6) + within(shape, marks)
}

/** Where the ground ends: below its far edge hangs earth, and then there is only sky. */
export function sky(shape: Shape): string {
  const hanging = (colour: string, depth: number) =>
    area(pathData(intersect(subtract(shape, moved(shape, 0, depth)), shape)), colour, 'fill-rule="evenodd"')
  return (
    rimmed(pathData(shape), earth) +
    area(pathData(shape), skyColour) +
    hanging(earth, 13) +
    hanging(soil, 8) +
    hanging(colours.grassDark, 2.4)
  )
}

export function water(shape: Shape): string {
  const { x, y, width, height } = shape.bounds
  const path = pathData(shape)
  const waves = Array.from({ length: Math.round((width * height) / 1100) }, (_, i) =>
    streak(`M${x + chance(i, 1) * width} ${y + chance(i, 2) * height}q3 -2 6 0t6 0`, colours.waterLight, 1.3),
  )
  return (
    `<path d="${path}" transform="translate(0 -1.2)" fill="none" stroke="${soil}" stroke-width="6.4"/>` +
    `<path d="${path}" fill="${colours.water}" stroke="${colours.foam}" stroke-width="2.8"/>` +
    within(shape, waves.join(''))
  )
}

/** Along its middle: points and half the width there. */
export const river = (course: string): Shape => limb(...numbers(course).map(([x, y, halfWidth]) => [x, y, halfWidth] as const))

const line = (path: string, colour: string, width: number, down = 0, more = 'stroke-linecap="round"') =>
  `<path d="${path}" transform="translate(0 ${down})" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round" ${more}/>`

/** A trodden way. */
export function way(width: number, places: string): string {
  const path = pathData(trace(places))
  return line(path, colours.pathDark, width * 1.14, width * 0.1) + line(path, colours.path, width)
}

/** The paved road of those who have graduated. */
export function avenue(places: string): string {
  const path = pathData(trace(places))
  const joints = line(path, '#cfc6e0', 20, 0, 'stroke-dasharray="1.6 11"')
  return line(path, '#a79ac4', 29, 3) + line(path, '#fdfcff', 28) + line(path, '#e4deef', 20) + joints
}

/** An island in the water, its earth seen from the front. */
export function island(shape: Shape): string {
  const path = pathData(shape)
  const wall = `<path d="${path}" transform="translate(0 12)" fill="${earth}" stroke="${colours.foam}" stroke-width="5"/>`
  return wall + placed(area(path, soil), 0, 6) + area(path, colours.grass)
}

export const wholeMap = (width: number, height: number): Shape =>
  curve([
    [0, 0, 1],
    [width, 0, 1],
    [width, height, 1],
    [0, height, 1],
  ])
