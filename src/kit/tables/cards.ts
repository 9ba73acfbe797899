import type { ViewStyle } from 'react-native'
import { look } from '../colors'
import { darker } from '../tones'

/** Its face and its lower lip. */
type Card = readonly [face: string, lip: string]

/** What a row lies on. */
export const cards = {
  plain: [look.paper, '#cfc9e4'],
  own: [look.pill, '#101d4a'],
  held: ['#d8efff', '#7fb4e8'],
  /** Nothing is left to do here. */
  done: ['#bccbf0', '#93a7da'],
  /** Between the rows that it is about. */
  rule: ['#cfe0ff', '#8fa8e0'],
} as const satisfies Record<string, Card>

/** The first three places lie on the metal of their medals. */
export const metals: readonly Card[] = [
  ['#ffe08a', '#e8a92f'],
  ['#e8edfb', '#aab6da'],
  ['#f8d0a6', '#cf8a52'],
]

/** Of a colour that says something. */
export const cardOf = (color: string): Card => [color, darker(color, 0.22)]

/** A card lies on the blue ground of its list, with a lip below. */
export const cardFace = (u: number, [face, lip]: Card): ViewStyle => ({
  backgroundColor: face,
  borderRadius: 1.8 * u,
  boxShadow: `inset 0 ${-0.6 * u}px 0 ${lip}`,
})

/** Between the cards and beside them, in u. */
export const CARD_GAP = 0.8

/** A row on its card, with the gaps around it. */
export const cardRow = (u: number, card: Card = cards.plain): ViewStyle => ({
  ...cardFace(u, card),
  marginHorizontal: CARD_GAP * u,
  marginBottom: CARD_GAP * u,
  paddingHorizontal: 1.2 * u,
})
