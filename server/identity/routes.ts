/*
 * Offers each sign-in operation as a POST route under `/identity/`. A request is checked against
 * the schema, filled up with defaults and given its cookie, and then the operation runs, mostly by
 * calling `accounts`. Refusals come back as status 400 with a `code`, other errors are thrown on
 * to Fastify.
 */
import type { FastifyInstance } from 'fastify'
import { localAddress } from '../address'
import { type Context, Refusal } from '../context'
import { originOf } from '../limits'
import { devices } from '../requests/fields'
import * as accounts from './accounts'
import { hasSolved, setTask } from './entry'
import { type PageCookie, pageCookie } from './pageCookie'

type Fields = {
  refresh?: string
  email?: string
  password?: string
  displayName?: string
  devices?: string[]
  address: string
  cookie: PageCookie
}
const { IdentityRefusal } = accounts

/**
 * The keys are the last part of the path. Fields are `Required` because the route has put in empty
 * values for whatever the body left out.
 */
const operations: Record<string, (context: accounts.Asking, fields: Required<Fields>) => Promise<unknown>> = {
  'sign-in-anonymously': context => accounts.signInAnonymously(context),
  'sign-in': (context, { email, password, devices }) => accounts.signIn(context, email, password, devices),
  token: async (context, { refresh, cookie }) => {
    const answer = await accounts.freshToken(context, refresh)
    // Only after `freshToken` has succeeded: a refused `refresh` throws before this and leaves the
    // browser's cookie as it was.
    cookie.set(refresh)
    return answer
  },
  'create-email-account': (context, { refresh, email, password }) => accounts.createEmailAccount(context, refresh, email, password),
  'set-display-name': (context, { refresh, displayName }) => accounts.setDisplayName(context, refresh, displayName),
  'set-password': (context, { refresh, password }) => accounts.setPassword(context, refresh, password),
  'send-reset-mail': (context, { email, address }) => accounts.sendResetMail(context, email, address),
  'come-back': async (context, { cookie }) => {
    const session = await accounts.comeBack(context, cookie.secret)
    // Without a session this clears the cookie, so that the browser doesn't keep offering one that
    // opens nothing.
    cookie.set(session?.refresh)
    return session
  },
  'sign-out': async (context, { refresh, cookie }) => {
    // The page's store and its cookie may name different sessions, or one of them none, so both
    // are handed over.
    await accounts.signOut(context, [refresh, cookie.secret])
    cookie.set()
    return true
  },
}

const fields = ['refresh', 'email', 'password', 'displayName'] as const
/**
 * No field is required, and each of the four texts may have up to 320 characters.
 */
const properties = { ...Object.fromEntries(fields.map(field => [field, { type: 'string', maxLength: 320 }])), devices }

/** The sign-in service. Unlike the game's requests it says what was wrong, in `code`. */
export function addIdentity(app: FastifyInstance, context: Context): void {
  for (const [operation, run] of Object.entries(operations)) {
    app.post<{ Body: Fields }>(
      `/identity/${operation}`,
      { schema: { body: { type: 'object', properties } }, bodyLimit: 10_000 },
      async (asked, reply) => {
        // The address that a request claims to be sent to is anybody's to choose: a mail must not repeat it.
        const address = context.settings.address ?? localAddress(app)
        // The order matters: the body replaces the defaults, while `address` and `cookie` come
        // after it and can't be replaced by fields of the same name.
        const given = {
          refresh: '',
          email: '',
          password: '',
          displayName: '',
          devices: [],
          ...asked.body,
          address,
          cookie: pageCookie(asked, reply, context.settings.address),
        }
        try {
          const isLetIn = await hasSolved(context, asked.headers['entry-solution'])
          // Turned into text here because Fastify sends a bare `null` as an empty body, which the
          // page couldn't parse; `come-back` may answer `null`.
          return reply.send(JSON.stringify(await run({ ...context, origin: originOf(asked.ip), isLetIn }, given)))
        } catch (error) {
          // The header has to be set before the reply is sent. A later request can bring the
          // solution in `entry-solution`, and `checkPassword` then leaves out the pause for a
          // crowded address, but not the one for the name.
          if (error instanceof IdentityRefusal && error.isCrowded) reply.header('Entry-Task', setTask(context))
          if (error instanceof IdentityRefusal) return reply.status(400).send({ code: error.code, seconds: error.seconds })
          // Limits refuse with the general `Refusal`, which has no `code`, so it is given one
          // here.
          if (error instanceof Refusal && error.status === 429)
            return reply.status(400).send({ code: 'auth/too-many-requests', seconds: error.seconds })
          throw error
        }
      },
    )
  }
}
