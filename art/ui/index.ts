import { contactSheet, type Picture, type Sheet } from '../drawing'
import { objects } from './objects'
import { rewards } from './rewards'
import { iconPictures } from './tools'

export const pictures: Picture[] = [...iconPictures({ ...rewards, ...objects })]

export const sheets: Sheet[] = [contactSheet({ name: 'interface', pictures, columns: 12, cell: 110, background: '#3366c9' })]
