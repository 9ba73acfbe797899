/*
 * Serves the page on which a player chooses a new password. A GET shows the form, and a POST hands
 * the password to `resetPassword` and answers with a confirmation, the form again or a note that
 * the link is spent. The form names no target, so the browser posts it to the address it is on,
 * and the secret and the language come in the query both times.
 */
import type { FastifyInstance } from 'fastify'
import { spanishMails } from '../../src/rules/texts/spanish/mails'
import type { Context } from '../context'
import { originOf } from '../limits'
import { textOf } from '../values'
import { IdentityRefusal, resetPassword } from './accounts'

/**
 * The English sentences are themselves the keys of the Spanish ones, so one without a translation
 * doesn't compile.
 */
type Words = keyof typeof spanishMails
type Query = { secret?: unknown; language?: unknown }

/**
 * Anything but exactly `es`, a missing or repeated parameter too, gives English. Nothing here is
 * escaped: only fixed texts may go into the markup, never a value of the request.
 */
const pageIn = (language: unknown) => {
  const isSpanish = language === 'es'
  const page = (words: Words, more = '') => `<!doctype html><html lang="${isSpanish ? 'es' : 'en'}"><meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Quillmere</title><style>body{font:18px sans-serif;background:#3366c9;color:#fff;display:grid;place-content:center;min-height:90vh;text-align:center}
input,button{font:inherit;padding:.6em;border-radius:.5em;border:2px solid #2a1a3a}button{background:#57b84a;color:#fff}</style>
<form method="post"><p>${isSpanish ? spanishMails[words] : words}</p>${more}</form>`
  const form = (words: Words) => page(words, '<input name="password" type="password" minlength="6" required autofocus> <button>OK</button>')
  return { page, form }
}

/** Where the link of a reset mail leads. */
export function addResetPage(app: FastifyInstance, context: Context): void {
  // Here alone a form is read.
  app.register(async page => addPages(page, context))
}

function addPages(app: FastifyInstance, context: Context): void {
  // Of a field that is sent twice the last one counts.
  app.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string', bodyLimit: 10_000 }, (_asked, text, done) =>
    done(null, Object.fromEntries(new URLSearchParams(text as string))),
  )
  // The secret isn't looked at yet, so a spent link shows the form as well. The address contains
  // it, and `no-referrer` keeps the browser from passing that address on.
  app.get<{ Querystring: Query }>('/identity/reset', async (asked, reply) =>
    reply.type('text/html').header('Referrer-Policy', 'no-referrer').send(pageIn(asked.query.language).form('Choose a new password.')),
  )
  app.post<{ Body: { password?: unknown } | undefined; Querystring: Query }>('/identity/reset', async (asked, reply) => {
    const { page, form } = pageIn(asked.query.language)
    reply.type('text/html').header('Referrer-Policy', 'no-referrer')
    try {
      await resetPassword({ ...context, origin: originOf(asked.ip) }, textOf(asked.query.secret), textOf(asked.body?.password))
      return reply.send(page('Your new password is set. You can log in with it now.'))
    } catch (error) {
      if (!(error instanceof IdentityRefusal)) throw error
      reply.status(400)
      // Only this refusal can be mended by typing again, so only here does the form come back.
      if (error.code === 'auth/weak-password') return reply.send(form('Please choose a longer one.'))
      return reply.send(page('This link has been used or is too old. Ask for a new one in the game.'))
    }
  })
}
