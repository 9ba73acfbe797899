/*
 * Gathers what the opponents say, two stories and the area names, texts and signs of the maps in
 * `mapNames`, and looks for Spanish for each. `spanishTalk` may have it, or `translate` must turn
 * the text into something else.
 */
import type { CellEntry } from '../../rules/island/mapRecords'
import { getMap, mapNames } from '../../rules/island/maps'
import { getDialogue } from '../../rules/island/storyDialogues'
import { opponentTable } from '../../rules/school/opponents'
import { translate } from '../../rules/texts/loc'
import { spanishTalk } from './spanishTalk'

it('has a Spanish text for whatever is said and written on the island', () => {
  const opponents = Object.values(opponentTable).flatMap(({ dialogue }) => Object.values(dialogue).flat())
  const stories = ['lyss1', 'littleGirl'].flatMap(name => getDialogue(name, '') || [])
  const maps = mapNames.flatMap(name => {
    const { data } = getMap(name)
    const cells = Object.values(data) as CellEntry[]
    // A sign keeps its text inside JSON, whereas a cell with the trigger 'text' holds it plainly.
    const written = cells.flatMap(({ trigger, dialogue = '' }) =>
      trigger === 'text' ? [dialogue] : trigger === 'sign' ? [(JSON.parse(dialogue) as { text: string }).text] : [],
    )
    return [data.areaName ?? '', ...written]
  })
  const all = [...opponents, ...stories]
    .map(({ text }) => text)
    .concat(maps)
    .map(text => text.trim())
  // Comparing with an empty list makes a failure print the very texts without Spanish.
  expect(all.filter(text => text && !spanishTalk[text] && translate(text, 'English-es') === text)).toEqual([])
})
