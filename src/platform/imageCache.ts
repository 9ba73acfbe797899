import { Image } from 'expo-image'

/** Downloaded pictures, which the device keeps until it is told to forget them. */
export const imageCache = {
  preload: (urls: string[]): void => void Image.prefetch(urls).catch(() => {}),
  clear: (): void => {
    Image.clearMemoryCache().catch(() => {})
    Image.clearDiskCache().catch(() => {})
  },
}
