/*
 * Gathers what the world has to offer for output: item and tile pictures, the sheet of waterfall
 * steps, the map mosaics and the map records. Only the waterfall is put together here; the rest is
 * passed on under a common name.
 */
import { contactSheet, type Picture, type Sheet, svg } from '../drawing'
import { STEPS, waterfall } from './ground/waterfall'
import { itemPictures } from './items'
import { mapPictures } from './mapPictures'
import { records } from './mapRecords'
import { CELL, part, placed } from './paint'
import { tilePictures } from './tiles'

/**
 * Four columns and two rows give eight places. The seven steps leave the last one empty, and more
 * than eight would run out of the picture.
 */
const [WIDE, HIGH, COLUMNS] = [2 * CELL, 3 * CELL, 4]
/** Keeps a row of steps from shining through below the one before. */
const GAP = 3

/** Its steps side by side, for the map to play. */
const fall: Picture = {
  name: 'explore/chars/waterfall',
  width: COLUMNS * WIDE,
  height: 2 * HIGH,
  colours: 256,
  draw: () => {
    const steps = Array.from({ length: STEPS }, (_, step) => {
      // Steps fill the rows from left to right: step 5 goes to column 1, row 1.
      const place = [(step % COLUMNS) * WIDE, Math.floor(step / COLUMNS) * HIGH] as const
      return placed(part(waterfall(step), 0, GAP, WIDE, HIGH - GAP), ...place)
    })
    return svg(COLUMNS * WIDE, 2 * HIGH, steps.join(''))
  },
}

export const pictures: Picture[] = [...itemPictures, ...tilePictures, fall]
export const mosaics = mapPictures
export const files = records

export const sheets: Sheet[] = [contactSheet({ name: 'world-items', pictures: itemPictures, columns: 7, cell: 160 })]
