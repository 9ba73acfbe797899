import type { HelpParagraph } from '../../src/rules/texts/helpPages'
import { translatePage } from '../help/translate'
import { course, request } from './request'

/** A page of help in the language of the course. It comes from the server's own texts: nothing that a game sends is kept. */
export const translateHelp = request<{ language: string; helpArray: HelpParagraph[] }>(
  'account',
  { language: course, helpArray: { type: 'array', maxItems: 100, items: { type: 'object' } } },
  async ({ body: { language, helpArray } }) => translatePage(helpArray, language),
)
