import Storage from 'expo-sqlite/kv-store'

/** Texts by key. A long text may come piece by piece, so that making it doesn't hold up a frame. */
export const kv = {
  get: async (key: string): Promise<string | undefined> => (await Storage.getItem(key)) ?? undefined,
  async set(key: string, text: string | AsyncIterable<string>): Promise<void> {
    if (typeof text === 'string') return Storage.setItem(key, text)
    const pieces: string[] = []
    for await (const piece of text) pieces.push(piece)
    return Storage.setItem(key, pieces.join(''))
  },
  remove: async (key: string): Promise<void> => void (await Storage.removeItem(key)),
  clear: async (): Promise<void> => void (await Storage.clear()),
}
