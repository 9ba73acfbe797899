/**
 * What somebody says, and the answers that are right, with " / " between them. The first one is the model. Where own words
 * follow, the third text completes the model; there an answer with a full stop is complete without them.
 */
export type TalkLine = readonly [them: string, you: string, end?: string]

/** By speaker: four conversations each, line by line the same in every language. */
export type Talks = { lyss: readonly (readonly TalkLine[])[]; liam: readonly (readonly TalkLine[])[] }
