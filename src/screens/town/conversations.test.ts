import { getConversation, getCurrentConversation, isCorrectAnswer, isRightAnswer, type Speaker } from './conversations'
import { talks } from './talks'
import { hints } from './talks/hints'

const speakers: Speaker[] = ['lyss', 'liam']
const lengths = (speaker: Speaker) => hints[speaker].map(lines => lines.length)

it.each(Object.keys(talks))('Lyss and Liam speak %s, and take the model for right', language => {
  const course = language === 'English' ? 'English-fr' : language
  for (const speaker of speakers) {
    const conversations = hints[speaker].map((_, index) => getConversation(course, speaker, index).conversation)
    expect(conversations.map(lines => lines.length)).toEqual(lengths(speaker))
    for (const { you, model, hint, translated } of conversations.flat()) {
      expect([model, isRightAnswer(model, you)]).toEqual([model, true])
      expect(hint && translated).toBeTruthy()
      expect(you.filter(answer => answer.trim() === '')).toEqual([])
    }
  }
})

it.each([
  ['Spanish', 'bien y tu', ['Bien, ¿y tú?'], true],
  ['Spanish', 'bien', ['Bien, ¿y tú?'], false],
  ['Spanish', '!', ['¡Hola!'], false],
  ['English', "I'm fine, thank you. And you?", ['Fine, and you?'], true],
  ['English', 'And you? I am fine.', ['Fine, and you?'], false],
  ['Spanish', 'así que gracias', ['Sí, gracias.'], false],
  ['Thai', 'สบายดีครับ คุณล่ะครับ', ['สบายดี คุณล่ะ'], true],
  ['German', 'wie heisst du', ['Wie heißt du?'], true],
  ['French', 'comment vas tu?', ['Comment vas-tu ?'], true],
  ['Japanese', 'わたしの なまえは', ['わたしのなまえは'], true],
  ['Arabic', 'انا من', ['أنا من'], true],
])('%s: "%s" for %s is %s', (_, typed, accepted, isRight) => expect(isRightAnswer(typed, accepted)).toBe(isRight))

it.each([
  ['¡HOLA, cómo estás hoy', true],
  ['hola como estas', true],
  ['hola, como', false],
])('%s: %s', (typed, isRight) => expect(isCorrectAnswer(typed, ['hola, como estas', 'hola como estás'])).toBe(isRight))

it.each([
  { grade: 0, finished: [false, false], next: { index: 0, collected: false } },
  { grade: 0, finished: [true, false], next: { index: 0, collected: true } },
  { grade: 1, finished: [false, true, false], next: { index: 0, collected: false } },
  { grade: 2, finished: [true, false, false], next: { index: 1, collected: false } },
  { grade: 9, finished: [true, true, true, true, false], next: { index: 3, collected: true } },
])('grade $grade, finished $finished', ({ grade, finished, next }) => expect(getCurrentConversation(grade, finished)).toEqual(next))
