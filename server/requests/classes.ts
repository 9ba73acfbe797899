import { containsProfanity } from '../../src/rules/social/profanity'
import { checkCreateClassName } from '../../src/rules/social/userNames'
import { classNameOf, classOf, classSizes, isAutomatic, setClassOf } from '../classes/members'
import { removeClass } from '../classes/removal'
import { classCompetition, lastPlaces } from '../classes/totals'
import { refuse } from '../context'
import { demandPassword } from '../identity/logins'
import { hashPassword } from '../identity/passwords'
import { findPlayer, keyOf, lockPlayer } from '../players/players'
import { automaticClasses } from '../simulated/players'
import { anything, course, name, number, optional, text } from './fields'
import { adds, changes, reads } from './limits'
import { request } from './request'

/** The name of a player's class, "" for none, and its course. */
export const getUserClass = request(
  'get-user-class',
  { who: 'anyone', body: { language: course, username: name }, limit: reads },
  async ({ body: { language, username }, store }) => {
    const player = await findPlayer(store, username)
    const key = player && (await classOf(store, player.key, language))
    return [key ? await classNameOf(store, key) : '', language]
  },
)

/** So many still know each other. When all automatic classes are full, the next one opens. */
const FULL_CLASS = 100

/** Puts a player without a class into the automatic one that has the fewest. */
export const placeInClass = request(
  'place-in-class',
  { who: 'player', body: { language: course, name: optional(name) }, limit: changes() },
  async ({ body, player, store, now }) =>
    store.tx(async inner => {
      const { language, name = player.key } = body
      if (keyOf(name) !== player.key) refuse(403)
      await lockPlayer(inner, player.key)
      const own = await classOf(inner, player.key, language)
      if (own) return classNameOf(inner, own)
      const sizes = await classSizes(inner, language)
      const classes = [...new Set([...automaticClasses, ...[...sizes.keys()].filter(isAutomatic)])]
      const sizeOf = (key: string) => sizes.get(key) ?? 0
      const smallest = classes.reduce((best, key) => (sizeOf(key) < sizeOf(best) ? key : best))
      const chosen = sizeOf(smallest) < FULL_CLASS ? smallest : String(Math.max(...classes.map(Number)) + 1)
      await setClassOf(inner, player.key, language, chosen, now)
      return chosen
    }),
)

/** The competitions of any class; without a name those of the player's own. */
export const getClassCompetitionTotals = request(
  'get-class-competition-totals',
  { who: 'player', body: { language: course, className: optional(anything) }, limit: reads },
  async ({ body: { language, className }, player, store, now }) => {
    const own = await classOf(store, player.key, language)
    const key = className ? keyOf(className) : (own ?? refuse(404))
    const totals = await classCompetition(store, language, key, now)
    if (key !== own) return totals
    return {
      ...totals,
      classObj: { ...totals.classObj, last_places: await lastPlaces(store, player, language, now, new Map([[key, totals]])) },
    }
  },
)

const milestones = ['entrance', 'graduation', 'defeatedDirector', 'speechGraduation', 'legendarySpirit'] as const

/** Counts once for each player and kind, however often it comes. */
export const postClassMilestone = request(
  'post-class-milestone',
  { who: 'player', body: { language: course, which: { enum: milestones } }, limit: changes(), more: ['className'] },
  async ({ body: { language, which }, player, store, now }) => {
    await store.query('insert into milestones values ($1, $2, $3, $4) on conflict do nothing', [player.key, language, which, now])
    return true
  },
)

type ClassRow = { key: string; password: string; students_max: number; creator: string }

/** What opens the administrators' doors in the game can't be had by a form, nor the names of the chat's other rooms. */
const reserved = ['admin', 'global', 'practice', 'clan']

/** Makes a class whose maker runs it and belongs to it. False when the name can't be had. */
export const createClass = request(
  'create-class',
  {
    who: 'player',
    body: {
      language: course,
      name: { type: 'string', minLength: 4, maxLength: 16 },
      password: { type: 'string', minLength: 4, maxLength: 16 },
      type: { enum: ['basic'] },
      students_max: { type: 'integer', minimum: 1, maximum: 100 },
      expiration: number,
    },
    limit: adds(60, 5),
    more: ['date_created'],
  },
  async ({ body, player, store, now, origin }) => {
    const key = keyOf(body.name)
    if (!checkCreateClassName(body.name)) refuse(400)
    if (reserved.includes(key) || containsProfanity(body.name)) return false
    const password = await hashPassword({ origin, name: player.key }, body.password)
    return store.tx(async inner => {
      await inner.query(
        `insert into classes (key, name, language, password, type, students_max, creator, expiration, created)
         values ($1, $2, $3, $4, $5, $6, $7, $8, $9) on conflict do nothing`,
        [key, body.name, body.language, password, body.type, body.students_max, player.key, body.expiration, now],
      )
      const [made] = await inner.query<{ creator: string; language: string }>('select creator, language from classes where key = $1', [key])
      if (made?.creator !== player.key || made.language !== body.language) return false
      await setClassOf(inner, player.key, body.language, key, now)
      return true
    })
  },
)

/** Moves the player into a class, if the password is right and there is room. */
export const joinClass = request(
  'join-class',
  { who: 'player', body: { language: course, className: name, password: text }, limit: changes(), more: ['oldClass'] },
  async ({ body: { language, className, password }, player, store, clock, tokens, now, origin, isLetIn }) => {
    const key = keyOf(className)
    const [found] = await store.query<ClassRow>('select * from classes where key = $1 and language = $2', [key, language])
    const room = found && { id: key, password: found.password }
    await demandPassword({ store, clock, tokens, origin, isLetIn }, { name: `class:${key}:${player.key}`, typed: password, account: room })
    return store.tx(async inner => {
      const [room] = await inner.query<ClassRow>('select * from classes where key = $1 for update', [key])
      if (!room) refuse(401)
      if ((await classOf(inner, player.key, language)) === key) return true
      const [members] = await inner.query<{ count: number }>(
        'select count(*) as count from class_members where language = $1 and class = $2',
        [language, key],
      )
      if (members!.count >= room.students_max) refuse(406)
      await setClassOf(inner, player.key, language, key, now)
      return true
    })
  },
)

/** Only its maker can delete a class. One that is gone already counts as deleted, so that a lost answer can be asked for again. */
export const deleteClass = request(
  'delete-class',
  { who: 'player', body: { language: course, className: name }, limit: changes(), more: ['server'] },
  async ({ body: { language, className }, player, store, now }) =>
    store.tx(async inner => {
      const key = keyOf(className)
      const [found] = await inner.query<ClassRow>('select * from classes where key = $1 and language = $2 for update', [key, language])
      if (!found) return true
      if (found.creator !== player.key) refuse(403)
      await removeClass(inner, key, now)
      return true
    }),
)

export const getAdminUsername = request(
  'get-admin-username',
  { who: 'player', body: { language: course, className: name }, limit: reads },
  async ({ body: { language, className }, player, store }) => {
    const own = await store.query('select key from classes where key = $1 and language = $2 and creator = $3', [
      keyOf(className),
      language,
      player.key,
    ])
    return own.length > 0 && 'isAdmin'
  },
)
