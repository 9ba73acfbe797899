import { classNameOf, classOf, classSizes, isAutomatic, setClassOf } from '../classes/members'
import { classCompetition } from '../classes/totals'
import { refuse } from '../context'
import { findPlayer, keyOf, lockPlayer } from '../players/players'
import { anything, course, name, optional, request } from '../request'
import { automaticClasses } from '../simulated/players'

/** The name of a player's class, "" for none, and its course. */
export const getUserClass = request<{ language: string; username: string }>(
  'anyone',
  { language: course, username: name },
  async ({ body: { language, username }, store }) => {
    const player = await findPlayer(store, username)
    const key = player && (await classOf(store, player.key, language))
    return [key ? await classNameOf(store, key) : '', language]
  },
)

/** "007" is digits too, but it stands for no class at all. */
const isPlaced = (key: string) => isAutomatic(key) && !key.startsWith('0')

/** So many still know each other. When all automatic classes are full, the next one opens. */
const FULL_CLASS = 100

/** Puts a player without a class into the automatic one that has the fewest. */
export const placeInClass = request<{ language: string; name?: string }>(
  'player',
  { language: course, name: optional(name) },
  async ({ body, player, store, now }) =>
    store.tx(async inner => {
      const { language, name = player.key } = body
      if (keyOf(name) !== player.key) refuse(403)
      await lockPlayer(inner, player.key)
      const own = await classOf(inner, player.key, language)
      if (own) return classNameOf(inner, own)
      const sizes = await classSizes(inner, language)
      const classes = [...new Set([...automaticClasses, ...[...sizes.keys()].filter(isPlaced)])]
      const sizeOf = (key: string) => sizes.get(key) ?? 0
      const smallest = classes.reduce((best, key) => (sizeOf(key) < sizeOf(best) ? key : best))
      const chosen = sizeOf(smallest) < FULL_CLASS ? smallest : String(Math.max(...classes.map(Number)) + 1)
      await setClassOf(inner, player.key, language, chosen, now)
      return chosen
    }),
)

/** The competitions of any class; without a name those of the player's own. */
export const getClassCompetitionTotals = request<{ language: string; className?: string | number | null }>(
  'player',
  { language: course, className: optional(anything) },
  async ({ body: { language, className }, player, store, now }) => {
    const key = className ? keyOf(String(className)) : await classOf(store, player.key, language)
    return classCompetition(store, language, key ?? refuse(404), now)
  },
)

const milestones = ['entrance', 'graduation', 'defeatedDirector', 'speechGraduation', 'legendarySpirit']

/** Counts once for each player and kind, however often it comes. */
export const postClassMilestone = request<{ language: string; which: string }>(
  'player',
  { language: course, which: { enum: milestones } },
  async ({ body: { language, which }, player, store, now }) => {
    await store.query('insert into milestones values ($1, $2, $3, $4) on conflict do nothing', [player.key, language, which, now])
    return true
  },
)
