import { createElement } from 'react'

/** Characters with their kana above. */
export const Ruby = ({ text, above }: { text: string; above: string; size: number }) =>
  createElement(
    'ruby',
    { style: { rubyPosition: 'over' } },
    text,
    createElement('rt', { style: { fontSize: '50%', userSelect: 'none' } }, above),
  )
