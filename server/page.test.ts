/*
 * Runs addPage on small temporary folders and checks what a browser gets: the encoding that fits
 * its request, the page for links, and no body for what it already holds.
 */
import { mkdtempSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { it } from 'node:test'
import { brotliCompressSync } from 'node:zlib'
import { expect } from 'expect'
import Fastify from 'fastify'
import { addPage } from './page'

it('sends a text as short as the browser can read it', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'quillmere-page-'))
  writeFileSync(join(folder, 'index.html'), 'Play')
  // Only a br copy lies beside the page, so the gzip answer below has to be packed by addPage's
  // onSend hook.
  writeFileSync(join(folder, 'index.html.br'), brotliCompressSync('Play'))
  const app = Fastify()
  addPage(app, folder)
  const address = await app.listen({ port: 0 })
  const answers = []
  for (const reads of ['gzip, deflate, br', 'gzip', 'identity']) {
    // fetch unpacks the body itself, so only the header tells the three answers apart.
    const answer = await fetch(address, { headers: { 'Accept-Encoding': reads } })
    answers.push([answer.headers.get('Content-Encoding'), await answer.text()])
  }
  await app.close()
  expect(answers).toEqual([
    ['br', 'Play'],
    ['gzip', 'Play'],
    [null, 'Play'],
  ])
})

it('answers links with the page, and sends nothing that the browser has already', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'quillmere-page-'))
  writeFileSync(join(folder, 'index.html'), 'Play')
  const app = Fastify()
  addPage(app, folder)
  const first = await app.inject('/invite/ada')
  // Both paths lead to index.html, so the tag of one fits the other.
  const again = await app.inject({ url: '/', headers: { 'If-None-Match': first.headers.etag as string } })
  const missing = await Promise.all(['/none.png', '/api/none', '/..%2fsecret.txt'].map(url => app.inject(url)))
  expect([first.body, again.statusCode, again.body]).toEqual(['Play', 304, ''])
  expect(missing.every(({ statusCode }) => statusCode >= 400)).toBe(true)
})
