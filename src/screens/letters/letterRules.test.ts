import { type Draft, findFault, organizeReply, threadOf } from './letterRules'

const sender = { username: 'Ada', class: null, clan: 'Hawks', coins: 60_000, xp: 10_000, dailyCoinsSent: 0 }
const draft: Draft = { message: 'Hi', recipient: 'Bob', target: 'user', coins: '0' }

it.each<[fault: string | undefined, letter: Partial<Draft>, from?: Partial<Parameters<typeof findFault>[1]>]>([
  [undefined, {}],
  [undefined, { coins: '' }],
  [undefined, { coins: '50000' }],
  ['You must enter a message.', { message: '' }],
  ['You must enter a message.', { message: 'quoted', quoted: 'quoted' }],
  ['How many coins do you want to send to Bob?', { coins: 'many' }],
  ['How many coins do you want to send to Bob?', { coins: '1.5' }],
  ['How many coins do you want to send to Bob?', { coins: '-1' }],
  ['You can only send 50,000 coins per day.', { coins: '50001' }, { xp: 0 }],
  [undefined, { coins: '3000' }, { xp: 9_999 }],
  ['You can only send 3,000 coins per day at your level.', { coins: '2000' }, { xp: 9_999, dailyCoinsSent: 2_000 }],
  ["You don't have 100000 coins to send.", { coins: '100000' }, { class: 'Admin' }],
  ['You can only send 50,000 coins per day.', { coins: '100000' }, { class: 'ADMIN' }],
  ['You cannot send a message to yourself.', { recipient: 'ADA' }],
  ['Who would you like to send your message to?', { recipient: '' }],
  ['Who would you like to send your message to?', { target: undefined }],
  ['Who would you like to send your message to?', { target: 'class' }],
  // Coins go to a single player only.
  [undefined, { target: 'clan', coins: '99999' }],
])('says %j of the letter %j', (fault, letter, from = {}) => {
  expect(findFault({ ...draft, ...letter }, { ...sender, ...from })).toBe(fault)
})

it('takes a thread apart again', () => {
  const first = organizeReply('hi', 'Ann')
  expect(first.split('\n')).toEqual(['', '', '-'.repeat(107), 'Ann: hi'])
  expect(threadOf(`Thanks${organizeReply(`Hello${first}`, 'Bob')}`)).toEqual(['Thanks', 'Bob: Hello', 'Ann: hi'])
  expect(threadOf(undefined)).toEqual([''])
})
