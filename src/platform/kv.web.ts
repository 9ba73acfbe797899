import { clear, del, get, set } from 'idb-keyval'

/** Texts by key. A long text comes piece by piece and is stored as a blob, so that no frame waits for it. */
export const kv = {
  async get(key: string): Promise<string | undefined> {
    const value = await get<Blob | string>(key)
    return value instanceof Blob ? value.text() : value
  },
  async set(key: string, text: string | AsyncIterable<string>): Promise<void> {
    if (typeof text === 'string') return set(key, text)
    const blobs: Blob[] = []
    for await (const piece of text) blobs.push(new Blob([piece]))
    await set(key, new Blob(blobs))
  },
  remove: (key: string): Promise<void> => del(key),
  clear: (): Promise<void> => clear(),
}
