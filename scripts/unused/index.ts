import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { pictures } from '../../src/assets/pictures'
import { beasts } from '../../src/rules/beasts/beastKinds'
import { lifetimeCounters } from '../../src/rules/rewards/counters'
import { characters } from '../../src/rules/school/characters'
import { modalKeys, screenKeys } from '../../src/rules/screenKeys'
import { findUnnamed, findUnshown, readCode } from './findUnused'

/*
 * Tells of operations, fields, screens, deeds and pictures that nothing uses. Knip can't: the game is handed its operations and its state
 * as a whole, and finds the rest by name.
 */

/** In the record of every stored game, also where only another version of the game reads them. */
const storedOnly = new Set(['classCreated', 'gradeTrap', 'brightwayRoadTraps', 'guyGirlFinished', 'gradesCompleted', 'businessUpgraded'])
/** For whoever draws the beasts, and for ads once there are any. */
const notOpenedYet = new Set(['animationTest', 'loadingAd'])

const isCode = (file: string) => /\.tsx?$/.test(file) && !/\.test\.|test[A-Z]\w+\.tsx?$|^src\/assets\//.test(file)
const filesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map(name => join(folder, name))
    .filter(isCode)
const read = (file: string) => readFileSync(file, 'utf8')

const files = [...filesIn('src'), ...filesIn('server')]
const code = readCode(files.map(read))
/** What opens screens: not their own tables, nor the Spanish of their titles. */
const opening = readCode(
  files.filter(file => !/^src\/(app\/(screens|modals)|rules\/(screenProps|modalProps|texts\/spanish))/.test(file)).map(read),
)
/** What counts deeds: the tables of the rules only wait for them. */
const counting = readCode(files.filter(file => !/^src\/rules\/(?!rewards\/counters)/.test(file)).map(read))

/** As knip does, leaves out what is marked `@public`. */
function declared(files: readonly string[], declaration: RegExp): string[] {
  const text = files.map(read).join('\n')
  const kept = new Set([...text.matchAll(/@public[^/]*\*\/\s*export (?:async )?\w+ (\w+)/g)].map(([, name]) => name))
  return [...text.matchAll(declaration)].map(([, name = '']) => name).filter(name => !kept.has(name))
}

const operations = declared(filesIn('src/game/operations'), /^export (?:async )?(?:function|const) (\w+)/gm)
const fields = declared(
  ['player', 'device', 'session'].map(group => `src/state/${group}.ts`),
  /^ {2}(\w+)\??(?:: .*)? = /gm,
)
const tables = JSON.stringify([beasts, characters])

const unused = {
  'Operations that nothing calls': findUnnamed(operations, code),
  'Fields of the game that nothing reads': findUnnamed(fields, code).filter(name => !storedOnly.has(name)),
  'Screens and windows that nothing opens': findUnnamed([...screenKeys, ...modalKeys], opening).filter(key => !notOpenedYet.has(key)),
  'Deeds that nothing counts': findUnnamed(Object.keys(lifetimeCounters()), counting).filter(name => !storedOnly.has(name)),
  'Pictures that nothing shows (they are drawn in art/)': findUnshown(Object.keys(pictures), code + tables),
}
for (const [title, names] of Object.entries(unused)) {
  if (!names.length) continue
  console.log(`${title}:\n  ${names.join('\n  ')}`)
  process.exitCode = 1
}
