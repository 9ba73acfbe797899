import type { FastifyReply, FastifyRequest } from 'fastify'
import { DAY, SECOND } from '../../src/rules/clock'

/** No browser keeps a cookie for longer. */
export const COOKIE_LIFE = 400 * DAY
const NAME = 'player'
/** Tells the page's scripts that there is one: whoever is new needn't wait for an answer. */
const SIGN = 'known'

export type PageCookie = {
  /** Of a session. */
  secret: string
  /** Without a secret the browser forgets it. */
  set: (secret?: string) => void
}

/**
 * Some browsers clear away what a page has stored after a week without a visit, but not what its server has set. This cookie tells who plays
 * there. No script can read it, no other site can have it sent, and it opens nothing but a new session.
 */
export function pageCookie(asked: FastifyRequest, reply: FastifyReply, address?: string): PageCookie {
  const isOwn = isFromOwnPage(asked, address)
  const isSecure = asked.headers.origin?.startsWith('https:')
  const secret = isOwn ? (new RegExp(`(?:^|; )${NAME}=([\\w-]+)`).exec(asked.headers.cookie ?? '')?.[1] ?? '') : ''
  return {
    secret,
    set(next = '') {
      // The game for phones keeps its own store.
      if (!isOwn || !(next || secret)) return
      const life = next ? COOKIE_LIFE / SECOND : 0
      const rules = `Max-Age=${life}; SameSite=Strict${isSecure ? '; Secure' : ''}`
      reply.header('Set-Cookie', [`${NAME}=${next}; Path=/identity/; HttpOnly; ${rules}`, `${SIGN}=${next && 1}; Path=/; ${rules}`])
    },
  }
}

/** Other pages of the same site get the browser to send the cookie too. Over a plain address only the older of both headers comes. */
function isFromOwnPage({ headers, host }: FastifyRequest, address?: string): boolean {
  const from = headers['sec-fetch-site']
  if (from) return from === 'same-origin'
  const { origin = '' } = headers
  return URL.canParse(origin) && [host, address && new URL(address).host].includes(new URL(origin).host)
}
