import type { IncomingMessage } from 'node:http'
import { promisify } from 'node:util'
import { constants, gunzip, gunzipSync } from 'node:zlib'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { SECOND } from '../../src/rules/clock'
import { type Context, refuse } from '../context'
import { originOf } from '../limits'
import { aside, LONG } from './aside'
import { Load } from './underWay'

/** So long is what the game sends unpacked, with three bytes for each letter. */
const OF_STRANGERS = 30_000
/** So much is read to learn who sends. */
const BEGINNING = 1_000
/** Some browsers send the last words of a page without other headers. */
const ZIPPED = 'application/gzip'
const TOKEN = /[{,]\s*"id_token"\s*:\s*"([\w.-]+)"/
/** A line that brings less than this in so long is dead. The slowest one brings ten times as much. */
const STANDS_STILL = { bytes: 1_000, within: 15 * SECOND }
/** So much of a refused body is still let in, so that its sender hears why. */
const LET_IN = 40_000_000

const loads = new WeakMap<IncomingMessage, Load>()

/**
 * Reads what games send. Nothing is unfolded or parsed before it is known who sends it, what is under way at once is bounded, and a long
 * text holds nobody up.
 */
export function readBodies(app: FastifyInstance, { tokens, clock }: Context): void {
  const parse = promisify(app.getDefaultJsonParser('error', 'error')) as (asked: FastifyRequest, text: string) => Promise<unknown>
  app.addHook('onRequest', async (asked, reply) => {
    const load = new Load(originOf(asked.ip))
    loads.set(asked.raw, load)
    reply.raw.once('close', () => load.end())
  })

  /** The account whose token stands on a package, or at the beginning of what is sent. */
  function senderOf(beginning: Buffer, isZipped: boolean): string | undefined {
    try {
      const start = () => (isZipped ? gunzipSync(beginning, { finishFlush: constants.Z_SYNC_FLUSH }) : beginning)
      const token = (isZipped && nameOn(beginning)) || start().toString('latin1', 0, BEGINNING).match(TOKEN)?.[1]
      return tokens.read(token, clock.now())?.account
    } catch {
      return undefined
    }
  }

  // Nothing else is read, whatever its length: what is added later belongs to its own pages.
  app.removeAllContentTypeParsers()
  app.addContentTypeParser(['application/json', ZIPPED], async (asked: FastifyRequest, sent: IncomingMessage) => {
    const isZipped = asked.headers['content-encoding'] === 'gzip' || asked.headers['content-type'] === ZIPPED
    const load = loads.get(asked.raw)!
    const most = asked.routeOptions.bodyLimit
    let sender: string | undefined
    let longest = Math.min(most, OF_STRANGERS)
    const recognise = (beginning: Buffer) => {
      sender = senderOf(beginning, isZipped)
      if (!sender) return
      longest = most
      load.belongsTo(sender)
    }
    const received = await receive(sent, load, () => longest, recognise)
    if (isZipped && !sender) recognise(received.subarray(0, BEGINNING))
    const bytes = isZipped && received.length > 0 ? await unfold(received, longest) : received
    if (bytes !== received) load.add(bytes.length)
    return bytes.length > LONG ? aside({ origin: originOf(asked.ip), name: sender ?? '' }, 'body', bytes) : parse(asked, bytes.toString())
  })
}

/** The name of the file in a package, which stands before all that is packed. */
const nameOn = (zipped: Buffer): string | undefined =>
  zipped[3] === HAS_NAME ? zipped.toString('latin1', 10, zipped.indexOf(0, 10)) : undefined
const HAS_NAME = 8

/** Takes a body in as it comes. What is refused still runs out, so that its sender hears why and doesn't think that the line broke. */
async function receive(sent: IncomingMessage, load: Load, longest: () => number, recognise: (beginning: Buffer) => void): Promise<Buffer> {
  let whole: Buffer[] = []
  let pieces: Buffer[] = []
  let [size, noted, isKnown] = [0, 0, false]
  let refusal: unknown
  const timer = setTimeout(() => sent.destroy(), STANDS_STILL.within)
  const know = () => {
    isKnown = true
    recognise(Buffer.concat([...whole, ...pieces]).subarray(0, BEGINNING))
  }
  const take = (piece: Buffer) => {
    load.add(piece.length)
    pieces.push(piece)
    // Who sends something short is found out later.
    if (!isKnown && size > longest()) know()
    if (size > longest()) refuse(413)
    // Each piece costs more than its length: a thousand single bytes become one.
    if (pieces.length === 1000) [whole, pieces] = [[...whole, Buffer.concat(pieces)], []]
  }
  try {
    for await (const piece of sent as AsyncIterable<Buffer>) {
      size += piece.length
      if (size >= noted + STANDS_STILL.bytes) {
        noted = size
        timer.refresh()
      }
      if (refusal && size > LET_IN) break
      if (!refusal) {
        try {
          take(piece)
        } catch (error) {
          refusal = error
          whole = pieces = []
          load.end()
        }
      }
    }
  } catch {
    refuse(408)
  } finally {
    clearTimeout(timer)
  }
  if (refusal) throw refusal
  return Buffer.concat([...whole, ...pieces])
}

const unzip = promisify<Buffer, { maxOutputLength: number; chunkSize: number }, Buffer>(gunzip)

const unfold = (received: Buffer, longest: number): Promise<Buffer> =>
  unzip(received, { maxOutputLength: longest, chunkSize: 2 ** 18 }).catch((error: { code?: string }) =>
    refuse(error.code === 'ERR_BUFFER_TOO_LARGE' ? 413 : 400),
  )
