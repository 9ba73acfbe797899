import { extname, resolve } from 'node:path'
import { pipeline, type Readable } from 'node:stream'
import { createGzip } from 'node:zlib'
import files from '@fastify/static'
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { readsZipped } from './zipped'

/** Hands out the built game, its texts in the shorter copies that the build has put beside them. */
export function addPage(app: FastifyInstance, folder = 'dist'): void {
  void app.register(async page => {
    await page.register(files, {
      root: resolve(folder),
      serve: false,
      preCompressed: true,
      cacheControl: false,
      suppressWarning: true,
      setHeaders: (reply, path) => void reply.header('Cache-Control', cachingOf(path)),
    })
    page.addHook('onSend', zipText)
    page.get<{ Params: { '*': string } }>('/*', (asked, reply) => {
      const path = asked.params['*']
      // Links into the game have a path too, but no ending.
      const isLink = !extname(path) && !/^(api|identity)\//.test(path)
      return reply.sendFile(isLink ? 'index.html' : path)
    })
  })
}

/** Files that carry a fingerprint in their name never change. */
const cachingOf = (path: string) => (/[.-][0-9a-f]{32}\./.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache')

/** Browsers read the shorter copies only from https. */
async function zipText(asked: FastifyRequest, reply: FastifyReply, content: unknown): Promise<unknown> {
  const isText = /^text\/|javascript|json/.test(String(reply.getHeader('content-type')))
  if (reply.statusCode !== 200 || !isText || reply.hasHeader('content-encoding') || !readsZipped(asked)) return content
  reply.header('Content-Encoding', 'gzip').removeHeader('content-length')
  return pipeline(content as Readable, createGzip(), () => {})
}
