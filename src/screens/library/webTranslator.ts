import { languages, speakersOf } from '../../rules/course/languages'
import { studiedCode } from '../../rules/texts/languageCodes'

/** The translator knows two ways to write Chinese. */
const codeThere = (code: string) => (code === 'zh' ? 'zh-CN' : code)

/** The page on the web that translates a text of the course into the player's language. */
export function getTranslatorAddress(page: string, course: string, text: string): string {
  const speakers = speakersOf(course)
  const own = speakers ? languages[speakers].code : 'en'
  return `${page}?sl=${codeThere(studiedCode(course))}&tl=${codeThere(own)}&text=${encodeURIComponent(text)}&op=translate`
}
