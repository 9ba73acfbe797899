import { promisify } from 'node:util'
import { constants, gzip, gzipSync } from 'node:zlib'
import type { FastifyReply, FastifyRequest } from 'fastify'

/** An answer that is the same for everybody, compressed once. */
export class Zipped<Content = unknown> {
  /** What the JSON in it tells. */
  declare readonly content?: Content
  readonly plain: Buffer
  private gzip?: Buffer
  constructor(content: Buffer | string) {
    this.plain = Buffer.from(content)
  }
  get zipped(): Buffer {
    this.gzip ??= gzipSync(this.plain)
    return this.gzip
  }
}

export const readsZipped = (asked: FastifyRequest): boolean => /\bgzip\b/.test(String(asked.headers['accept-encoding'] ?? ''))

export function sendZipped(asked: FastifyRequest, reply: FastifyReply, content: Zipped): FastifyReply {
  reply.header('Vary', 'Accept-Encoding')
  return readsZipped(asked) ? reply.header('Content-Encoding', 'gzip').send(content.zipped) : reply.send(content.plain)
}

/** From this length on it takes longer to send a text than to compress it. */
const LONG = 50_000
const zip = promisify<string, { level: number }, Buffer>(gzip)

export async function sendText(asked: FastifyRequest, reply: FastifyReply, text: string): Promise<FastifyReply> {
  if (text.length < LONG || !readsZipped(asked)) return reply.send(text)
  return reply.header('Content-Encoding', 'gzip').send(await zip(text, { level: constants.Z_BEST_SPEED }))
}
