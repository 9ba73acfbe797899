import type { DiscussedItem } from '../../rules/course/courseRecords'
import { type Draft, draftOf, findFault, makeFix } from './vocabFix'

const word: DiscussedItem = { id: 'cw-llave', type: 'commonWords', spanish: 'la llave', english: 'the key', pairs: ['la clave'] }
const sentence: DiscussedItem = {
  id: 's-Abro',
  type: 'sentences',
  spanish: ['Abro ', 'la ', 'puerta.'],
  english: ['I open ', 'the ', 'door.'],
  options: ['el'],
  alt: ['La ', 'puerta ', 'abro.'],
}
const grammar: DiscussedItem = {
  id: 'g-1',
  type: 'grammar',
  spanish: 'abro',
  realSpanish: ['abro', 'abre', 'abren', 'abres'],
  english: 'Yo ____ la puerta.',
  translated: 'I open the door.',
}

const spacing = 'have to be separated by a space, only the last item should not have a space.'
it.each<[item: DiscussedItem, change: Partial<Draft>, fault: string | undefined, language?: string]>([
  [word, {}, 'No fields were changed.'],
  [word, { pairs: ['la yave'] }, 'No fields were changed.'],
  [word, { pairs: ['la clave', ''] }, 'There are empty fields in Pairs.'],
  [word, { pairs: ['la clave', 'la yave'] }, undefined],
  [word, { english: 'the key ' }, undefined],
  [sentence, {}, 'No fields were changed.'],
  [sentence, { options: ['el', ''] }, 'There are empty fields for Options.'],
  [sentence, { spanish: ['Abro', 'la ', 'puerta.'] }, `Spanish sentences ${spacing}`],
  [sentence, { spanish: ['Abro', 'la ', 'puerta.'] }, undefined, 'Thai'],
  [sentence, { english: ['I open', 'the ', 'door.'] }, `Translated sentences ${spacing}`, 'Thai'],
  [sentence, { alt: [['La', 'puerta ', 'abro.']] }, `The items in alternate sentences ${spacing}`],
  [
    sentence,
    {
      alt: [
        ['La ', 'puerta ', 'abro.'],
        ['', '', ''],
      ],
    },
    undefined,
  ],
  [grammar, { english: '', translated: '' }, 'No fields were changed.'],
  [grammar, { spanish: ['abro', '', 'abren', 'abres'] }, 'There are empty fields for Pairs.'],
  [grammar, { english: 'Yo __ la puerta.' }, 'You must enter a blank using 4 underscores: ____'],
  [grammar, { english: 'Yo ___ la puerta.' }, undefined],
])('finds what is wrong with a draft (%#)', (item, change, fault, language = 'Spanish') => {
  expect(findFault(item, { ...draftOf(item), ...change }, language)).toBe(fault)
})

it('sends each value as it is and as it should be', () => {
  const draft = { ...draftOf(word), english: ' the key, the wrench ', pairs: ['la clave', 'yave '] }
  expect(makeFix(word, draft)).toMatchObject({
    id: 'cw-llave',
    vocab_type: 'commonWords',
    translationEnglish: 'the key',
    englishFixed: 'the key, the wrench',
    pairs: ['la clave'],
    pairsCopy: ['la clave', 'yave '],
  })
  expect(makeFix(grammar, { ...draftOf(grammar), spanish: ['abro ', 'abre', 'abren', 'abras'] })).toMatchObject({
    translationSpanish: grammar.realSpanish,
    spanishFixed: ['abro', 'abre', 'abren', 'abras'],
    translationEnglish: 'Yo ____ la puerta.',
    englishFixed: 'Yo ____ la puerta.',
  })
})

it('takes an item of which only the texts are left for a word', () => {
  const item: DiscussedItem = { id: 's-Abro', spanish: ['Abro ', 'la ', 'puerta.'], english: 'I open the door.' }
  expect(draftOf(item)).toMatchObject({ spanish: 'Abro la puerta.', english: 'I open the door.' })
})
