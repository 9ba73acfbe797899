import { type Animation, contactSheet, Figure, fitted, type Picture, type Sheet, svg } from '../drawing'
import { type Facing, portrait, wholePerson } from './body'
import { director, heroes, liam, lyss, neighbours, trader } from './everyone'
import { waiting } from './idle'
import type { Person } from './person'

const FOLDER = 'explore/chars'

const portraitPicture = (name: string, person: Person): Picture => ({
  name: `${FOLDER}/${name}`,
  width: 256,
  height: 256,
  colours: 256,
  draw: () => {
    const figure = new Figure()
    portrait(figure, person)
    // The chest is cut off by the lower edge; hats decide how large the head can be.
    const top = Math.min(-128, figure.bounds().y)
    const size = 214 - top
    return svg(256, 256, `<g transform="scale(${256 / size}) translate(${size / 2} ${-top})">${figure.elements()}</g>`)
  },
})

/** A person who stands on a map; twice as high as wide, with the feet on the lower edge. */
const standingPicture = (name: string, person: Person, facing: Facing): Picture => ({
  name: `${FOLDER}/${name}`,
  width: 120,
  height: 240,
  colours: 256,
  draw: () => {
    const figure = new Figure()
    wholePerson(figure, person, facing)
    // All are equally tall; only a very wide hat makes its wearer smaller. Hair on one side moves the feet a little.
    const { x, width } = figure.bounds()
    const scale = Math.min(0.76, 118 / width)
    const left = Math.max(1 - x * scale, Math.min(119 - (x + width) * scale, 60 - 100 * scale))
    return svg(
      120,
      240,
      `<g transform="translate(${left.toFixed(2)} ${(237 - 254 * scale).toFixed(2)}) scale(${scale.toFixed(4)})">${figure.elements()}</g>`,
    )
  },
})

const COLUMNS = 9
const FRAME = 192

/** Nine frames each: walking up, down and to the right, then standing in the same directions. */
const rows: readonly { facing: Facing; walks: boolean }[] = [
  { facing: 'up', walks: true },
  { facing: 'down', walks: true },
  { facing: 'right', walks: true },
  { facing: 'up', walks: false },
  { facing: 'down', walks: false },
  { facing: 'right', walks: false },
]

const walkingSheet = (name: string, person: Person): Picture => ({
  name: `${FOLDER}/${name}`,
  width: FRAME * COLUMNS,
  height: FRAME * rows.length,
  colours: 256,
  draw: () => {
    const scale = (FRAME * 0.88) / 260
    const frames = rows.flatMap(({ facing, walks }, row) => {
      const elements = (phase?: number) => {
        const figure = new Figure()
        wholePerson(figure, person, facing, phase)
        return figure.elements()
      }
      const still = walks ? '' : elements()
      return Array.from({ length: COLUMNS }, (_, column) => {
        const [x, y] = [column * FRAME + FRAME / 2 - 100 * scale, row * FRAME + FRAME * 0.96 - 252 * scale]
        const place = `translate(${x.toFixed(2)} ${y.toFixed(2)}) scale(${scale.toFixed(4)})`
        return `<g transform="${place}">${still || elements(column / COLUMNS)}</g>`
      })
    })
    return svg(FRAME * COLUMNS, FRAME * rows.length, frames.join(''))
  },
})

const LARGE = 456

/** From behind, from the front and from the side, as large as the choice of the hero shows them. */
const standingSheet = (name: string, person: Person): Picture => ({
  name: `${FOLDER}/${name}`,
  width: LARGE * 3,
  height: LARGE,
  colours: 256,
  draw: () => {
    const scale = (LARGE * 0.88) / 260
    const poses = (['up', 'down', 'right'] as const).map((facing, column) => {
      const figure = new Figure()
      wholePerson(figure, person, facing)
      const [x, y] = [(column + 0.5) * LARGE - 100 * scale, LARGE * 0.96 - 252 * scale]
      return `<g transform="translate(${x.toFixed(2)} ${y.toFixed(2)}) scale(${scale.toFixed(4)})">${figure.elements()}</g>`
    })
    return svg(LARGE * 3, LARGE, poses.join(''))
  },
})

/** The four pictures of a person on the maps. `side` is what the file of the right side is called. */
const onMaps = (path: string, person: Person, side: 'side' | 'right'): Picture[] => [
  portraitPicture(`${path}-portrait`, person),
  standingPicture(`${path}-${side}`, person, 'right'),
  standingPicture(`${path}-up`, person, 'up'),
  standingPicture(`${path}-down`, person, 'down'),
]

const heroPictures = Object.entries(heroes).flatMap(([key, person]) => [
  portraitPicture(`heros/${key}-portrait`, person),
  walkingSheet(`heros/${key}Walk`, person),
  standingSheet(`heros/${key}Stand`, person),
])

const neighbourPictures = Object.entries(neighbours).flatMap(([folder, people]) =>
  Object.entries(people).flatMap(([key, person]) => onMaps(`${folder}/${key}`, person, key === 'bald-mustache' ? 'right' : 'side')),
)

/** Large standing pictures for the town and the library. */
const standing = (name: string, person: Person): Picture => ({
  name,
  width: 256,
  height: 400,
  colours: 256,
  draw: () => {
    const figure = new Figure()
    wholePerson(figure, person, 'down')
    return fitted(figure, 256, 400)
  },
})

const usual = heroes.zBrownHair as Person

export const pictures: Picture[] = [
  ...heroPictures,
  portraitPicture('brownhair-portrait', usual),
  walkingSheet('brownhairguywalk', usual),
  ...onMaps('female/characters/lyss', lyss, 'right'),
  ...neighbourPictures,
  standing('ui/library/lys', lyss),
  standing('ui/town/lyss', lyss),
  standing('ui/town/liam', liam),
  standing('ui/town/trader', trader),
  standing('ui/town/director', director),
]

/** The people who speak in the story and in the town. */
export const animations: Animation[] = [
  { name: 'quillmere-lys-idle', draw: () => waiting(lyss) },
  { name: 'alex-idle', draw: () => waiting(liam) },
  { name: 'trader-idle', draw: () => waiting(trader) },
  { name: 'quillmere-director-idle', draw: () => waiting(director) },
]

const portraits = pictures.filter(({ name }) => name.endsWith('portrait'))
const figures = pictures.filter(({ width, height }) => height > width)

export const sheets: Sheet[] = [
  contactSheet({ name: 'people', pictures: [...portraits, ...figures], columns: 13, cell: 110, background: '#cfe6f5' }),
]
