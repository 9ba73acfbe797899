import { contactSheet, type Picture, type Sheet } from '../drawing'
import { itemPictures } from './items'

export const pictures: Picture[] = [...itemPictures]

export const sheets: Sheet[] = [contactSheet({ name: 'world-items', pictures: itemPictures, columns: 7, cell: 160 })]
