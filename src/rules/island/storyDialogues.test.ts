/*
 * Checks who speaks in the conversations of `getDialogue`, which portrait each speaker gets, and
 * that unknown names give false.
 */
import { getDialogue } from './storyDialogues'

/**
 * Each speaker's last line decides the portrait, as later entries overwrite earlier ones; an
 * unknown conversation gives an empty object.
 */
const portraits = (name: string, hero: string) =>
  Object.fromEntries((getDialogue(name, hero) || []).map(({ which, source }) => [which, source]))

it('lets Lyss and the hero talk in turn, each with a portrait', () => {
  const lines = getDialogue('lyss1', 'xBlonde') || []
  expect(lines.map(({ which, isLeft }) => `${which} ${isLeft}`)).toEqual(Array(5).fill(['Me false', 'Lyss true']).flat())
  const first = portraits('lyss1', 'xBlonde')
  const second = portraits('lyss1', 'zRedHead')
  expect(second.Lyss).toBe(first.Lyss)
  expect(second.Me).not.toBe(first.Me)
  expect(portraits('lyss1', 'nobody').Me).toBe('explore/chars/brownhair-portrait')
})

it('knows no other conversation than its own', () => {
  expect((getDialogue('littleGirl', 'xBlonde') || []).map(({ which }) => which)).toEqual(['Aria', 'Me', 'Aria'])
  // `lyss` is a speaker, while the conversation's key is `lyss1`.
  expect(['', 'lyss', 'constructor'].map(name => getDialogue(name, 'xBlonde'))).toEqual([false, false, false])
})
