import type { lastWords as phoneWords } from './lastWords'

const KEY = 'LAST-GAME'

/** Browsers that keep nothing, or have no room for a long text, throw. */
function quiet<Result>(work: () => Result): Result | undefined {
  try {
    return work()
  } catch {}
}

/** A page that is being closed gets no answer of its usual store. This one holds the page up for a moment: it is for that alone. */
export const lastWords: typeof phoneWords = {
  keep(text) {
    lastWords.forget()
    quiet(() => localStorage.setItem(KEY, text))
  },
  read: () => quiet(() => localStorage.getItem(KEY)) ?? undefined,
  forget: () => quiet(() => localStorage.removeItem(KEY)),
}
