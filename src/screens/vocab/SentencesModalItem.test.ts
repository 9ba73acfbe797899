import { markWord } from './SentencesModalItem'

it('finds the studied word in a sentence, whatever stands beside it', () => {
  const marked = markWord('¿No? No, "no" entiendo nada.', 'no').filter(({ isStudied }) => isStudied)
  expect(marked.map(({ text }) => text)).toEqual(['¿No?', 'No,'])
})
