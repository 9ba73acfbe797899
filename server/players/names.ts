import { containsProfanity } from '../../src/rules/social/profanity'
import { isGroupName } from '../../src/rules/social/userNames'
import { refuse } from '../context'
import { keyOf } from './players'

/** The game itself writes under this name. */
export const GAME = 'quillmere'

/** Whoever reads such a name believes to hear from those who run the game. */
const official = /^(the)?(quillmere|game|chat)?(admin(istrator)?|moderator|mod|support|staff|team|official|system|developer)s?\d*$/
export const isOfficial = (key: string): boolean => key === GAME || official.test(key)

/** What strangers read beside a name: nothing that a form would refuse, and no way to another page. */
export const isFitForAll = (text: string): boolean => !containsProfanity(text) && !/:\/\/|\bwww\./i.test(text)

/** The name of a new clan or tournament. 422 says that none can be called so. */
export function demandGroupName(typed: string, shortest = 1): string {
  const name = typed.trim()
  const isAllowed = name.length >= shortest && isGroupName(name) && !containsProfanity(name) && keyOf(name) !== GAME
  return isAllowed ? name : refuse(422)
}
