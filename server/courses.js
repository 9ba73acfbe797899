// Builds all courses beside the server: that would hold up everybody's requests. Each is sent as text, which is quick to read.
// The next start reads what was built here, unless a text of the courses or the code has changed.
require('tsx/cjs')
const { createHash } = require('node:crypto')
const { mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } = require('node:fs')
const { dirname, join } = require('node:path')
const { parentPort } = require('node:worker_threads')
const { courseIds, loadCourse } = require('../content')

const file = join(__dirname, '../node_modules/.cache/quillmere/courses.json')

/** Of every text, and of the code and the libraries that were loaded to read them. */
function markSources() {
  const content = join(__dirname, '../content')
  const texts = readdirSync(content, { recursive: true }).filter(name => /\.(txt|json)$/.test(name))
  const code = Object.keys(require.cache).filter(path => !path.includes('node_modules'))
  const libraries = join(__dirname, '../package-lock.json')
  const mark = createHash('sha256').update(process.version)
  for (const path of [...texts.map(name => join(content, name)), ...code, libraries].sort()) mark.update(path).update(readFileSync(path))
  return mark.digest('hex')
}

function readKept(mark) {
  try {
    const kept = JSON.parse(readFileSync(file, 'utf8'))
    return kept.mark === mark ? kept.courses : undefined
  } catch {
    return undefined
  }
}

function keep(kept) {
  try {
    mkdirSync(dirname(file), { recursive: true })
    const unfinished = `${file}.${process.pid}`
    writeFileSync(unfinished, JSON.stringify(kept))
    renameSync(unfinished, file)
  } catch {
    // The next start builds them again.
  }
}

const mark = markSources()
const kept = readKept(mark)
const courses = courseIds.map((id, place) => {
  const course = kept?.[place] ?? { id, text: JSON.stringify(loadCourse(id)) }
  parentPort.postMessage(course)
  return course
})
if (!kept) keep({ mark, courses })
