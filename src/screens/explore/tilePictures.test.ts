/*
 * Looks up animals and changing cells without calling `loadTiles` first, so a failure lists the
 * codes that the small list at hand lacks.
 */
import { animals } from '../../rules/island/animals'
import { changingCells } from '../../rules/island/changingCells'
import { getMap, mapNames } from '../../rules/island/maps'
import { tilePicture } from './tilePictures'

it('has the pictures of whatever comes, goes or moves at hand', () => {
  const codes = [...Object.keys(animals), ...mapNames.flatMap(name => changingCells(getMap(name)).map(({ code }) => code))]
  expect(codes.filter(code => !tilePicture(code))).toEqual([])
})
