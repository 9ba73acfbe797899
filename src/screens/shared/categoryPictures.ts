import type { PictureName } from '../../assets/pictures'

const pictures = new Map<string, PictureName>([
  ['letters', 'icons/quill'],
  ['commonWords', 'icons/book'],
  ['numbers', 'icons/abacus'],
  ['verbs', 'icons/shoe'],
  ['sentences', 'icons/chat'],
  ['grammar', 'icons/notepad'],
  ['allCategories', 'icons/books'],
  ['speech', 'icons/microphone'],
  ['handsFree', 'icons/hand'],
  ['0', 'icons/star'],
  ['1', 'icons/flame'],
  ['2', 'icons/hourglass'],
  ['8', 'icons/clock'],
  ['9', 'icons/magnifier'],
  ['7', 'icons/graduation-cap'],
  ['5', 'icons/people'],
  ['6', 'icons/wrench'],
  ['3', 'icons/bag'],
  ['4', 'icons/scroll'],
])

/** What stands for a category that can be studied, by its id. */
export const categoryPicture = (id: string | number): PictureName => pictures.get(String(id)) ?? 'icons/book'
