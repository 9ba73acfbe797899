import { existsSync, readFileSync, statSync } from 'node:fs'
import { extname, join, normalize, sep } from 'node:path'
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { sendZipped, Zipped } from './zipped'

const types = new Map([
  ['.html', 'text/html; charset=utf-8'],
  ['.js', 'text/javascript; charset=utf-8'],
  ['.json', 'application/json'],
  ['.css', 'text/css'],
  ['.png', 'image/png'],
  ['.ico', 'image/x-icon'],
  ['.mp3', 'audio/mpeg'],
  ['.woff2', 'font/woff2'],
])
const compressed = new Set(['.html', '.js', '.json', '.css'])

type File = { content: Buffer | Zipped; type: string }
const files = new Map<string, File>()

function open(path: string): File {
  const key = `${path} ${statSync(path).mtimeMs}`
  const known = files.get(key)
  if (known) return known
  const ending = extname(path)
  const content = readFileSync(path)
  const type = types.get(ending) ?? 'application/octet-stream'
  const shorter = `${path}.br`
  const zip = () => new Zipped(content, existsSync(shorter) ? readFileSync(shorter) : undefined)
  const file = { content: compressed.has(ending) ? zip() : content, type }
  files.set(key, file)
  return file
}

/** Hands out the built game. Files that carry a fingerprint in their name never change. */
export function addPage(app: FastifyInstance, folder = 'dist'): void {
  app.get('/*', async (asked, reply) => {
    const wanted = normalize(decodeURIComponent(asked.url.split('?')[0]!))
    const path = join(folder, wanted)
    const isFile = path.startsWith(folder + sep) && existsSync(path) && statSync(path).isFile()
    // Links into the game have a path too, but no ending.
    const isLink = !extname(wanted) && !/^\/(api|identity)\//.test(wanted) && existsSync(join(folder, 'index.html'))
    if (!isFile && !isLink) return reply.status(404).send('')
    const { content, type } = open(isFile ? path : join(folder, 'index.html'))
    const isForever = /[.-][0-9a-f]{32}\./.test(wanted)
    reply.header('Cache-Control', isForever ? 'public, max-age=31536000, immutable' : 'no-cache').type(type)
    return content instanceof Zipped ? sendZipped(asked, reply, content) : sendPart(asked, reply, content)
  })
}

/** Sends as much of a file as was asked for: some browsers play no sound that they can't fetch in parts. */
function sendPart(asked: FastifyRequest, reply: FastifyReply, content: Buffer): FastifyReply {
  reply.header('Accept-Ranges', 'bytes')
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(asked.headers.range ?? '') ?? []
  const first = Number(from)
  const last = Math.min(Number(to || Infinity), content.length - 1)
  if (from === undefined || first > last) return reply.send(content)
  return reply
    .status(206)
    .header('Content-Range', `bytes ${first}-${last}/${content.length}`)
    .send(content.subarray(first, last + 1))
}
