import Fastify, { type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify'
import { keepUpWithBattles } from './arena/dueBattles'
import { readBodies } from './bodies/reader'
import { addSpiritPictures } from './chests/pictures'
import { turnContests } from './contests/turning'
import { type Context, Refusal } from './context'
import { addGameLinks } from './gameLinks'
import { addHealth } from './health'
import { findAsker } from './identity/asker'
import { hasSolved, setTask } from './identity/entry'
import { addResetPage } from './identity/resetPage'
import { addIdentity } from './identity/routes'
import { countedAs } from './known'
import { originOf } from './limits'
import { addPage } from './page'
import { keyOf, type Player } from './players/players'
import { requests } from './requests'
import { course } from './requests/fields'
import { demandRoomFor } from './requests/limits'
import type { Request } from './requests/request'
import { addServerTime } from './requests/serverTime'
import { addStudentTables } from './requests/students'
import { sendText, sendZipped, Zipped } from './zipped'

const MEGABYTE = 1024 * 1024
/** For whoever looks up why a player complains. */
const askedBy = new WeakMap<FastifyRequest, string>()

export function createApp(context: Context): FastifyInstance {
  const app = Fastify({
    bodyLimit: MEGABYTE,
    // Nobody keeps a request open for ever, but a slow line takes minutes for the game of a year.
    requestTimeout: 600_000,
    trustProxy: (_address, distance) => distance < context.settings.proxies,
    ajv: { customOptions: { coerceTypes: false, removeAdditional: false, allowUnionTypes: true } },
    frameworkErrors: (_error, _asked, reply: FastifyReply) => void reply.status(400).send(''),
  })
  app.setErrorHandler((error: Error & { statusCode?: number; code?: string }, asked, reply) => {
    const status = statusOf(error)
    // Only the stack: the error of a query also carries its values, and secrets among them.
    if (status >= 500) console.error(`${asked.routeOptions.url}: ${error.stack}\n  asked by ${askedBy.get(asked) ?? asked.ip}`)
    if (error instanceof Refusal && error.seconds) reply.header('Retry-After', error.seconds)
    if (error instanceof Refusal && error.isCrowded) reply.header('Entry-Task', setTask(context))
    return reply.status(status).send('')
  })
  app.setNotFoundHandler((_asked, reply) => reply.status(404).send(''))
  allowOtherPages(app)
  readBodies(app, context)
  protectPage(app)
  const { configuration, tutorialArenaOpponent } = context.settings
  app.get('/configuration', async () => ({ tutorial_arena_opponent: tutorialArenaOpponent, ...configuration }))
  for (const request of Object.values(requests)) addRequest(app, context, request)
  addIdentity(app, context)
  addResetPage(app, context)
  addServerTime(app, context)
  addHealth(app, context)
  addStudentTables(app, context)
  addSpiritPictures(app)
  addGameLinks(app, context.settings)
  addPage(app, context.settings.page)
  return app
}

/** The database's codes for values that it can't hold, like a text with a zero in it, and for rows of a player who has just left. */
const isBadValue = (code = '') => /^22\w{3}$|^23503$/.test(code)

function statusOf(error: Error & { statusCode?: number; code?: string }): number {
  if (error instanceof Refusal) return error.status
  // A body nested so deep that no game has written it ends in a range error.
  return error.statusCode ?? (isBadValue(error.code) || error instanceof RangeError ? 400 : 500)
}

function addRequest(
  app: FastifyInstance,
  context: Context,
  { name, who, fields, required, limit, tokenIn, isList, evenBanned, strangers = 401, answer }: Request,
): void {
  if (!limit) throw new Error(`The request "${name}" has no limit.`)
  const bodyLimit = limit === 'reads' ? MEGABYTE : limit.kilobytes * 1000
  const schema = { body: { type: 'object', properties: fields, required } }
  const isOfCourse = fields.language?.enum === course.enum
  app.post<{ Body: Record<string, unknown> }>(
    `/api/quillmere/${name}`,
    { schema, bodyLimit, ...(isList && { preValidation: readList([...Object.keys(fields), 'id_token']) }) },
    async (asked, reply) => {
      const now = context.clock.now()
      const { id_token = tokenIn && (asked.body[tokenIn] as { id_token?: unknown }).id_token, ...body } = asked.body
      // Where nobody has to say who he is, whoever does may hear more.
      const asker = id_token ? await findAsker(context, id_token, now, body.language) : undefined
      if (who !== 'anyone' && !asker) throw new Refusal(strangers)
      const { account, player, days = 0 } = asker ?? {}
      if (player) askedBy.set(asked, player.username)
      if (who === 'player' && (!player || (player.banned && !evenBanned))) throw new Refusal(403)
      if (player && !Object.hasOwn(fields, 'username') && !names(body.username, player)) throw new Refusal(403)
      const sender = { account, days, address: originOf(asked.ip) }
      if (limit !== 'reads') await demandRoomFor(context.store, { name, limit, body, sender }, now)
      await keepUpWithBattles(context.store, now)
      if (isOfCourse && body.language) await turnContests(context, body.language as string, now)
      const isLetIn = await hasSolved(context, asked.headers['entry-solution'])
      const result = await answer({ ...context, body, now, account, player, sender, origin: countedAs(sender), isLetIn } as never)
      reply.type('application/json')
      return result instanceof Zipped ? sendZipped(asked, reply, result) : sendText(asked, reply, JSON.stringify(result ?? null))
    },
  )
}

const readList = (names: readonly string[]) => async (asked: FastifyRequest) => {
  if (Array.isArray(asked.body))
    asked.body = Object.fromEntries(asked.body.slice(0, names.length).map((value, place) => [names[place], value]))
}

/** A request may leave out who asks, but not claim to be somebody else. */
const names = (username: unknown, player: Player): boolean =>
  username === undefined || username === null || (typeof username === 'string' && keyOf(username) === player.key)

/**
 * Nobody frames the game, guesses the kind of a file or brings a script of his own. Pictures, sounds and connections may lie elsewhere: news
 * show pictures of any address, and the game's settings name other servers.
 */
function protectPage(app: FastifyInstance): void {
  const policy = {
    'default-src': "'self'",
    'script-src': "'self'",
    'style-src': "'self' 'unsafe-inline'",
    'img-src': '* data: blob:',
    'media-src': '* data: blob:',
    'font-src': "'self' data:",
    'connect-src': '* data: blob:',
    'object-src': "'none'",
    'base-uri': "'none'",
    'frame-ancestors': "'none'",
  }
  const headers = {
    'Content-Security-Policy': Object.entries(policy)
      .map(pair => pair.join(' '))
      .join('; '),
    'X-Content-Type-Options': 'nosniff',
    'X-Frame-Options': 'DENY',
    'Referrer-Policy': 'no-referrer',
  }
  app.addHook('onRequest', async (_asked, reply) => void reply.headers(headers))
}

/** The page may come from elsewhere while the game is being worked on. The one cookie is read for the server's own page only, so this opens nothing. */
function allowOtherPages(app: FastifyInstance): void {
  app.addHook('onRequest', async (asked, reply) => {
    reply.header('Access-Control-Allow-Origin', '*').header('Access-Control-Expose-Headers', 'Retry-After, Entry-Task')
    if (asked.method !== 'OPTIONS') return
    await reply
      .header('Access-Control-Allow-Headers', 'Content-Type, Content-Encoding, Authorization, Entry-Solution')
      .header('Access-Control-Max-Age', '86400')
      .status(204)
      .send()
  })
}
