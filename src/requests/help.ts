import type { HelpParagraph } from '../rules/texts/helpPages'
import { ask, yes } from './ask'

export const translateHelp = async (
  helpArray: HelpParagraph[],
  language: string,
  whichModal: string,
  version: string,
  server: string,
): Promise<HelpParagraph[]> =>
  yes(await ask<HelpParagraph[] | null>({ server, language }, 'translate-help', { helpArray, whichModal, version }, { token: true }))
