import type { ReactNode } from 'react'

const pressable = { cursor: 'pointer' }

/** A text of the toolkit takes far longer to draw, and a page of a book has hundreds of words. */
export const PlainWord = ({ children, onPress }: { children: ReactNode; onPress: () => void }) => (
  // biome-ignore lint/a11y: a word is part of its text; a button around each would cut the text into pieces.
  <span style={pressable} onClick={onPress}>
    {children}
  </span>
)
