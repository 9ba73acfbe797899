import type { TextStyle } from 'react-native'

/** Scripts without blanks between their words, and those that the game's own type lacks. */
const joined = /[\u0e00-\u0e7f\u3040-\u30ff\u3400-\u9fff]/
const withoutOwnType = /[\u0600-\u06ff\u0e00-\u0e7f\u3040-\u30ff\u3400-\u9fff\uac00-\ud7a3]/

/** On how many lines a text may stand, so that it rather shrinks than breaks inside a word. */
export const linesFor = (text: string, most: number): number =>
  Math.min(most, joined.test(text) ? Math.ceil(text.length / 6) : text.trim().split(/\s+/).length)

/** The device's own type stands in for a missing one, as heavy as the rest. */
export const weightFor = (text: string): TextStyle | undefined => (withoutOwnType.test(text) ? { fontWeight: '700' } : undefined)
