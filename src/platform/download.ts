import { defaultServer } from './addresses'
import { getToken } from './identity'
import { inTime } from './timeLimit'

const TIME_LIMIT = 20_000

/** A separate store for large files. Without one the game's own server hands them out. */
const fileStore = process.env.EXPO_PUBLIC_FILE_STORE

export async function getDownloadAddress(name: string): Promise<string> {
  if (!fileStore) throw new Error('No file store')
  return fileStore + encodeURIComponent(name)
}

/** The bytes at an address, fetched in the player's name. */
export async function fetchArrayBuffer(address: string): Promise<ArrayBuffer> {
  const token = await getToken(defaultServer)
  return inTime(TIME_LIMIT, async (signal, flows) => {
    const response = await fetch(address, { headers: { Authorization: `Bearer ${token}` }, signal }).catch(() => {
      throw new Error('Network Error')
    })
    if (response.status !== 200) throw new Error(response.statusText)
    flows(Number(response.headers.get('Content-Length')))
    return response.arrayBuffer()
  })
}
