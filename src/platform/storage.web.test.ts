/*
 * Checks that without a database the browser's storage still sets, joins, removes and reads texts,
 * but doesn't call itself lasting.
 */
import { storage } from './storage.web'

async function* long() {
  yield 'a long '
  yield 'text'
}

it('keeps its texts until the page is closed where no database can be opened', async () => {
  await storage.set('GAME', long())
  await storage.setAll({ vocab: 'words', books: 'none' })
  await storage.remove('books')
  expect(await Promise.all(['GAME', 'vocab', 'books'].map(storage.get))).toEqual(['a long text', 'words', undefined])
  expect(await storage.isLasting()).toBe(false)
})
