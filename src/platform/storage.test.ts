/*
 * Checks that storage calls made at once don't disturb each other, and that a failed one doesn't
 * block the next.
 */
import { storage } from './storage'

it('stores a game while a course is being written', async () => {
  await Promise.all([
    storage.set('GAME', 'first'),
    storage.setAll({ vocab: 'words', books: 'none' }),
    storage.set('GAME', 'second'),
    storage.get('vocab'),
  ])
  expect(await Promise.all(['GAME', 'vocab', 'books'].map(storage.get))).toEqual(['second', 'words', 'none'])
})

it('goes on after a failure', async () => {
  // The number makes the whole call fail, so `vocab` keeps the text from the test above.
  await expect(storage.setAll({ vocab: 'newer', books: 5 as never })).rejects.toThrow()
  expect(await storage.get('vocab')).toBe('words')
})
