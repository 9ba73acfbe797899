/*
 * Collects the pictures of the interface from its sister modules into one list and lays some of
 * them out on contact sheets for viewing side by side. Tables of drawings are first turned into
 * pictures; modules that already export pictures are spread in as they are. The groups made on the
 * way feed both exports.
 */
import { contactSheet, type Picture, type Sheet, svg } from '../drawing'
import { shownObjects } from './allObjects'
import { banners } from './banners'
import { collars } from './collars'
import { frames } from './frames'
import { homeIcons } from './home'
import { logos } from './logo'
import { moods } from './moods'
import { plates } from './plates'
import { rarities } from './rarity'
import { shops } from './shops'
import { street } from './street'
import { thoughts } from './thoughts'
import { iconPictures } from './tools'
import { treasure } from './treasure'

/**
 * The tables are merged by name, so if two of them held the same key, the later one would win.
 */
const icons = iconPictures({ ...shownObjects, ...homeIcons, ...rarities, ...collars })
const standards = iconPictures(banners, 256)
const feelings = iconPictures({ ...moods, ...thoughts })

const glow: Picture = {
  name: 'ui/light/glow',
  width: 256,
  height: 256,
  colours: 256,
  draw: () => {
    // The opacity falls from 0.78 in the centre to 0 at the rim, so the light fades out without a
    // visible edge. The gradient's default radius is half the box, which matches the circle.
    const stops = [
      [0, 0.78],
      [0.3, 0.56],
      [0.65, 0.18],
      [1, 0],
    ].map(([place, opacity]) => `<stop offset="${place}" stop-color="#fff0b4" stop-opacity="${opacity}"/>`)
    return svg(
      256,
      256,
      `<radialGradient id="glow">${stops.join('')}</radialGradient><circle cx="128" cy="128" r="128" fill="url(#glow)"/>`,
    )
  },
}

export const pictures: Picture[] = [
  ...icons,
  ...plates,
  ...frames,
  ...logos,
  ...shops,
  ...street,
  ...feelings,
  ...standards,
  ...treasure,
  glow,
]

const blue = '#3366c9'

/**
 * A sheet takes whole groups, so a new icon appears on its own, whereas a new group must be named
 * here as well as above. The icons are laid out twice, in cells of 110 and of 36.
 */
export const sheets: Sheet[] = [
  contactSheet({ name: 'interface', pictures: icons, columns: 12, cell: 110, background: blue }),
  contactSheet({ name: 'moods', pictures: feelings, columns: 12, cell: 110, background: '#fffdf4' }),
  contactSheet({ name: 'interface-32', pictures: icons, columns: 30, cell: 36, background: blue }),
  contactSheet({
    name: 'interface-frames',
    pictures: [...plates, ...frames, ...shops, ...street],
    columns: 10,
    cell: 140,
    background: '#cdeab8',
  }),
]
