import { clear, del, get, set } from 'idb-keyval'
import { gather } from './gather'

/** Texts by key. A long text comes piece by piece and is stored as a blob, so that no frame waits for it. */
export const kv = {
  async get(key: string): Promise<string | undefined> {
    const value = await get<Blob | string>(key)
    return value instanceof Blob ? value.text() : value
  },
  set: async (key: string, text: string | AsyncIterable<string>): Promise<void> =>
    set(key, typeof text === 'string' ? text : await gather(text)),
  remove: (key: string): Promise<void> => del(key),
  clear: (): Promise<void> => clear(),
}
