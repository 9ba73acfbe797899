import { answersTalk } from '../../questions/typedAnswer'
import { getConversation, getCurrentConversation, type Speaker } from './conversations'
import { talks } from './talks'
import { hints } from './talks/hints'

const speakers: Speaker[] = ['lyss', 'liam']
const lengths = (speaker: Speaker) => hints[speaker].map(lines => lines.length)

it.each(Object.keys(talks))('Lyss and Liam speak %s, and take the model for right', language => {
  const course = language === 'English' ? 'English-fr' : language
  for (const speaker of speakers) {
    const conversations = hints[speaker].map((_, index) => getConversation(course, speaker, index).conversation)
    expect(conversations.map(lines => lines.length)).toEqual(lengths(speaker))
    for (const { you, model, hasOwnWords, hint, translated } of conversations.flat()) {
      expect([model, answersTalk(model, you, hasOwnWords)]).toEqual([model, true])
      if (hasOwnWords) expect([you[0], answersTalk(you[0]!, you, true)]).toEqual([you[0], false])
      expect(hint && translated).toBeTruthy()
      expect(you.filter(answer => answer.trim() === '')).toEqual([])
    }
  }
})

it.each([
  { grade: 0, finished: [false, false], next: { index: 0, collected: false } },
  { grade: 0, finished: [true, false], next: { index: 0, collected: true } },
  { grade: 1, finished: [false, true, false], next: { index: 0, collected: false } },
  { grade: 2, finished: [true, false, false], next: { index: 1, collected: false } },
  { grade: 9, finished: [true, true, true, true, false], next: { index: 3, collected: true } },
])('grade $grade, finished $finished', ({ grade, finished, next }) => expect(getCurrentConversation(grade, finished)).toEqual(next))
