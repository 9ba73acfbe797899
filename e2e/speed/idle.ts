import type { Page } from 'playwright-core'

/** So long after the last touch nobody is there any more. */
const LEFT_ALONE = 40_000
const LOOK = 10_000

/** Milliseconds of processor time that a page takes in a second when nobody has touched it for a while, with all that its browser does for it. */
export async function timeIdle(page: Page): Promise<number> {
  const browser = await page.context().browser()!.newBrowserCDPSession()
  const used = async () => {
    const { processInfo } = await browser.send('SystemInfo.getProcessInfo')
    return 1_000 * processInfo.reduce((sum, { cpuTime }) => sum + cpuTime, 0)
  }
  await page.waitForTimeout(LEFT_ALONE)
  const [before, begin] = [await used(), performance.now()]
  await page.waitForTimeout(LOOK)
  return ((await used()) - before) / ((performance.now() - begin) / 1_000)
}
