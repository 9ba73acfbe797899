/*
 * Sends requests that are wrong in one field at a time to a running test server and expects
 * neither a status of 500 or more nor a complaint. A body that fits is first built from each
 * request's own schemas, then one change at a time is laid over it.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { complaintsOf, startTestServer, type TestServer } from '../testServer'
import { requests } from '.'
import type { Schema } from './fields'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

/** Nobody can make a text or a number of it. */
const nonsense = { toString: 1, valueOf: 1 }
/** Some fields hold records as text. */
const told = ['name', 'img', 'level', 'key', 'war_id', 'which', 'type', 'amount', 'curBeast']
/**
 * This parses as JSON, so it gets past the parser and fails only where a field is read: 1 can't be
 * called, so turning such a value into a text throws.
 */
const nonsenseText = JSON.stringify(Object.fromEntries(told.map(field => [field, nonsense])))

type Sampled = {
  type?: string | string[]
  enum?: unknown[]
  anyOf?: Schema[]
  properties?: Record<string, Schema>
  items?: Schema
  minItems?: number
  pattern?: string
  minimum?: number
}

/** A value that a field may hold, with `text` where it holds one. What may hold anything holds nonsense. */
function sample(schema: Schema, text: string): unknown {
  const { type, enum: values, anyOf, properties = {}, items = {}, minItems = 0, pattern, minimum = 1 } = schema as Sampled
  if (values) return values[0]
  if (anyOf) return sample(anyOf[0]!, text)
  // A type may be a list, of which the first counts: ['string', 'null'] gives a text. Without a
  // type this is undefined and ends in the default.
  switch ([type].flat()[0]) {
    case 'string':
      return pattern?.includes('100') ? '50.0' : text
    case 'number':
    case 'integer':
      return minimum
    case 'boolean':
      return true
    case 'array':
      return Array.from({ length: minItems }, () => sample(items, text))
    case 'object':
      // The declared properties come last, so they win over nonsense of the same name.
      return { ...nonsense, ...Object.fromEntries(Object.entries(properties).map(([name, part]) => [name, sample(part, text)])) }
    default:
      return nonsense
  }
}

it('answers nonsense in any field of any request, or refuses it', async () => {
  const failed: string[] = []
  const complaints = await complaintsOf(async () => {
    for (const [place, [name, { fields }]] of Object.entries(requests).entries()) {
      // A new player for each request, so that one which deletes its player doesn't spoil the
      // next.
      const eve = await server.player(`Eve${place}`)
      const body = Object.fromEntries(Object.entries(fields).map(([field, schema]) => [field, sample(schema, eve.username)]))
      const changes = Object.entries(fields).flatMap(([field, schema]) => [
        { [field]: nonsense },
        { [field]: sample(schema, nonsenseText) },
      ])
      // The empty change sends the fitting body itself. Language and username are tried even where
      // the request doesn't list them.
      for (const change of [{}, { language: nonsense }, { username: nonsense }, ...changes]) {
        const { status } = await eve.ask(name, { ...body, ...change })
        if (status >= 500) failed.push(`${name} ${JSON.stringify(change)}`)
      }
    }
  })
  expect([failed, complaints]).toEqual([[], []])
})
