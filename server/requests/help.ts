import type { HelpParagraph } from '../../src/rules/texts/helpPages'
import { translatePage } from '../help/translate'
import { claimed, course } from './fields'
import { reads } from './limits'
import { request } from './request'

/** A page of help in the language of the course. It comes from the server's own texts: nothing that a game sends is kept. */
export const translateHelp = request(
  'translate-help',
  {
    who: 'account',
    body: { language: course, helpArray: claimed<HelpParagraph[]>({ type: 'array', maxItems: 100, items: { type: 'object' } }) },
    limit: reads,
    more: ['whichModal', 'version'],
  },
  async ({ body: { language, helpArray } }) => translatePage(helpArray, language),
)
