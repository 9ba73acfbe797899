import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'

const firefoxes = [process.env.FIREFOX, '/usr/bin/firefox-esr', '/usr/bin/firefox', '/Applications/Firefox.app/Contents/MacOS/firefox']

export const findFirefox = () => firefoxes.find(place => place && existsSync(place))

/** Debian's Python: only that knows the system's libraries. */
export const python = '/usr/bin/python3'
const libraries = "import gi; gi.require_version('Gtk', '3.0'); gi.require_version('WebKit2', '4.1')"
const runs = (program, ...options) => spawnSync(program, options, { stdio: 'ignore' }).status === 0

/** Safari's engine, with all that shows it on a machine without a screen. */
export const hasWebKit = () => runs('which', 'WebKitWebDriver', 'Xvfb') && runs(python, '-c', libraries)
