/** Made by `npm run art`: every picture by its path below `images/`, without the ending. */
export const pictures: Record<string, number> = {}
export type PictureName = string
