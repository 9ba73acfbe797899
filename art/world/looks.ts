/*
 * Turns the codes of a map layer into pieces and recolours them for the map's look. A hall look
 * replaces the picture of a piece with a dyed one, and may add an emblem or a view; a tent look
 * puts a single large picture of cloth behind the floor. All of it goes through dressed, which
 * picks the look by name and returns one entry for each code, in the same order. Recolouring works
 * on the finished SVG text, so the colours searched for must be spelled just as the pictures spell
 * them.
 */
import { mix } from '../drawing'
import { codesOf } from './allThings'
import { type Layers, WIDTH } from './compile/grid'
import { type Piece, pieces } from './ground/pieces'
import { cloth } from './ground/walls'
import { area, bar, dot, numbers, oval, placed, streak } from './paint'

// What tells the halls and tents apart. Their codes are the same: a map with a look shows some of them with another picture.

// ---- halls: carpet and curtains, rugs, the emblem on rugs and banner, and what lies before the window

/** Emblems are drawn round 0, 0 and 60 wide. */
const around = (times: number, drawing: string) =>
  Array.from({ length: times }, (_, i) => `<g transform="rotate(${(i * 360) / times})">${drawing}</g>`).join('')

/**
 * All emblems are centred on 0, 0, so the same drawing serves rug, banner and tent badge with a
 * mere shift and scale.
 */
const emblems = {
  blossom: around(5, dot(0, -17, 11, 14, '#ffd0e0')) + dot(0, 0, 9, 9, '#ffd34d'),
  mushroom:
    bar(-9, -4, 18, 30, '#fff1d6', 8) +
    area('M-29 2Q-26 -28 0 -29T29 2Q0 9 -29 2Z', '#e5583f') +
    dot(-12, -10, 5, 4, '#ffffff') +
    dot(9, -16, 5.5, 4.5, '#ffffff') +
    dot(14, -3, 4, 3, '#ffffff'),
  sun: around(8, area('M-6 -16L0 -31L6 -16Z', '#ffd34d')) + dot(0, 0, 16, 16, '#ffe79a'),
  snow: around(6, bar(-2.5, -30, 5, 30, '#ffffff', 2) + streak('M-9 -25L0 -16L9 -25', '#ffffff', 4.5)),
  leaf:
    area('M0 -30C24 -14 24 14 0 30C-24 14 -24 -14 0 -30Z', '#b9ec8a') +
    streak('M0 -22V32M0 -6L10 -14M0 -6L-10 -14M0 8L11 0M0 8L-11 0', '#4f9d4a', 4),
  crystal:
    area('M0 -32L18 -8L11 26L0 33L-11 26L-18 -8Z', '#7fd8ff') +
    area('M0 -32L-18 -8L-11 26L-2 6Z', '#e4f9ff') +
    area('M18 -8L11 26L0 33L2 6Z', '#3fa0ea'),
}
const cloud = (x: number, y: number) => dot(x, y, 8, 4, '#ffffff') + dot(x - 2, y - 3, 4, 4, '#ffffff')
const flakes = numbers('17 34, 25 50, 40 38, 46 52, 20 72').map(([x, y]) => dot(x, y, 1.8, 1.8, '#ffffff'))

type HallLook = { carpet: string; rug: string; emblem: string; sky: string; land: string; view: string }
/**
 * The keys are the names a map gives as its look. They share none with the tents, so a map gets a
 * hall or a tent, not both.
 */
const halls: Readonly<Record<string, HallLook>> = {
  gradeOne: {
    carpet: '#4f9d5a',
    rug: '#d9689a',
    emblem: emblems.blossom,
    sky: '#a9dcff',
    land: '#8fd06c',
    view: dot(43, 84, 6, 7, '#ff9cc4') + bar(42, 90, 2, 9, '#9a6a58'),
  },
  gradeTwo: {
    carpet: '#7a55b7',
    rug: '#3f8a6a',
    emblem: emblems.mushroom,
    sky: '#7fb59a',
    land: '#3f7f54',
    view: area('M42 66L51 98H33Z', '#245c46') + area('M18 70L26 98H12Z', '#2f6f4a'),
  },
  gradeFour: {
    carpet: '#d9822e',
    rug: '#b5533f',
    emblem: emblems.sun,
    sky: '#ffe3a8',
    land: '#efc04f',
    view: bar(40, 78, 6, 18, '#fff6e0') + streak('M35 70L51 86M51 70L35 86', '#a8744c', 2.5),
  },
  gradeFive: {
    carpet: '#4a94d0',
    rug: '#6d7fc9',
    emblem: emblems.snow,
    sky: '#cfe6fa',
    land: '#ffffff',
    view: area('M44 72L51 98H36Z', '#5f9aa8') + flakes.join(''),
  },
  gradeSix: {
    carpet: '#2f9088',
    rug: '#7aa83f',
    emblem: emblems.leaf,
    sky: '#bfe9f5',
    land: '#5fb06a',
    view: dot(18, 74, 9, 8, '#4aa552') + cloud(42, 74),
  },
  gradeEight: {
    carpet: '#3f5fc0',
    rug: '#8a7be0',
    emblem: emblems.crystal,
    sky: '#9fd6fa',
    land: '#fdfcff',
    view: bar(38, 72, 10, 22, '#f6f2fb') + area('M43 60L50 74H36Z', '#4a8be4') + cloud(21, 72),
  },
}

/**
 * The order counts: dyed pairs these by position with its plain, lighter, darker and cream tones.
 */
const usualRug = ['#4f7fd6', '#86aef0', '#365bb0', '#a9c8f7'] as const
/**
 * Swaps the colours in from, one after another, for tones of a single colour. With the rug of
 * gradeOne, #4f7fd6 becomes #d9689a and #86aef0 the same pink mixed with white at 0.22. A fifth
 * colour or later would get the plain colour. Since each swap reads the result of the one before,
 * a new tone equal to a later old colour would be swapped again.
 */
const dyed = (picture: string, from: readonly string[], colour: string) => {
  const tones = [colour, mix(colour, '#ffffff', 0.22), mix(colour, '#2a1a4a', 0.28), mix(colour, '#fff3d0', 0.5)]
  return from.reduce((dyed, old, i) => dyed.replaceAll(old, tones[i] ?? colour), picture)
}
/**
 * An object for which codesOf finds nothing counts as not matching, so the picture then falls
 * through to the next case.
 */
const belongsTo = (object: string, code: string) => !!codesOf(object)?.some(row => row.includes(code))

function inHall({ carpet, rug, emblem, sky, land, view }: HallLook, code: string, picture: string): string {
  const hung = dyed(picture, Object.values(cloth), carpet)
  // The rug starts from the undyed picture, as it takes its own colour and not the carpet's. A
  // plain disc covers the middle before the emblem is set on it.
  if (belongsTo('rug', code)) return dyed(picture, usualRug, rug) + dot(96, 96, 42, 42, rug) + placed(emblem, 96, 97, 1.15)
  if (belongsTo('banner', code)) return picture.replaceAll('#8a5cf0', carpet).replaceAll('#ffd978', carpet) + placed(emblem, 32, 27, 0.42)
  // The view is added after the colours are swapped, so its own colours stay as they are. The
  // upright bar comes last and stands in front of the view.
  if (belongsTo('window', code)) return hung.replaceAll('#a9dcff', sky).replaceAll('#8fd06c', land) + view + bar(30, 22, 4, 80, '#d0925f')
  return hung
}

// ---- tents: where the floor ends, the cloth shows; one picture of 15 by 12 cells behind the floor

type TentLook = { light: string; stripe: string; deep: string; emblem: string }
const tents: Readonly<Record<string, TentLook>> = {
  shell: {
    light: '#fdf6e6',
    stripe: '#4fc0c4',
    deep: '#2f8f9a',
    emblem:
      area('M0 22C-26 18 -30 -8 -16 -18Q-8 -26 0 -26T16 -18C30 -8 26 18 0 22Z', '#ffd9c2') +
      streak('M0 18V-22M0 18L-13 -17M0 18L13 -17M0 18L-22 -6M0 18L22 -6', '#f09a80', 3.5) +
      bar(-8, 16, 16, 8, '#ffd9c2', 3),
  },
  flame: {
    light: '#f2c46a',
    stripe: '#b8423f',
    deep: '#6f2438',
    emblem:
      area('M0 -32C22 -10 24 2 20 14C16 28 -16 28 -20 14C-22 4 -14 -2 -12 -12C-6 -6 -4 -10 0 -32Z', '#ff9a3d') +
      area('M2 -6C12 4 12 12 8 18C4 24 -8 24 -11 16C-12 8 -2 6 2 -6Z', '#ffe08a'),
  },
  crown: {
    light: '#fbf3e2',
    stripe: '#9a74cf',
    deep: '#5a3a8a',
    emblem: area('M-24 18L-28 -14L-13 -2L0 -24L13 -2L28 -14L24 18Z', '#f2b23a') + bar(-24, 18, 48, 8, '#d98a1c', 3),
  },
}

const columns = Array.from({ length: 15 }, (_, i) => i)
const MIDDLE = 480

/**
 * Paints the whole tent at 960 by 768, which is 15 by 12 cells of 64. The right side is the left
 * one mirrored, and the parts are stacked from the back forward.
 */
function tentCloth({ light, stripe, deep, emblem }: TentLook): string {
  const band = (i: number) => (i % 2 ? stripe : light)
  // A band is 68 high and drops 26 on its way inward. Starting at -26 leaves no gap at the upper
  // inner corner, and the twelfth band ends at 790 on the outer edge, below the picture's 768.
  const slanted = (top: number, i: number) => area(`M0 ${top}L128 ${top + 26}V${top + 94}L0 ${top + 68}Z`, band(i))
  const side =
    Array.from({ length: 12 }, (_, i) => slanted(i * 68 - 26, i)).join('') +
    bar(104, 96, 24, 640, deep, 0, 'fill-opacity=".25"') +
    bar(122, 120, 7, 600, deep) +
    bar(-1, 0, 129, 768, deep, 0, 'fill-opacity=".2"')
  /** The roof narrows towards the back wall. */
  const inward = (x: number) => (MIDDLE + (x - MIDDLE) * 0.7333).toFixed(1)
  // Each roof band is 64 wide at the top and narrower at 128. The outer edges 0 and 960 come in to
  // 128.0 and 832.0, where the side walls end.
  const roof = columns.map(i => area(`M${i * 64} 0H${i * 64 + 64}L${inward(i * 64 + 64)} 128H${inward(i * 64)}Z`, band(i)))
  const fringe = columns.map(
    i =>
      area(`M${i * 64} -2H${i * 64 + 64}V14Q${i * 64 + 32} 46 ${i * 64} 14Z`, '#f2b23a') +
      area(`M${i * 64} -2H${i * 64 + 64}V6Q${i * 64 + 32} 36 ${i * 64} 6Z`, '#ffd978'),
  )
  const badge = (x: number) => oval(x, 78, 36, 36, deep) + oval(x, 78, 31, 31, '#fff6e0') + placed(emblem, x, 79, 0.82)
  const hem = columns.map(i => bar(i * 64, 714, 64, 32, band(i))).join('')
  // The door is centred on MIDDLE, a light opening between two flaps. It is drawn last because the
  // hem and the dark strip run across the same place.
  const door =
    area('M436 704H524L540 768H420Z', '#ffeeb8') + area('M420 704H448L436 768H400Z', light) + area('M512 704H540L560 768H524Z', light)
  return (
    bar(0, 0, 960, 768, deep) +
    side +
    `<g transform="translate(960 0) scale(-1 1)">${side}</g>` +
    roof.join('') +
    streak('M0 0L128 128M960 0L832 128', deep, 7) +
    bar(128, 104, 704, 24, deep, 0, 'fill-opacity=".28"') +
    fringe.join('') +
    badge(250) +
    badge(710) +
    bar(0, 704, 960, 64, deep) +
    hem +
    bar(0, 704, 960, 12, '#ffffff', 0, 'fill-opacity=".35"') +
    bar(0, 746, 960, 22, '#1c1530') +
    door
  )
}

/** The pieces that a map shows, cell by cell, in the colours of its look. */
export function dressed(codes: Layers[keyof Layers], look?: string): (Piece | undefined)[] {
  const hall = halls[look ?? '']
  const tent = tents[look ?? '']
  // The cloth is painted once per call and shared by all cells that show it.
  const painted = tent && tentCloth(tent)
  // Keeps one dressed piece per code. Cells with the same code then hold the same object, which
  // lets documentOf in mapPictures.ts find its document again.
  const dressedPieces = new Map<string, Piece>()
  return codes.map((code, i) => {
    // The text 'null' marks a cell with no floor; a real null does not match. Column 7 of the map
    // shows column 0 of the cloth, so column 10 in row 1 gets x 3 and y 1. Each such cell needs a
    // piece of its own, since x and y differ.
    if (painted && code === 'null') return { picture: () => painted, x: (i % WIDTH) - 7, y: Math.floor(i / WIDTH) }
    const piece = pieces.get(code ?? '')
    // Without a hall the piece keeps its usual picture, and a code that has no piece stays
    // undefined.
    if (!hall || !piece || !code) return piece
    const worn = dressedPieces.get(code) ?? { ...piece, picture: () => inHall(hall, code, piece.picture()) }
    dressedPieces.set(code, worn)
    return worn
  })
}
