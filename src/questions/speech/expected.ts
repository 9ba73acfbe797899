export type Pronouns = Readonly<Record<string, unknown>>

/** What a spoken answer is held against. */
export type Expected = {
  answerSpanish: string
  /** The same as it is drawn, with its article. */
  shown?: string | string[]
  /** Other accepted answers. */
  pairs?: readonly string[]
  /** Near to the answer, but not right: a slip of one letter doesn't excuse them. */
  apart?: readonly string[]
  /** The forms that a gap offers. Saying a wrong one beside the right one doesn't count. */
  forms?: readonly string[]
  /** The sentence with the gap, or what the player is asked to say. */
  prompt?: string
  /** How strictly to judge. */
  kind?: 'word' | 'sentence' | 'grammar'
  isNumbers?: boolean
  language: string
  preVerbsObj?: Pronouns
}
