import { courseKey } from '../../src/rules/course/studyLanguages'
import { removePlayer } from '../players/leaving'
import { isOfficial } from '../players/names'
import { placesOf } from '../players/places'
import { findPlayer, keyOf } from '../players/players'
import { profileOf } from '../players/profiles'
import { isSimulated } from '../simulated/players'
import { course, name, optional } from './fields'
import { changes, reads } from './limits'
import { request } from './request'

export const doesUserExist = request(
  'does-user-exist',
  { who: 'anyone', body: { username: name }, limit: reads },
  async ({ body: { username }, store }) =>
    Boolean(isSimulated(keyOf(username)) || isOfficial(keyOf(username)) || (await findPlayer(store, username))),
)

/**
 * By course: whether the player has a game there, its grade and its right answers. One that was left for another before the first
 * beast had come was begun by mistake.
 */
export const getLanguages = request(
  'get-languages',
  { who: 'player', body: { language: optional(course) }, limit: reads },
  async ({ body, player, store }) => {
    const games = await store.query<{ language: string; grade: unknown; correct: unknown }>(
      `select language, summary -> 'grade' as grade, summary -> 'questionsAnsweredCorrectly' as correct from games
     where player = $1 and not coalesce(language <> $2 and summary @> '{"grade": 0, "xp": 0, "beasts": 0}', false)`,
      [player.key, body.language],
    )
    return Object.fromEntries(
      games.flatMap(({ language, grade, correct }): [string, unknown][] => {
        const key = courseKey(language)
        return [
          [key, true],
          [`${key}_grade`, grade ?? 0],
          [`${key}_questions_answered_correctly`, correct ?? 0],
        ]
      }),
    )
  },
)

/** An account without a player counts as done, so that a lost answer can be asked for again. */
export const deleteUser = request(
  'delete-user',
  { who: 'account', body: {}, limit: changes(60) },
  async ({ account, player, store, settings, now }) => {
    await removePlayer({ store, settings }, account, player, now)
    return true
  },
)

/** Anybody's profile. Null when there is no such player in the course. */
export const getUserProfile = request(
  'get-user-profile',
  { who: 'player', body: { language: course, username: name }, limit: reads },
  async ({ body: { language, username }, store, now }) => profileOf(store, username, language, now),
)

/** As many as stand side by side while the game changes its course. */
const MOST_LINES = 4

/** What the player is best at in a course, the best place first. */
export const getUserRankingData = request(
  'get-user-ranking-data',
  { who: 'player', body: { language: course, amount: optional({ type: 'integer' }) }, limit: reads },
  async ({ body: { language }, player, store, now }) => {
    const places = await placesOf(store, player.key, language, now)
    return places
      .sort((one, other) => one.rank / one.total - other.rank / other.total)
      .slice(0, MOST_LINES)
      .map(({ key, value, rank, total }) => ({
        username: player.username,
        key,
        [key]: value,
        rank,
        percentile: Math.ceil((100 * rank) / total),
      }))
  },
)
