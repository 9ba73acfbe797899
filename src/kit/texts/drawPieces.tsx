import type { ReactNode } from 'react'
import { Text, type TextStyle } from 'react-native'
import type { Piece } from '../../questions/written'
import type { Weight } from './fonts'
import { heavy } from './foreignLetters'
import { Ruby } from './Ruby'

/** The word is found first, and its article is always there. */
const SMALL = 0.82

/** What stands inside a text of this size, and with this look. */
export function drawPieces(pieces: readonly Piece[], size: number, weight: Weight, around?: TextStyle): ReactNode {
  if (pieces.length === 1 && !pieces[0]!.isSmall && !pieces[0]!.above) return heavy(pieces[0]!.text, weight)
  return pieces.map(({ text, isSmall, above }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a piece is its place.
    <Text key={place} style={isSmall ? { fontSize: size * SMALL } : undefined}>
      {above ? <Ruby text={heavy(text, weight)} above={heavy(above, weight)} size={size} around={around} /> : heavy(text, weight)}
    </Text>
  ))
}

/** Kana above need a line of their own. */
export const lineScaleOf = (pieces: readonly Piece[] | undefined): number => (pieces?.some(({ above }) => above) ? 1.5 : 1)
