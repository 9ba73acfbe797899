import { loadCourse } from './index'

const find = (id: string, list: 'commonWordsList' | 'numbersList' | 'verbsList', spanish: string) =>
  loadCourse(id)
    ?.vocab[list].flatMap(section => section.words)
    .find(word => word.spanish === spanish)

it('teaches each word once, with all it means, in both directions', () => {
  expect(loadCourse('Latin')).toBeUndefined()
  expect(loadCourse('constructor')).toBeUndefined()
  expect(find('Spanish', 'commonWordsList', 'cielo')).toMatchObject({
    english: 'sky, heaven',
    type: 'questions',
    which: 'commonWords',
    grade: 2,
  })
  // "La mañana" is another word than "mañana", and the sail has a hint that tells it from the candle.
  expect(find('Spanish', 'commonWordsList', 'la mañana')).toMatchObject({ english: 'morning', shown: '(la) mañana' })
  expect(find('Spanish', 'commonWordsList', 'vela de un barco')).toMatchObject({
    english: 'sail (of a ship)',
    shown: '(la) vela (de un barco)',
  })
  // Only the first person stands over a form that all have.
  expect(find('Japanese', 'verbsList', 'いきます')).toMatchObject({ english: 'I go' })
  expect(find('English-es', 'verbsList', 'to be')).toMatchObject({ english: 'ser, estar' })
  expect(find('Spanish', 'numbersList', 'veintiuno')).toMatchObject({ english: '21', pairs: ['21'] })
  // "Enseñar" is taught for "to teach", but shows things as well.
  expect(find('Spanish', 'verbsList', 'mostrar')).toMatchObject({ english: 'to show', pairs: ['enseñar'] })
})

it('takes for right what says the same', () => {
  expect(find('Spanish', 'verbsList', 'vamos')?.pairs).toContain('¡Vamos!')
  // Both are spelt 守る by those who write them in full.
  expect(find('Japanese', 'verbsList', 'ぼうぎょする')?.pairs).toContain('まもる')
  // Said without 私は, as people do.
  expect(find('Japanese', 'verbsList', 'はなします')?.pairs).toContain('話します')
  // British words are as right as American ones, and short forms as long ones.
  expect(find('English-es', 'commonWordsList', 'elevator')?.pairs).toEqual(['lift'])
  expect(find('English-es', 'verbsList', 'I will wait')?.pairs).toEqual(["I'll wait"])
  expect(find('English-es', 'verbsList', 'I have to work')?.pairs).not.toContain("I've to work")
  expect(find('English-es', 'verbsList', "to brush one's teeth")?.pairs).toEqual(['brush your teeth'])
  const sentences = loadCourse('Japanese')?.vocab.sentencesList.flatMap(section => section.words) ?? []
  const cat = sentences.find(({ spanish }) => [spanish].flat().join(' ') === 'わたし は ねこ を かっています。')
  expect(cat?.alt).toEqual([['ねこ', 'を', 'かっています。']])
  expect(cat?.pairs).toEqual(['私は猫を飼っています。', '猫を飼っています。'])
  // Another order counts in the usual spelling as well.
  const walk = sentences.find(({ spanish }) => [spanish].flat().join(' ') === 'そぼ は まいあさ さんぽします。')
  expect(walk?.pairs).toEqual(['祖母は毎朝散歩します。', '毎朝祖母は散歩します'])
})

it('keeps what was learnt under a text that has changed twice', () => {
  expect(loadCourse('Italian')?.vocab.formerTexts).toContainEqual({ from: 'auto', to: 'macchina auto' })
})

it('finds the sentences that use a word', () => {
  const { commonWordsMatches, verbsMatches } = loadCourse('English-es')?.vocab.sentencesMatches ?? {}
  expect(commonWordsMatches?.bread).toContainEqual({ spanish: 'I want more bread.', english: 'Quiero más pan.' })
  expect(verbsMatches?.['to learn']).toContainEqual({ spanish: 'Do you want to learn with me?', english: '¿Quieres aprender conmigo?' })
})

it.each([
  ['German', 'Sie', /\byou\b/],
  ['Japanese', 'か', /\bor\b/],
  ['Japanese', 'は', /\bteeth\b/],
  ['Thai', 'หลัง', /\b(?:back|behind)\b/],
  ['French', 'est', /\beast\b/],
  ['French', 'ferme', /\bfarm/],
  ['Spanish', 'este', /\beast\b/],
  // The letter shows them too, and the particle is read "e".
  ['Japanese', 'へ', /(?!)/],
])('in %s "%s" has no examples of another word', (id, word, meaning) => {
  const examples = loadCourse(id)?.vocab.sentencesMatches?.commonWordsMatches?.[word] ?? []
  expect(examples.filter(({ english }) => !meaning.test(english))).toEqual([])
})

it('knows the pronouns as they are written and as they are heard', () => {
  expect(loadCourse('Spanish')?.vocab.preVerbsObj).toMatchObject({ él: true, el: true, tú: true, tu: true })
})
