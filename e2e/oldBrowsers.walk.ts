import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

/** What Safari 16.4, Firefox 104 or Chromium 98 can't do: the README names these as the lowest. Libraries look first whether the rest is there. */
const tooNew = [
  /\.(toSorted|toReversed|toSpliced|isWellFormed|isSubsetOf|symmetricDifference)\(/,
  /\b(Promise\.(withResolvers|try)|(Object|Map)\.groupBy|Array\.fromAsync|URL\.canParse|AbortSignal\.(any|timeout)|Set\.prototype\.union)\b/,
]

it('is built for the lowest versions of the browsers', () => {
  const files = readdirSync('dist', { recursive: true }).map(String)
  const scripts = files.filter(name => name.endsWith('.js'))
  expect(scripts.length).toBeGreaterThan(10)
  const found = scripts.flatMap(name => {
    const script = readFileSync(join('dist', name), 'utf8')
    return tooNew.flatMap(word => script.match(new RegExp(`.{0,40}${word.source}.{0,20}`, 'u'))?.[0] ?? [])
  })
  expect(found).toEqual([])
})
