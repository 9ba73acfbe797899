/*
 * Feeds both sides of a spoken answer through checkForPreVerbs and recognised texts through
 * resultEditor, so that the rows tell which forms meet and which stay apart.
 */
import { checkForPreVerbs, resultEditor } from './spokenForms'

describe('spoken answers', () => {
  const pronouns = { yo: true, él: true, el: true }
  it.each([
    ['Spanish', 'como', 'yo como', 'como', 'como'],
    ['Spanish', 'bonita', 'bonito', 'bonit', 'bonit'],
    ['Spanish', 'bonita', 'bonitos', 'bonita', 'bonitos'],
    ['Spanish', 'voy', 'buey', 'voy', 'voy'],
    ['Spanish', 'regresar', 'luis césar', 'regresar', 'regresar'],
    ['Spanish', 'y', 'hotel', 'y', 'y'],
    ['Russian', 'линия', 'линии', 'лини', 'линии'],
    // The soft sign is no letter while answers are compared.
    ['Russian', 'доля', 'даря', 'доля', 'доля'],
    ['Russian', 'мат', 'макс', 'мат', 'мат'],
    ['French', 'été', 'ete', 'ete', 'ete'],
  ])('in %s "%s" meets "%s"', (course, expected, heard, answerForm, heardForm) => {
    // Both calls get the same expected and heard text, because a last vowel falls only where these
    // are equally long: "bonita" and "bonito" both become "bonit", but "bonitos" is one letter
    // longer and nothing is cut.
    expect(checkForPreVerbs(expected, course, expected, heard, pronouns)).toBe(answerForm)
    expect(checkForPreVerbs(heard, course, expected, heard, pronouns)).toBe(heardForm)
  })

  it('leaves a text alone without a list of pronouns', () => {
    expect(checkForPreVerbs('Yo como', 'Spanish', 'como', 'yo como')).toBe('Yo como')
  })

  // "y" is a short answer in Spanish, so even "hotel" is shown as "y", while French has no
  // corrections and gives back what was heard.
  it.each([
    ['BUEY', 'Spanish', 'voy', 'voy'],
    ['Luis Cesar', 'Spanish', undefined, 'regresar'],
    ['Mañana Él', 'Spanish', 'mañana', 'Mañana Él'],
    ['hotel', 'Spanish', 'y', 'y'],
    ['Дарья', 'Russian', undefined, 'доля'],
    ['buey', 'French', undefined, 'buey'],
  ])('shows "%s" in %s as said', (heard, course, expected, shown) => expect(resultEditor(heard, course, expected)).toBe(shown))
})
