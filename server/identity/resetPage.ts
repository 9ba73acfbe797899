import type { FastifyInstance } from 'fastify'
import type { Context } from '../context'
import { originOf } from '../limits'
import { textOf } from '../values'
import { IdentityRefusal, resetPassword } from './accounts'

const page = (content: string) => `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Quillmere</title><style>body{font:18px sans-serif;background:#3366c9;color:#fff;display:grid;place-content:center;min-height:90vh;text-align:center}
input,button{font:inherit;padding:.6em;border-radius:.5em;border:2px solid #2a1a3a}button{background:#57b84a;color:#fff}</style>${content}`

const form = (message = 'Choose a new password.') =>
  page(
    `<form method="post"><p>${message}</p><input name="password" type="password" minlength="6" required autofocus> <button>OK</button></form>`,
  )

/** Where the link of a reset mail leads. */
export function addResetPage(app: FastifyInstance, context: Context): void {
  app.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string', bodyLimit: 10_000 }, (_asked, text, done) =>
    done(null, Object.fromEntries(new URLSearchParams(text as string))),
  )
  app.get('/identity/reset', async (_asked, reply) => reply.type('text/html').header('Referrer-Policy', 'no-referrer').send(form()))
  app.post<{ Body: { password?: unknown } | undefined; Querystring: { secret?: unknown } }>('/identity/reset', async (asked, reply) => {
    reply.type('text/html').header('Referrer-Policy', 'no-referrer')
    try {
      await resetPassword({ ...context, origin: originOf(asked.ip) }, textOf(asked.query.secret), textOf(asked.body?.password))
      return reply.send(page('<p>Your new password is set. You can log in with it now.</p>'))
    } catch (error) {
      if (!(error instanceof IdentityRefusal)) throw error
      reply.status(400)
      if (error.code === 'auth/weak-password') return reply.send(form('Please choose a longer one.'))
      return reply.send(page('<p>This link has been used or is too old. Ask for a new one in the game.</p>'))
    }
  })
}
