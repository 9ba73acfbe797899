import { createElement } from 'react'
import type { TextStyle } from 'react-native'
import type { RubyProps } from './Ruby'

/** Browsers let the kana of the first line stand above the text's own box. */
export const rubyLine = (size: number): TextStyle => ({ paddingTop: size * 0.22 })

/** Characters with their kana above. */
export const Ruby = ({ text, above }: RubyProps) =>
  createElement(
    'ruby',
    { style: { rubyPosition: 'over' } },
    text,
    createElement('rt', { style: { fontSize: '50%', userSelect: 'none' } }, above),
  )
