import { contactSheet, type Picture, type Sheet } from '../drawing'
import { scenePicture } from '../scenery/tools'
import { travellers } from './boat'
import { places } from './places'

/** Where the story takes place, and who is only met there. */
export const pictures: Picture[] = [...places.map(scene => scenePicture(scene)), ...travellers]

export const sheets: Sheet[] = [contactSheet({ name: 'story', pictures, columns: 3, cell: 420 })]
