import { parseJson } from '../json'
import type { SpiritBackground, SpiritBeastImage, SpiritRecord } from './beastRecords'

/**
 * Where a picture of a spirit lies, for the game's own server only: another player's record may name any address. Without a
 * server's name the address begins after it.
 */
function getOwnUrl(url: unknown, server: string): string | undefined {
  if (typeof url !== 'string') return undefined
  if (url.startsWith(server)) return url
  return /^\w[\w/-]*\.\w+$/.test(url) ? server + url : undefined
}

/** Picture data are JSON text or already read. Those that can't be read count as none. */
function read<Picture extends { url: string }>(picture: unknown, server: string): Picture | undefined {
  const data = typeof picture === 'string' ? parseJson(picture) : picture
  const url = data && typeof data === 'object' && 'url' in data ? getOwnUrl(data.url, server) : undefined
  return url === undefined ? undefined : { ...(data as Picture), url }
}

export type SpiritPictures = { background: SpiritBackground; beast: SpiritBeastImage }

/** The sky and the beast of a spirit, or nothing if one of them is missing. */
export function getSpiritPictures(spirit: SpiritRecord, server: string): SpiritPictures | undefined {
  const background = read<SpiritBackground>(spirit.background, server)
  const beast = read<SpiritBeastImage>(spirit.beast_image, server)
  return background && beast && { background, beast }
}

/** Hands the addresses of all pictures of these spirits to `preload`, in one go. */
export function preLoadImages(
  spirits: readonly (SpiritRecord | null | undefined)[],
  server: string,
  preload: (urls: string[]) => unknown,
): void {
  const urls = spirits.flatMap(spirit => {
    const pictures = spirit && getSpiritPictures(spirit, server)
    return pictures ? [pictures.background.url, pictures.beast.url] : []
  })
  if (urls.length > 0) preload([...new Set(urls)])
}
