import { Platform, type TextStyle } from 'react-native'
import { look, type ScreenLayout } from '../../kit'
import { family } from '../../kit/texts/fonts'
import { textScale } from '../../platform/text'
import { useTypeface } from '../../platform/typeface'

const bookType = ['Montserrat500', 'Montserrat600'] as const

/** Books have a calm type of their own, which comes with the first one. Tells whether the text can be shown. */
export const useBookFont = (): boolean => useTypeface(bookType)

/** Marks a word without making it wider, so that the lines below stay where they are. */
const drawnBolder = (Platform.OS === 'web' ? { WebkitTextStrokeWidth: '0.035em' } : {}) as TextStyle

const BLUE = '#2c58b9'

export function getTextStyles({ u }: ScreenLayout, language: string) {
  const letter = u * textScale()
  const size = 5.5 * letter
  const text: TextStyle = { fontFamily: 'Montserrat500', fontSize: size, lineHeight: 8.7 * letter, color: look.ink }
  if (language === 'Arabic') Object.assign(text, { writingDirection: 'rtl', textAlign: 'right' })
  const marked: TextStyle = { color: BLUE, borderRadius: 1.65 * u }
  return {
    text,
    heading: { ...text, fontFamily: family(700), fontSize: 6 * letter, textAlign: 'center' } satisfies TextStyle,
    bold: { fontFamily: 'Montserrat600' } satisfies TextStyle,
    underline: { textDecorationLine: 'underline' } satisfies TextStyle,
    /** Its translation stands above the page. */
    touched: { ...marked, ...drawnBolder, backgroundColor: '#d3e4ff' } satisfies TextStyle,
    /** Its translation stands in its place. */
    replaced: { ...marked, fontFamily: family(700), backgroundColor: '#ffe9a8' } satisfies TextStyle,
  }
}

export type TextStyles = ReturnType<typeof getTextStyles>
