/*
 * Gathers the English lines of opponents, two stories and the maps, and fails with a list of those
 * that have no Spanish text.
 */
import type { CellEntry } from '../../island/mapRecords'
import { getMap, mapNames } from '../../island/maps'
import { getDialogue } from '../../island/storyDialogues'
import { opponentTable } from '../../school/opponents'
import { translate } from '../loc'
import { spanishTalk } from './island'

it('has a Spanish text for whatever is said and written on the island', () => {
  const opponents = Object.values(opponentTable).flatMap(({ dialogue }) => Object.values(dialogue).flat())
  const stories = ['lyss1', 'littleGirl'].flatMap(name => getDialogue(name, '') || [])
  const maps = mapNames.flatMap(name => {
    const { data } = getMap(name)
    const cells = Object.values(data) as CellEntry[]
    // A sign keeps its text inside JSON, while a text trigger holds it directly.
    const written = cells.flatMap(({ trigger, dialogue = '' }) =>
      trigger === 'text' ? [dialogue] : trigger === 'sign' ? [(JSON.parse(dialogue) as { text: string }).text] : [],
    )
    return [data.areaName ?? '', ...written]
  })
  const all = [...opponents, ...stories]
    .map(({ text }) => text)
    .concat(maps)
    .map(text => text.trim())
  // A translation equal to the English counts as missing unless the table lists that text. Lookups
  // use trimmed texts, so keys need to be trimmed too.
  expect(all.filter(text => text && !spanishTalk[text] && translate(text, 'English-es') === text)).toEqual([])
})
