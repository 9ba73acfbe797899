import { lookUp } from '../../rules/lookUp'

const codes: Record<string, string> = {
  Spanish: 'es',
  French: 'fr',
  German: 'de',
  Russian: 'ru',
  Italian: 'it',
  Portuguese: 'pt',
  Thai: 'th',
  Japanese: 'ja',
  Korean: 'ko',
  Chinese: 'zh-CN',
  Arabic: 'ar',
}

/** The page on the web that translates a text of the course into the player's language. */
export function getTranslatorAddress(page: string, course: string, text: string): string {
  const [study, own] = course.startsWith('English-') ? ['en', course.slice('English-'.length)] : [lookUp(codes, course) ?? 'es', 'en']
  return `${page}?sl=${study}&tl=${own === 'zh' ? codes.Chinese : own}&text=${encodeURIComponent(text)}&op=translate`
}
