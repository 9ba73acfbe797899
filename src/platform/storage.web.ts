import { clear, createStore, del, get, promisifyRequest, set } from 'idb-keyval'
import { joinPieces } from './joinPieces'

const store = createStore('keyval-store', 'keyval')

const database = {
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
  setAll: (texts: Record<string, string>): Promise<void> =>
    store('readwrite', keys => {
      for (const [key, text] of Object.entries(texts)) keys.put(text, key)
      return promisifyRequest(keys.transaction)
    }),
  remove: (key: string): Promise<void> => del(key, store),
  clear: (): Promise<void> => clear(store),
}

const texts = new Map<string, string>()
/** The same until the page is closed. */
const memory: typeof database = {
  get: async key => texts.get(key),
  async set(key, text) {
    const whole = typeof text === 'string' ? text : await joinPieces(text)
    texts.set(key, typeof whole === 'string' ? whole : await whole.text())
  },
  async setAll(all) {
    for (const [key, text] of Object.entries(all)) texts.set(key, text)
  },
  remove: async key => void texts.delete(key),
  clear: async () => texts.clear(),
}

/** Where the player's settings forbid it, or the disk is full or damaged, the database can't even be opened. */
const isOpen = (async () => store('readonly', () => true))().catch(() => false)
const place = async () => ((await isOpen) ? database : memory)

/** Texts by key. A long text comes piece by piece and is stored as a blob, so that no frame waits for it. */
export const storage: typeof database & { isLasting: () => Promise<boolean> } = {
  get: async key => (await place()).get(key),
  set: async (key, text) => (await place()).set(key, text),
  /** Sets all of them or, if the device is full, none. */
  setAll: async texts => (await place()).setAll(texts),
  remove: async key => (await place()).remove(key),
  clear: async () => (await place()).clear(),
  isLasting: () => isOpen,
}
