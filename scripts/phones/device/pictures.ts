/*
 * Answers for the picture module without loading or drawing anything, and describes the props and
 * events of its view.
 */
import { NativeModule, SharedObject } from './expo'

class Image extends SharedObject {}

export const ExpoImage = new NativeModule({
  Image,
  ViewPrototypes: {},
  // Reports success at once and asks no network, so pictures never make the clock stand still.
  prefetch: async () => true,
  clearMemoryCache: async () => true,
  clearDiskCache: async () => true,
})

/**
 * Splits at single spaces, so a list must have no doubled space or line break.
 */
const names = (text: string) => text.split(' ')
const properties = names(
  'source contentFit placeholderContentFit contentPosition blurRadius transition tintColor placeholder accessible accessibilityLabel focusable priority cachePolicy recyclingKey allowDownscaling autoplay decodeFormat',
)

/** What the native part of the picture view takes and tells. */
export const pictureView = {
  validAttributes: Object.fromEntries(properties.map(name => [name, true])),
  directEventTypes: Object.fromEntries(
    names('LoadStart Progress Error Load Display').map(name => [`top${name}`, { registrationName: `on${name}` }]),
  ),
}
