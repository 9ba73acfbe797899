import { contactSheet, type Picture, type Sheet } from '../drawing'
import { allObjects } from './allObjects'
import { collars } from './collars'
import { frames } from './frames'
import { homeIcons } from './home'
import { logos } from './logo'
import { plates } from './plates'
import { rarities } from './rarity'
import { shops } from './shops'
import { street } from './street'
import { iconPictures } from './tools'

const icons = iconPictures({ ...allObjects, ...homeIcons, ...rarities, ...collars })

export const pictures: Picture[] = [...icons, ...plates, ...frames, ...logos, ...shops, ...street]

const blue = '#3366c9'

export const sheets: Sheet[] = [
  contactSheet({ name: 'interface', pictures: icons, columns: 12, cell: 110, background: blue }),
  contactSheet({ name: 'interface-32', pictures: icons, columns: 30, cell: 36, background: blue }),
  contactSheet({
    name: 'interface-frames',
    pictures: [...plates, ...frames, ...shops, ...street],
    columns: 10,
    cell: 140,
    background: '#cdeab8',
  }),
]
