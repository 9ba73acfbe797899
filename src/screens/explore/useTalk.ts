import { useContext } from 'react'
import { CourseContext, useTexts } from '../../kit'
import { lookUp } from '../../rules/lookUp'

let spanishTalk: Readonly<Record<string, string>> = {}

/** Fetches what is said on the island in the player's own language, if that is to be had. */
export async function loadTalk(course: string): Promise<void> {
  if (course === 'English-es') ({ spanishTalk } = await import('../../rules/texts/spanish/island'))
}

/** What is said and written on the island, in the player's own language. */
export function useTalk(): (text: string) => string {
  const texts = useTexts()
  const course = useContext(CourseContext)
  return text => (course === 'English-es' && lookUp(spanishTalk, text.trim())) || texts(text)
}
