import { useContext, useEffect, useState } from 'react'
import { CourseContext, useTexts } from '../../kit'
import { lookUp } from '../../rules/lookUp'

let spanishTalk: Readonly<Record<string, string>> = {}

/** What is said and written on the island, in the player's own language. What is drawn already turns to it when that comes. */
export function useTalk(): (text: string) => string {
  const texts = useTexts()
  const isSpanish = useContext(CourseContext) === 'English-es'
  const [talk, setTalk] = useState(spanishTalk)
  useEffect(() => {
    if (!isSpanish) return
    const take = (found: typeof spanishTalk) => {
      spanishTalk = found
      setTalk(found)
    }
    import('../../rules/texts/spanish/island').then(({ spanishTalk }) => take(spanishTalk)).catch(() => {})
  }, [isSpanish])
  return text => (isSpanish && lookUp(talk, text.trim())) || texts(text)
}
