import { Children, type ReactNode } from 'react'
import { Platform, Text, type TextStyle } from 'react-native'
import { joinKana, KANA } from '../../rules/texts/kana'
import type { Weight } from './fonts'

/** Hebrew, Arabic, Thai, Korean, Japanese and Chinese, with the blanks between their words. */
const letters =
  '\\u0590-\\u08ff\\u0e00-\\u0eff\\u1100-\\u11ff\\u3000-\\u30ff\\u3130-\\u318f\\u3400-\\u9fff\\uac00-\\ud7af\\ufb50-\\ufeff\\uff00-\\uffef'
const foreign = new RegExp(`([${letters}](?:[${letters}\\s\\u200b\\u2060]*[${letters}])?)`)

const fontFamily = Platform.select({ ios: 'System', default: 'sans-serif' })
const styles: Record<Weight, TextStyle> = {
  700: { fontFamily, fontWeight: '700' },
  800: { fontFamily, fontWeight: '800' },
  900: { fontFamily, fontWeight: '900' },
}

const partedKana = new RegExp(`${KANA}\\s+${KANA}`)

/**
 * The game's type has no letters for some languages. The device's own stand in, and would be thin beside it: each weight of
 * ours is a family of its own, which says nothing about theirs. Japanese for learners has blanks: its lines end only there.
 */
export function heavy(text: ReactNode, weight: Weight): ReactNode {
  if (Array.isArray(text)) return text.some(part => heavy(part, weight) !== part) ? Children.map(text, part => heavy(part, weight)) : text
  if (typeof text !== 'string' || !foreign.test(text)) return text
  const isParted = partedKana.test(text)
  return text.split(foreign).map((part, place) =>
    place % 2 ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text have nothing but their place.
      <Text key={place} style={styles[weight]}>
        {isParted ? joinKana(part) : part}
      </Text>
    ) : (
      part
    ),
  )
}
