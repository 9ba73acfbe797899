import type { firstPicture as phonePicture } from './firstPicture'

/** The page itself begins with it. */
export const firstPicture: typeof phonePicture = { stays: true, keep() {}, end() {} }
