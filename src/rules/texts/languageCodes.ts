import { lookUp } from '../lookUp'
import { whichLanguage } from './loc'

const codes: Readonly<Record<string, string>> = {
  Arabic: 'ar',
  Chinese: 'zh',
  French: 'fr',
  German: 'de',
  Italian: 'it',
  Japanese: 'ja',
  Korean: 'ko',
  Portuguese: 'pt',
  Russian: 'ru',
  Spanish: 'es',
  Thai: 'th',
}

/** Of what is learnt in a course. Its English courses are named after those who take them. */
export const studiedCode = (course?: string): string => lookUp(codes, course) ?? 'en'

/** Of the texts around it: the game speaks English and Spanish. */
export const interfaceCode = (course?: string): string => (lookUp(whichLanguage, course) === 'Spanish' ? 'es' : 'en')
