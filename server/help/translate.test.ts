/*
 * Checks the shape of the help files against the English pages, then translates a small page
 * through `translatePage`. Phrases are paired by position alone, so a missing or extra line would
 * give the later paragraphs of its section a wrong translation.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { it } from 'node:test'
import { expect } from 'expect'
import { languages, otherLanguages } from '../../src/rules/course/languages'
import { type HelpParagraph, helpPages } from '../../src/rules/texts/helpPages'
import { translatePage } from './translate'

/** Whoever learns a language, or speaks it, reads the help in it. */
const files = otherLanguages.filter(name => languages[name].offers !== 'nothing').map(name => `${name.toLowerCase()}.txt`)
const pages = Object.entries<readonly HelpParagraph[]>(helpPages)

for (const file of files) {
  it(`has a line for every paragraph in ${file}`, () => {
    const lines = readFileSync(join(__dirname, file), 'utf8').trimEnd().split('\n')
    const shape = lines.map(line => (line.startsWith('[') ? line : line.split(' |').length))
    const wanted = pages.flatMap(([key, page]) => [`[${key}]`, ...page.map(({ bold, text }) => (bold && text ? 2 : 1))])
    expect(shape).toEqual(wanted)
  })
}

it('translates for learners of a language and for its speakers, with the outline and the times as they were', () => {
  // The time stands in no file but is worked out from its pattern, and the indents must survive
  // the trimming before the lookup.
  const page = [...helpPages.helpVerbathlon.slice(0, 2), { bold: '    Day 2: ', text: 'Tuesday at 10:05 PM' }, { text: 'Not ours' }]
  const translated = translatePage(page, 'Spanish')!
  expect(translated.map(({ bold, text }) => [bold, text?.slice(0, 20)])).toEqual([
    ['Verbatlón: ', 'Una competencia de c'],
    ['  Clasificatorias: ', 'Se celebran una vez '],
    ['    Día 2: ', 'martes, 22:05'],
    [undefined, 'Not ours'],
  ])
  // Both courses add Spanish to English, one as the language studied and one as the player's own,
  // so they share a file.
  expect(translatePage(page, 'English-es')).toEqual(translated)
  expect(translatePage([{ text: 'Not ours' }], 'Spanish')).toBeUndefined()
  expect(translatePage(page, 'Arabic')).toBeUndefined()
})
