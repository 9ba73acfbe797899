import Storage from 'expo-sqlite/kv-store'
import { joinPieces } from './joinPieces'

/** Texts by key. A long text may come piece by piece, so that making it doesn't hold up a frame. */
export const storage = {
  get: async (key: string): Promise<string | undefined> => (await Storage.getItem(key)) ?? undefined,
  set: async (key: string, text: string | AsyncIterable<string>): Promise<void> =>
    Storage.setItem(key, typeof text === 'string' ? text : String(await joinPieces(text))),
  /** Sets all of them or, if the device is full, none. `undefined` takes a key away. */
  async setAll(texts: Record<string, string | undefined>): Promise<void> {
    const entries = Object.entries(texts)
    await Storage.multiSet(entries.filter((entry): entry is [string, string] => entry[1] !== undefined))
    await Storage.multiRemove(entries.filter(([, text]) => text === undefined).map(([key]) => key))
  },
  remove: async (key: string): Promise<void> => void (await Storage.removeItem(key)),
  clear: async (): Promise<void> => void (await Storage.clear()),
}
