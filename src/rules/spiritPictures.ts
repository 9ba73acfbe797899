import { parseJson } from './json'
import type { SpiritRecord } from './records'

/** The address in a spirit's picture data, which are JSON text or already read. Data that can't be read have none. */
function getUrl(picture: unknown): string[] {
  const data = typeof picture === 'string' ? parseJson(picture) : picture
  const url = data && typeof data === 'object' && 'url' in data ? data.url : undefined
  return typeof url === 'string' ? [url] : []
}

/** Hands the addresses of all pictures of these spirits to `preload`, in one go. */
export function preLoadImages(spirits: readonly (SpiritRecord | null | undefined)[], preload: (urls: string[]) => unknown): void {
  const urls = spirits.flatMap(spirit => {
    if (!spirit?.background || !spirit.beast_image) return []
    return [...getUrl(spirit.background), ...getUrl(spirit.beast_image)]
  })
  if (urls.length > 0) preload(urls)
}
