import { fail, install } from './install.mjs'

install()
const { buildPage } = await import('./build.mjs')
console.log('Building the game for the browser, if anything has changed …')
const { passed, text } = await buildPage()
if (!passed) fail(`${text}\nThe game could not be built.`)
