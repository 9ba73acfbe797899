import { getTranslatorAddress } from './webTranslator'

it.each([
  { course: 'Korean', languages: 'sl=ko&tl=en' },
  { course: 'Portuguese', languages: 'sl=pt&tl=en' },
  { course: 'English-es', languages: 'sl=en&tl=es' },
  { course: 'English-zh', languages: 'sl=en&tl=zh-CN' },
])('translates a text of the $course course into the player’s language', ({ course, languages }) => {
  const address = getTranslatorAddress('https://translator.example/', course, '¿Quién? & más')
  expect(address).toBe(`https://translator.example/?${languages}&text=%C2%BFQui%C3%A9n%3F%20%26%20m%C3%A1s&op=translate`)
})
