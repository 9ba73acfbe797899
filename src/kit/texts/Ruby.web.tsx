import { createElement } from 'react'
import type { RubyProps } from './Ruby'

/** Characters with their kana above. */
export const Ruby = ({ text, above }: RubyProps) =>
  createElement(
    'ruby',
    { style: { rubyPosition: 'over' } },
    text,
    createElement('rt', { style: { fontSize: '50%', userSelect: 'none' } }, above),
  )
