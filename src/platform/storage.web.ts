import { clear, createStore, del, get, promisifyRequest, set } from 'idb-keyval'
import { joinPieces } from './joinPieces'

const store = createStore('keyval-store', 'keyval')

/** Texts by key. A long text comes piece by piece and is stored as a blob, so that no frame waits for it. */
export const storage = {
  async get(key: string): Promise<string | undefined> {
    const value = await get<unknown>(key, store)
    if (value instanceof Blob) return value.text()
    // Whatever else lies there isn't the game's, but it isn't nothing either.
    return value === undefined || typeof value === 'string' ? value : String(JSON.stringify(value))
  },
  async set(key: string, text: string | AsyncIterable<string>): Promise<void> {
    const whole = typeof text === 'string' ? text : await joinPieces(text)
    await set(key, whole, store).catch(async error => {
      // Private windows of Safari store texts only.
      if (!(whole instanceof Blob)) throw error
      await set(key, await whole.text(), store)
    })
  },
  /** Sets all of them or, if the device is full, none. */
  setAll: (texts: Record<string, string>): Promise<void> =>
    store('readwrite', keys => {
      for (const [key, text] of Object.entries(texts)) keys.put(text, key)
      return promisifyRequest(keys.transaction)
    }),
  remove: (key: string): Promise<void> => del(key, store),
  clear: (): Promise<void> => clear(store),
}
