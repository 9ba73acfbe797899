import { containsProfanity } from '../../src/rules/social/profanity'
import { isGroupName } from '../../src/rules/social/userNames'
import { refuse } from '../context'
import { keyOf } from './players'

/** The game itself writes under this name. */
export const GAME = 'quillmere'

/** The name of a new clan or tournament. 422 says that none can be called so. */
export function demandGroupName(typed: string, shortest = 1): string {
  const name = typed.trim()
  const isAllowed = name.length >= shortest && isGroupName(name) && !containsProfanity(name) && keyOf(name) !== GAME
  return isAllowed ? name : refuse(422)
}
