/** Spanish texts of the first games that read better today. The old ones stay in their table, where others may look for them. */
const betterTexts: readonly (readonly [old: string, better: string])[] = [
  ['Más de 15,000', 'Más de 8,000'],
  ['¿Aprendiendo Inglés por la primera vez?', '¿Aprendes inglés por primera vez?'],
  ['¿Conoces algo de Inglés, pero no avanzado?', '¿Sabes algo de inglés, pero no a nivel avanzado?'],
  ['¿Conoces algo de inglés, pero no avanzado?', '¿Sabes algo de inglés, pero no a nivel avanzado?'],
  ['¡Dominaste {string} nuevo vocabulario!', '¡Dominas {string} palabras y frases más!'],
  ['Desbloquearás vocabulario de {string}+ en el próximo nivel.', 'Desbloquearás más de {string} palabras y frases en el próximo grado.'],
  ['Último Visto', 'Sin ver hace tiempo'],
  ['Último Incorrecto', 'Últimos errores'],
  ['{string} se une a ti en la arena!{string}', '¡{string} se une a ti en la arena!{string}'],
  ['Buena Suerte!', '¡Buena suerte!'],
  ['Buen juego!', '¡Buena partida!'],
]

/**
 * Finds a text that equals an old one exactly, including one whose gaps are still unfilled.
 */
const whole = new Map(betterTexts)
const withGaps = betterTexts
  .filter(([old]) => old.includes('{string}'))
  .map(([old, better]) => {
    // The fixed pieces are escaped so that signs such as the "+" after a gap match literally.
    const pattern = old.split('{string}').map(piece => piece.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'))
    // The lookahead skips sentences that already open with "¡". Otherwise "¡Boa se une a ti en la
    // arena!" would match with "¡Boa" as its value and come out with "¡¡".
    return { looks: new RegExp(`^(?!¡¿?\\p{L}.* se une)${pattern.join('(.*?)')}$`, 'su'), better }
  })

export function reword(text: string): string {
  const found = whole.get(text)
  if (found !== undefined) return found
  for (const { looks, better } of withGaps) {
    const [, ...values] = looks.exec(text) ?? []
    // Each step fills the first gap still open, so values keep their order: "¡Dominaste 12 nuevo
    // vocabulario!" becomes "¡Dominas 12 palabras y frases más!". The function keeps a "$" in a
    // value literal.
    if (values.length > 0) return values.reduce((filled, value) => filled.replace('{string}', () => value), better)
  }
  return text
}
