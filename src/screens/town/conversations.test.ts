import { saysReading } from '../../questions/latinAnswer'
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
    for (const { you, latin, model, hasOwnWords, hint, translated } of conversations.flat()) {
      expect([model, answersTalk(model, you, hasOwnWords)]).toEqual([model, true])
      if (hasOwnWords) expect([you[0], answersTalk(you[0]!, you, true)]).toEqual([you[0], false])
      expect(hint && translated).toBeTruthy()
      // Who has no keyboard for another script can answer, too.
      if (/(?!\p{Script=Latin})\p{L}/u.test(model)) expect([model, latin]).not.toEqual([model, []])
      expect(you.filter(answer => answer.trim() === '')).toEqual([])
    }
  }
})

it.each([
  ['Arabic', ['marhaban', 'Bikhair, wa anta?', 'min ayna anta', 'ana min Isbanya']],
  ['Chinese', ['nǐ hǎo', 'hen hao, ni ne?', 'ni shi nali ren', 'wo laizi Spain']],
  ['Japanese', ['Konnichiwa!', 'genki desu. anata wa?', 'doko kara kimashita ka', 'Spain kara kimashita']],
  ['Korean', ['annyeonghaseyo', 'jal jinaeyo, dangsineunyo?', 'eodieseo wasseoyo', 'Spain eseo wasseoyo']],
  ['Russian', ['privet', 'Khorosho, a u tebya?', 'otkuda ty', 'ya iz Ispanii']],
  ['Thai', ['sawasdee', 'sabai dee, laew khun la', 'khun maa jaak nai', 'chan maa jaak Spain']],
])('who has no keyboard for %s writes it in Latin letters', (language, typed) => {
  const isRight = ({ latin, hasOwnWords }: (typeof lines)[number], text: string) => saysReading(text, latin, language, hasOwnWords)
  const lines = getConversation(language, 'lyss', 0).conversation
  expect(typed.filter((text, at) => !isRight(lines[at]!, text))).toEqual([])
  expect(isRight(lines[0]!, typed[1]!)).toBe(false)

  const all = speakers.flatMap(speaker => hints[speaker].flatMap((_, index) => getConversation(language, speaker, index).conversation))
  const refused = all.filter(line => !isRight(line, `${line.latin[0]}${line.hasOwnWords ? ' Anna' : ''}`))
  expect(refused.map(({ model }) => model)).toEqual([])
})

it.each([
  { grade: 0, finished: [false, false], next: { index: 0, collected: false } },
  { grade: 0, finished: [true, false], next: { index: 0, collected: true } },
  { grade: 1, finished: [false, true, false], next: { index: 0, collected: false } },
  { grade: 2, finished: [true, false, false], next: { index: 1, collected: false } },
  { grade: 9, finished: [true, true, true, true, false], next: { index: 3, collected: true } },
])('grade $grade, finished $finished', ({ grade, finished, next }) => expect(getCurrentConversation(grade, finished)).toEqual(next))
