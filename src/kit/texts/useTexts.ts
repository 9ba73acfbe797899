import { createContext, useCallback, useContext, useMemo } from 'react'
import { inLanguage } from '../../platform/inLanguage'
import { studiedCode } from '../../rules/texts/languageCodes'
import { translate, translateName } from '../../rules/texts/loc'
import { spellRight } from '../../rules/texts/spelling'

/** The course, which tells the player's own language. */
export const CourseContext = createContext<string | undefined>(undefined)

/** Looks interface texts up in the player's language. `Label` does it by itself: this is for texts that are drawn otherwise. */
export function useTexts(): (text: string) => string {
  const course = useContext(CourseContext)
  return useCallback(text => spellRight(translate(text, course)), [course])
}

/** The same for what a screen reader calls a control. */
export function useNames(): (name: string) => string {
  const course = useContext(CourseContext)
  return useCallback(name => spellRight(translateName(name, course)), [course])
}

/** For a text of the course, or a button that is called by one: a screen reader pronounces it by the rules of its language. */
export function useStudied(): object {
  const course = useContext(CourseContext)
  return useMemo(() => inLanguage(studiedCode(course)), [course])
}
