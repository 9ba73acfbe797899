import { contactSheet, type Picture, type Sheet } from '../drawing'
import { indoors } from './indoors'
import { outdoors } from './outdoors'
import { scenePicture } from './tools'
import { town } from './town'

export const pictures: Picture[] = [...outdoors, ...indoors, town].map(scene => scenePicture(scene))

export const sheets: Sheet[] = [contactSheet({ name: 'scenery', pictures, columns: 4, cell: 400 })]
