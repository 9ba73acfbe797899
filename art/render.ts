/**
 * Draws the game's pictures and animations into `src/assets/`: all of them, or those whose name holds the given text.
 * The same sources give the same bytes.
 */
import { execFileSync } from 'node:child_process'
import { existsSync, mkdirSync, readdirSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import type { Animation, Picture, Sheet } from './drawing'
import { type Mosaic, mosaicPng } from './drawing/mosaic'
import { png } from './drawing/png'

/** `measures`: numbers that the screens need to place a drawing, each list a file of its own. */
type Group = {
  pictures?: readonly Picture[]
  /** Pictures that the server hands out, instead of the game bringing them along: `server/pictures/`. */
  served?: readonly Picture[]
  /** Pictures made of many small ones. */
  mosaics?: readonly Mosaic[]
  animations?: readonly Animation[]
  /** What the game reads besides: files below `src/`. */
  files?: readonly { name: string; write: () => string }[]
  sheets?: readonly Sheet[]
  measures?: Record<string, Record<string, number>>
}

const root = join(__dirname, '..')
const assets = join(root, 'src/assets')
const AT_ONCE = 4

async function main(wanted: string) {
  const groups = await loadGroups()
  const matching = <T extends { name: string }>(items: readonly T[] = []) => items.filter(({ name }) => name.includes(wanted))

  const pictures = groups.flatMap(group => matching(group.pictures))
  await forEach(pictures, async picture => save(join(assets, 'images', `${picture.name}.${picture.format ?? 'png'}`), await png(picture)))
  const served = groups.flatMap(group => matching(group.served))
  await forEach(served, async picture => save(join(root, 'server/pictures', `${picture.name}.png`), await png(picture)))
  const mosaics = groups.flatMap(group => matching(group.mosaics))
  for (const mosaic of mosaics) save(join(assets, 'images', `${mosaic.name}.png`), await mosaicPng(mosaic))
  for (const { name, write } of groups.flatMap(group => matching(group.files))) save(join(root, 'src', name), write())
  const animations = groups.flatMap(group => matching(group.animations))
  for (const { name, draw } of animations) save(join(assets, 'animations', `${name}.json`), JSON.stringify(draw()))
  const sheets = groups.flatMap(group => matching(group.sheets))
  await forEach(sheets, async sheet => save(join(root, 'out', `${sheet.name}.png`), await png(sheet)))

  for (const table of Object.keys(tables)) writeFileSync(join(assets, `${table}.ts`), pictureTable(table as TableName))
  writeFileSync(join(assets, 'animations.ts'), animationTable())
  for (const [name, list] of groups.flatMap(({ measures = {} }) => Object.entries(measures)))
    writeFileSync(join(assets, `${name}.ts`), measureTable(name, list))
  execFileSync(process.execPath, ['node_modules/@biomejs/biome/bin/biome', 'check', '--write', assets], { cwd: root, stdio: 'ignore' })
  console.log(`${pictures.length + served.length + mosaics.length} pictures, ${animations.length} animations, ${sheets.length} sheets`)
}

/** Every folder of `art/` with an `index.ts`. One that can't be loaded doesn't keep the others from being drawn. */
async function loadGroups(): Promise<Group[]> {
  const groups: Group[] = []
  for (const folder of readdirSync(__dirname).sort()) {
    if (!existsSync(join(__dirname, folder, 'index.ts'))) continue
    try {
      groups.push(await import(`./${folder}/index`))
    } catch (error) {
      console.error(`art/${folder} can't be loaded:`, error)
      process.exitCode = 1
    }
  }
  return groups
}

async function forEach<T>(items: readonly T[], work: (item: T) => Promise<void>) {
  const waiting = [...items]
  const worker = async () => {
    for (let item = waiting.shift(); item; item = waiting.shift()) await work(item)
  }
  await Promise.all(Array.from({ length: AT_ONCE }, worker))
}

function save(file: string, content: string | Buffer) {
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(file, content)
}

/** Names of all files below a folder, with that ending, without it, in order. */
function names(folder: string, ending: string): string[] {
  if (!existsSync(folder)) return []
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' })
  const found = files.filter(file => file.endsWith(ending)).map(file => file.slice(0, -ending.length).replaceAll('\\', '/'))
  return found.sort()
}

const MADE = 'Made by `npm run art`; change the drawings in `art/` instead.'

/** As the formatter writes a key. */
const key = (name: string) => (/^[a-z]\w*$/i.test(name) ? name : `'${name}'`)

/**
 * Pictures that only the walk through the island needs stand in tables of their own: the game starts without them. Each row fetches its
 * picture's place when it is first drawn, since there are hundreds.
 */
const tables = {
  pictures: { shows: 'Every picture by its path below `images/`, without the ending.', type: 'PictureName' },
  maps: { shows: 'The pictures of the maps, by their path below `images/`, without the ending.', type: 'MapPictureName' },
  tiles: { shows: 'The single pieces of the maps, by their path below `images/`.', type: 'TilePictureName' },
}
type TableName = keyof typeof tables

function tableOf(file: string): TableName {
  if (/^explore\/(tiles|assets|objects)\//.test(file)) return 'tiles'
  return file.startsWith('explore/maps/') ? 'maps' : 'pictures'
}

function pictureTable(table: TableName): string {
  const { shows, type } = tables[table]
  const files = ['.png', '.jpg'].flatMap(ending => names(join(assets, 'images'), ending).map(name => ({ name, file: name + ending })))
  const rows = files
    // The icons of the program are for the device's own screens.
    .filter(({ file }) => tableOf(file) === table && !file.startsWith('app/'))
    .map(({ name, file }) => `  ${key(table === 'tiles' ? file : name)}: () => require('./images/${file}'),\n`)
  return `/** ${shows} ${MADE} */
export const ${table} = {
${rows.join('')}} satisfies Record<string, () => number>

export type ${type} = keyof typeof ${table}
`
}

function animationTable(): string {
  const rows = names(join(assets, 'animations'), '.json').map(
    name => `  ${key(name)}: () => import('./animations/${name}.json' as string),\n`,
  )
  // "as string" keeps the type checker from reading megabytes of JSON each time.
  return `/** Every vector animation by its name, loaded when it is first shown. ${MADE} */
export const animations = {
${rows.join('')}}

export type AnimationName = keyof typeof animations
`
}

function measureTable(name: string, list: Record<string, number>): string {
  const rows = Object.entries(list).map(([key, value]) => `  ${key}: ${Number(value.toFixed(2))},\n`)
  return `/** ${MADE} */\nexport const ${name}: Record<string, number> = {\n${rows.join('')}}\n`
}

void main(process.argv[2] ?? '')
