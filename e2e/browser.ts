import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core'
import { findChromium } from './chromium.mjs'

/** The phone that the screens are drawn for. */
const phone = { width: 844, height: 390 }

/** Nothing takes as long, however busy the machine is: what hasn't come by then never will. */
const PATIENCE = 180_000

let browser: Promise<Browser> | undefined

/** A device of its own, with nothing stored on it. Whatever its page logs as an error is collected. */
export async function openDevice(
  options: { size?: typeof phone; locale?: string; motion?: boolean; system?: 'ios'; hasTouch?: boolean } = {},
): Promise<{ device: BrowserContext; page: Page; errors: string[] }> {
  browser ??= chromium.launch({ executablePath: findChromium(), args: ['--no-sandbox', '--mute-audio'], timeout: PATIENCE })
  const device = await (await browser).newContext({
    viewport: options.size ?? phone,
    locale: options.locale ?? 'en-US',
    hasTouch: options.hasTouch,
    isMobile: options.hasTouch,
    reducedMotion: options.motion ? 'no-preference' : 'reduce',
  })
  // The page of the phones' files takes itself for an Android phone otherwise.
  if (options.system) await device.addInitScript(system => Object.assign(window, { phoneSystem: system }), options.system)
  device.setDefaultTimeout(PATIENCE)
  const errors: string[] = []
  device.on('page', page => {
    page.on('pageerror', error => errors.push(error.message))
    page.on('console', message => message.type() === 'error' && errors.push(message.text()))
  })
  const page = await device.newPage()
  return { device, page, errors }
}

afterAll(async () => (await browser)?.close())
