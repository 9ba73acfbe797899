/** The text before a letter, the letter, and the text behind it. Letters of three and more characters aren't looked for. */
export function letterRuns(text: string, letter: string): [before: string, letter: string, after: string] {
  const place = letter.length > 0 && letter.length < 3 ? text.indexOf(letter) : -1
  return place < 0 ? [text, '', ''] : [text.slice(0, place), letter, text.slice(place + letter.length)]
}

/** An English reading comes as letter, " in " and a word that holds it. */
export function partsOfReading(reading: string): { letter: string; word: string } | undefined {
  const [letter, word] = reading.split(' in ')
  return letter && word ? { letter, word } : undefined
}
