/*
 * Checks which heard texts count as right, for single words, gaps, numbers and sentences in
 * several languages. Each row gives the heard text, the answer, what sets the question apart from
 * a plain Spanish one, and the verdict; judge makes a fresh listener from these. Many rows stand
 * next to one that differs in a single point, which marks the border of a rule.
 */
import { isSkipWord, listenFor } from './judgeSpeech'

// Four of the five must pass: 'proximidad' begins alike but is another word.
it('passes over a question also where the recogniser writes no accents', () =>
  expect(['Próxima', 'proxima', 'próximo', 'Следующий', 'proximidad'].filter(isSkipWord)).toHaveLength(4))

// Saying the prompt is no answer: 'reasonable' is wrong for 'razonable', however near it sounds,
// while 'hotel' passes because prompt and answer are the same word.
describe('spoken answers', () => {
  // more is spread last, so a row can replace the defaults, such as the language.
  const judge = (heard: string, answerSpanish: string, more = {}) =>
    listenFor({ answerSpanish, language: 'Spanish', preVerbsObj: {}, ...more })(heard)
  // Without a kind a near miss is forgiven, so 'pero' passes for 'perro'; with kind 'grammar' the
  // same text fails. There another listed form can spoil the answer, as in 'bebo no bebe'. With a
  // prompt, the 'el' that opens 'el perro ve al gato' does no harm to 'al', but an 'el' next to
  // the gap does. A lost accent is forgiven for 'parlò', where 'parlo' is not among the forms, but
  // not for 'preguntó', where 'pregunto' is.
  it.each([
    ['Hola.', 'hola', {}, true],
    ['ola', 'hola', {}, true],
    ['pero', 'perro', {}, true],
    ['pero', 'perro', { kind: 'grammar' }, false],
    ['un perro gris', 'perro', { kind: 'grammar' }, true],
    ['beber', 'bebe', { kind: 'grammar', forms: ['bebe', 'bebo', 'beben', 'beber'] }, false],
    ['ella bebe agua', 'bebe', { kind: 'grammar', forms: ['bebe', 'bebo', 'beben', 'beber'] }, true],
    ['bebo no bebe', 'bebe', { kind: 'grammar', forms: ['bebe', 'bebo', 'beben', 'beber'] }, false],
    ['to live', 'live', { kind: 'grammar', forms: ['live', 'lives', 'to live'] }, false],
    ['à la', 'à la', { kind: 'grammar', forms: ['de la', 'à la', 'la', 'du'] }, true],
    ["j'ai faim", 'ai', { kind: 'grammar', forms: ['ai', 'as'] }, true],
    ['저는 리스예요', '는', { kind: 'grammar', forms: ['는', '은', '을'] }, true],
    ['Donne-moi la carte', 'moi', { kind: 'grammar', forms: ['moi', 'me'] }, true],
    ['el perro ve al gato', 'al', { kind: 'grammar', forms: ['al', 'el'], prompt: 'El perro ve ___ gato.' }, true],
    ['el perro ve al el gato', 'al', { kind: 'grammar', forms: ['al', 'el'], prompt: 'El perro ve ___ gato.' }, false],
    ['私はリスです', 'は', { kind: 'grammar', forms: ['は', 'で'], prompt: 'わたし___ リスです。' }, true],
    ['私でリスです', 'は', { kind: 'grammar', forms: ['は', 'で'], prompt: 'わたし___ リスです。' }, false],
    ['これは本ではありません', 'では ありません', { kind: 'grammar', forms: ['では ありません', 'ません'] }, true],
    ['赤い鳥がいます', 'あかい', { kind: 'grammar', forms: ['あかい', 'あか', 'あかいの'], pairs: ['赤い'] }, true],
    ['赤いの鳥がいます', 'あかい', { kind: 'grammar', forms: ['あかい', 'あか', 'あかいの'], pairs: ['赤い'] }, false],
    ['...', 'is', { kind: 'grammar', language: 'English-es' }, false],
    ['he is small', 'is', { kind: 'grammar', language: 'English-es', forms: ['is', 'are'], prompt: 'He ___ small.' }, true],
    ['he are small', 'is', { kind: 'grammar', language: 'English-es', forms: ['is', 'are'], prompt: 'He ___ small.' }, false],
    ['not', 'not', { kind: 'grammar', language: 'English-es', forms: ['not', "isn't"], prompt: 'He is ___ here.' }, true],
    ['he is not here', 'not', { kind: 'grammar', language: 'English-es', forms: ['not', "isn't"], prompt: 'He is ___ here.' }, true],
    ['pregunto', 'preguntó', { kind: 'grammar', forms: ['preguntó', 'pregunto'] }, false],
    ['parlo', 'parlò', { kind: 'grammar', language: 'Italian', forms: ['parlò', 'parla'] }, true],
    ['reasonable', 'razonable', { prompt: 'reasonable' }, false],
    ['hotel', 'hotel', { prompt: 'hotel' }, true],
    ['yo como', 'como', { preVerbsObj: { yo: true } }, true],
    ['bonito', 'bonita', {}, true],
    ['bonitos', 'bonita', {}, false],
    ['me voy a ir', 'ir', {}, true],
    ['vivir', 'ir', {}, false],
    ['1.500', '1 500', { isNumbers: true }, true],
    ['1501', '1 500', { isNumbers: true }, false],
    ['mil quinientos', 'x', { isNumbers: true, pairs: ['mil quinientos'] }, true],
    ['макс', 'мать', { language: 'Russian' }, true],
    ['tengo un gat', 'tengo un gatito', { kind: 'sentence' }, true],
    ['tengo la', 'tengo sed', { kind: 'sentence' }, false],
    ['...', 'y', {}, false],
  ])('"%s" for "%s" %j: %s', (heard, answer, more, isRight) => expect(judge(heard, answer, more)).toBe(isRight))
})
