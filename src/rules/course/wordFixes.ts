import type { BookWord } from './courseRecords'

/** The gap of a grammar question; its text needs one of these. */
export const blanks: readonly string[] = ['___', '____', '_____']

/** The words around a proposed fix of a book, before and after it. Gives undefined where the paragraph has no such word. */
export function makeSentences(paragraph: readonly BookWord[] | undefined, index: number, word: string, translation: string) {
  if (!paragraph?.[index]) return undefined
  const window = paragraph.slice(Math.max(0, index - 5), index + 5)
  const fixed = window.map(pair => (pair === paragraph[index] ? { w: word, t: translation } : pair))
  const join = (pairs: readonly BookWord[], side: 'w' | 't') => pairs.map(pair => `${pair[side]} `).join('')
  return {
    word: join(window, 'w'),
    translated: join(window, 't'),
    newWord: join(fixed, 'w'),
    newTranslated: join(fixed, 't'),
  }
}

const help = new Map<string, string>([
  ['SpanishEnglish', 'Translations: if there is a problem with the translation, you change them here.'],
  ['Spanish2English2', 'If there is a problem with the local characters of your language, you change it here.'],
  [
    'pairs',
    'Pairs are used in matching to make sure two words that mean the same thing are never placed together.\n' +
      'In speech, these are accepted as alternate answers. So, if you are saying the word correctly and it is misunderstanding it, you add the word that it is understanding.',
  ],
  ['grammarAnswers', 'The first answer is the correct answer, the next three are the incorrect options that will also be shown.'],
  ['spanishSentences', ' sentences are where you can edit each sentence item.'],
  ['englishSentences', 'Translated Sentences are where you can edit each sentence item.'],
  [
    'altOption',
    'Alternates are the other sentences that will be accepted. For example if you can say a sentence in multiple ways, you want to add it so it will be accepted with the alternate way in matching, but most importantly in speech.',
  ],
  ['options', 'Options are the other choices that will show up, none of these can be an alternate correct answer.'],
  ['translated', 'Here you change the translation of the grammar item.'],
  ['comment', 'Comments are used to clarify your changes and raise the chances of your fix getting accepted and implemented.'],
])

/** The help to a field of the form for fixing vocabulary, for its alert to show. */
export function getInfo(field: string, studyLanguage: string): string | undefined {
  const text = help.get(field)
  return field === 'spanishSentences' ? `${studyLanguage}${text}` : text
}
