/*
 * Finds the first existing browser of the Chromium family, trying the CHROMIUM variable before the
 * usual places.
 */
import { existsSync } from 'node:fs'

const places = [
  process.env.CHROMIUM,
  '/usr/bin/chromium',
  '/usr/bin/chromium-browser',
  '/usr/bin/google-chrome',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:/Program Files/Google/Chrome/Application/chrome.exe',
]

export const findChromium = () => places.find(place => place && existsSync(place))
