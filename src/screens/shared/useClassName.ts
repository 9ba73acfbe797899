import { useTexts } from '../../kit/texts/useTexts'
import { isAllNumbers, makeNumberWord } from '../../rules/texts/numberTexts'

/** What a class is called, as it is to be drawn. Many have a number instead of a name, and in Spanish a class is feminine. */
export function useClassName(): (name: string | number) => string {
  const say = useTexts()
  return name => (isAllNumbers(name) ? say(String(makeNumberWord(name))).replace('.º', '.ª') : String(name))
}
