import { useContext, useEffect, useState } from 'react'
import { CourseContext, useTexts } from '../../kit'
import { lookUp } from '../../rules/lookUp'

type Talk = Readonly<Record<string, string>>
let spanishTalk: Talk = {}

async function loadTalk(course?: string): Promise<Talk> {
  if (course !== 'English-es') return {}
  ;({ spanishTalk } = await import('../../rules/texts/spanish/island'))
  return spanishTalk
}

/** What is said and written on the island, in the player's own language. What is already drawn turns to it when it comes. */
export function useTalk(): (text: string) => string {
  const texts = useTexts()
  const course = useContext(CourseContext)
  const [talk, setTalk] = useState(spanishTalk)
  useEffect(() => {
    loadTalk(course).then(setTalk, () => {})
  }, [course])
  return text => (course === 'English-es' && lookUp(talk, text.trim())) || texts(text)
}
