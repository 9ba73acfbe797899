/*
 * Runs the three functions of titleOrder over one shared list of five titles, whose bonuses cover
 * the number, plain text, percentage and tiered forms.
 */
import { checkForUnseenTitles, removeOwnedTitles, sortTitles } from './titleOrder'

const titles = [
  { id: 'beasts', attack: '50%', life: '50%', type: 'beasts' as const },
  { id: 'numbers', attack: 16, life: 1080 },
  { id: 'flat', attack: '12', life: '780' },
  { id: 'tier', attack: ['1%', '4%'], life: ['1%', '5%'], index: 1 },
  { id: 'percent', attack: '2%', life: '3%' },
]

it('orders titles by worth, then by the form of their life bonus, those of beasts last', () => {
  // Index 1 picks 4% and 5%, so 9. Flat gives 12/6 + 780/260 = 5, numbers 16/8 + 1080/360 = 5, and
  // typeWeight breaks that tie.
  expect(sortTitles(titles).map(({ id, value, typeWeight }) => [id, value, typeWeight])).toEqual([
    ['tier', 9, 3],
    ['percent', 5, 3],
    ['flat', 5, 2],
    ['numbers', 5, 1],
    ['beasts', 100, 3],
  ])
})

it('shows new titles until they are marked as seen', () => {
  const viewed: Record<string, number> = { flat: 1 }
  const unseen = (mark?: boolean) => checkForUnseenTitles(viewed, titles, mark).map(({ id }) => id)
  const fresh = ['tier', 'percent', 'numbers', 'beasts']
  // The marking call still returns the titles it marks, so only the third one is empty.
  expect([unseen(), unseen(true), unseen(true)]).toEqual([fresh, fresh, []])
})

it('sells no title twice', () => {
  expect(removeOwnedTitles([{ linkName: 'flat' }, { linkName: 'crown' }], titles)).toEqual([{ linkName: 'crown' }])
})
