import { readFileSync } from 'node:fs'
import type { AxeResults } from 'axe-core'
import type { Page } from 'playwright-core'

/** Those that bar somebody from playing. Contrast isn't among them: it is measured without the outlines that letters have here. */
const rules = [
  // Whatever can be pressed, written into or looked at has a name.
  ...['button-name', 'link-name', 'label', 'image-alt', 'role-img-alt', 'aria-dialog-name', 'aria-progressbar-name'],
  ...['aria-input-field-name', 'aria-toggle-field-name', 'aria-command-name'],
  // It can be reached, and says whether it is chosen.
  ...['nested-interactive', 'aria-hidden-focus', 'scrollable-region-focusable', 'tabindex'],
  ...['aria-allowed-attr', 'aria-required-attr', 'aria-required-parent', 'aria-roles', 'aria-valid-attr-value'],
  // Its language is known.
  ...['html-has-lang', 'html-lang-valid', 'valid-lang'],
]
const asked = { runOnly: rules, resultTypes: ['violations'] }
/** A window below another one has no role until it is on top again. */
const where = { exclude: '[aria-modal=true]:not([role])' }

declare const axe: { run: (where: object, options: object) => Promise<AxeResults> }

/** Before the first look at a page. */
export const bringRules = (page: Page) => page.evaluate(readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8'))

/** What keeps a screen reader or a keyboard from something that is shown. */
export const findBarriers = (page: Page): Promise<string[]> =>
  page.evaluate(
    async ([where, asked]) => {
      const { violations } = await axe.run(where, asked)
      return violations.map(({ help, nodes }) => `${help}: ${nodes[0]!.html.slice(0, 200)}`)
    },
    [where, asked] as const,
  )
