/*
 * Turns the scenes of the neighbouring modules into pictures and lays them out on a contact sheet.
 * The spirit stages have a list of their own and so do not appear on that sheet.
 */
import { contactSheet, type Picture, type Sheet } from '../drawing'
import { camp } from './camp'
import { evening } from './evening'
import { indoors, spiritStages } from './indoors'
import { outdoors } from './outdoors'
import { signs } from './signs'
import { scenePicture } from './tools'
import { town } from './town'

export const pictures: Picture[] = [...outdoors, ...evening, ...indoors, town, camp, signs].map(scene => scenePicture(scene))

/** Players fetch these when they own such a spirit. */
export const served: Picture[] = spiritStages.map(scene => scenePicture(scene))

export const sheets: Sheet[] = [contactSheet({ name: 'scenery', pictures, columns: 4, cell: 400 })]
