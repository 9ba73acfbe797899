import { createHash } from 'node:crypto'
import { copyFileSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants } from 'node:zlib'

const PACKAGE = 'node_modules/@fontsource/montserrat'
const FONTS = 'assets/fonts'
/** Those of the game, which the first screen needs, and those of its books. */
const weights = [700, 800, 900, 500, 600]
const FIRST = 3

/** Says where the files of the game's type are, one for each script, so that nobody fetches letters that aren't read. */
function addFonts(folder) {
  mkdirSync(join(folder, FONTS), { recursive: true })
  const faces = weights.map(weight =>
    readFileSync(`${PACKAGE}/${weight}.css`, 'utf8')
      .replace(/\/\*.*?\*\/|\s*\n\s*/g, '')
      .replaceAll("'Montserrat'", `Montserrat${weight}`)
      // The game waits for its type by itself.
      .replace(/font-(display|style|weight): \w+;/g, '')
      .replace(/url\(\.\/files\/([\w-]+)\.woff2\)([^,;]*)[^;]*/g, (_, name, format) => `url(/${addFont(folder, name)})${format}`),
  )
  const latin = faces.slice(0, FIRST).map(face => /[^(]*latin-\d[^)]*/.exec(face)[0])
  const preloads = latin.map(file => `<link rel="preload" href="${file}" as="font" type="font/woff2" crossorigin />`)
  return `${preloads.join('')}<style>${faces.join('')}</style>`
}

function addFont(folder, name) {
  const source = `${PACKAGE}/files/${name}.woff2`
  const mark = createHash('md5').update(readFileSync(source)).digest('hex')
  const file = `${FONTS}/${name}.${mark}.woff2`
  copyFileSync(source, join(folder, file))
  return file
}

/** The bundler has given the pictures names with a fingerprint. */
function findPicture(folder, path) {
  const [name, ending] = path.split('/').at(-1).split('.')
  const place = join('assets', path, '..')
  const file = readdirSync(join(folder, place)).find(file => new RegExp(`^${name}\\.[0-9a-f]{32}\\.${ending}$`).test(file))
  return `/${place}/${file}`
}

const PARTS = 4

/** A browser reads several scripts at the same time, and each from its beginning to its end: the longest comes in parts. */
function splitScript(folder, html) {
  const [tag, path, ending] = /<script src="\/([^"]*\/index)(-[^"]+)" defer><\/script>/.exec(html)
  const script = readFileSync(join(folder, path + ending), 'utf8')
  const parts = Array.from({ length: PARTS }, () => '')
  let read = 0
  // Each module stands on lines of its own.
  for (const lines of script.split(/(?<=\n)(?=__[dr]\()/)) {
    parts[Math.floor((read / script.length) * PARTS)] += lines
    read += lines.length
  }
  rmSync(join(folder, path + ending))
  for (const [place, part] of parts.entries()) writeFileSync(join(folder, `${path}${place}${ending}`), part)
  return html.replace(tag, parts.map((_, place) => tag.replace(path, path + place)).join(''))
}

const compress = promisify(brotliCompress)
/** The last step would take twice the time for two per cent. */
const settings = { params: { [constants.BROTLI_PARAM_QUALITY]: 10, [constants.BROTLI_PARAM_LGWIN]: constants.BROTLI_MAX_WINDOW_BITS } }

/** Completes what the bundler has written: the type, the first picture, and scripts in parts. */
export function finishPage(folder) {
  const page = join(folder, 'index.html')
  const html = splitScript(folder, readFileSync(page, 'utf8'))
    .replace('<!-- fonts -->', addFonts(folder))
    .replace(/\{(src\/[^}]+)\}/g, (_, path) => findPicture(folder, path))
  writeFileSync(page, html)
}

/** Puts a smaller copy of each text beside it. */
export async function addShorterCopies(folder) {
  const texts = readdirSync(folder, { recursive: true }).filter(name => /\.(js|html)$/.test(name))
  const shorten = async name => writeFileSync(join(folder, `${name}.br`), await compress(readFileSync(join(folder, name)), settings))
  await Promise.all(texts.map(shorten))
}
