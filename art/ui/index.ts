import { contactSheet, type Picture, type Sheet } from '../drawing'
import { collars } from './collars'
import { frames } from './frames'
import { homeIcons } from './home'
import { logos } from './logo'
import { objects } from './objects'
import { plates } from './plates'
import { rarities } from './rarity'
import { rewards } from './rewards'
import { iconPictures } from './tools'

const icons = iconPictures({ ...rewards, ...objects, ...homeIcons, ...rarities, ...collars })

export const pictures: Picture[] = [...icons, ...plates, ...frames, ...logos]

export const sheets: Sheet[] = [contactSheet({ name: 'interface', pictures: icons, columns: 12, cell: 110, background: '#3366c9' })]
