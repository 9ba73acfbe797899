import Storage from 'expo-sqlite/kv-store'
import { joinPieces } from './joinPieces'

let last: Promise<unknown> = Promise.resolve()

/** One after the other: several texts are set through a connection of their own, and the database refuses whoever comes meanwhile. */
function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
  const result = last.then(work)
  last = result.catch(() => {})
  return result
}

/** Texts by key. A long text may come piece by piece, so that making it doesn't hold up a frame. */
export const storage = {
  get: async (key: string): Promise<string | undefined> => (await inTurn(() => Storage.getItem(key))) ?? undefined,
  async set(key: string, text: string | AsyncIterable<string>): Promise<void> {
    const whole = typeof text === 'string' ? text : String(await joinPieces(text))
    await inTurn(() => Storage.setItem(key, whole))
  },
  /** Sets all of them or, if the device is full, none. */
  setAll: (texts: Record<string, string>): Promise<void> => inTurn(() => Storage.multiSet(Object.entries(texts))),
  remove: async (key: string): Promise<void> => void (await inTurn(() => Storage.removeItem(key))),
  clear: async (): Promise<void> => void (await inTurn(() => Storage.clear())),
  /** Whether a text is still there at the next start. Some browsers keep nothing. */
  isLasting: async (): Promise<boolean> => true,
}
