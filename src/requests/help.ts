/*
 * Asks the server to translate help paragraphs; the language travels with the connection details,
 * not in the body.
 */
import type { HelpParagraph } from '../rules/texts/helpPages'
import { demandFilled } from './ask'

export const translateHelp = (
  helpArray: HelpParagraph[],
  language: string,
  whichModal: string,
  version: string,
  server: string,
): Promise<HelpParagraph[]> => demandFilled({ server, language }, 'translate-help', { helpArray, whichModal, version })
