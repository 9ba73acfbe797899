import { listenFor } from './judgeSpeech'

describe('spoken answers', () => {
  const judge = (heard: string, answerSpanish: string, more = {}) =>
    listenFor({ answerSpanish, language: 'Spanish', preVerbsObj: {}, ...more })(heard)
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
