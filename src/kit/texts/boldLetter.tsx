import type { ReactNode } from 'react'
import { Text } from 'react-native'
import { letterRuns, partsOfReading } from './letterRuns'

/** An example word with its letter in another type. `isEnglish`: the text is a reading such as "k in king". */
export function boldLetter(text: string, letter: string | undefined, font: string, kind?: string, isEnglish = false): ReactNode {
  if (kind !== 'letters') return text
  const reading = isEnglish ? partsOfReading(text) : undefined
  const shown = reading ? reading.word : text
  const sought = reading ? reading.letter : letter
  if (!shown || !sought || (isEnglish && !reading)) return text
  const [before, found, after] = letterRuns(shown, sought)
  return (
    <Text>
      {before}
      <Text style={{ fontFamily: font }}>{found}</Text>
      {after}
    </Text>
  )
}
