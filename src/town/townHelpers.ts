import type { PictureName } from '../assets/pictures'
import { getCollarImage, getCollarSellPrice } from '../rules/collars'
import { lookUp } from '../rules/lookUp'
import type { CollarRecord } from '../rules/records'

const plainLetters: Readonly<Record<string, string>> = { á: 'a', é: 'e', í: 'i', ó: 'o', ú: 'u', ü: 'u', ñ: 'n' }
const fold = (text: string): string => text.toLowerCase().replace(/[áéíóúüñ]/g, letter => plainLetters[letter] ?? letter)

/** An accepted answer may stand anywhere in what was typed, without its accents too. */
export const isCorrectAnswer = (typed: string, accepted: readonly string[]): boolean =>
  accepted.some(answer => fold(typed).includes(fold(answer)))

const LAST_CONVERSATION = 3

/** The first conversation that is still to be rewarded, of those that the grade has opened; then the last one again. */
export function getCurrentConversation(grade: number, finished: readonly boolean[]): { index: number; collected: boolean } {
  const open = finished.slice(0, Math.min(grade, LAST_CONVERSATION) + 1)
  const next = open.indexOf(false)
  return next < 0 ? { index: open.length - 1, collected: true } : { index: next, collected: false }
}

type Worn = Partial<Pick<CollarRecord, 'id'>> | undefined

const isWorn = ({ id }: CollarRecord, worn: readonly Worn[]): boolean => id !== undefined && worn.some(other => other?.id === id)

export type SpareCollars = { name: string; count: number; source: PictureName; price: number }

/** The collars that no beast of the line-up wears, by name, the cheapest first. */
export function getCollars(collars: readonly CollarRecord[], ...worn: Worn[]): SpareCollars[] {
  const counts = new Map<string, number>()
  for (const collar of collars) {
    if (collar && !isWorn(collar, worn)) counts.set(collar.name, (counts.get(collar.name) ?? 0) + 1)
  }
  return [...counts]
    .map(([name, count]) => ({ name, count, source: getCollarImage(name), price: getCollarSellPrice(name) }))
    .sort((one, other) => one.price - other.price)
}

/** The collars that are left when so many of one name are sold. No beast loses the one it wears. */
export function removeCollars(collars: readonly CollarRecord[], name: string, count: number, ...worn: Worn[]): CollarRecord[] {
  let left = count
  return collars.filter(collar => collar && (collar.name !== name || isWorn(collar, worn) || left-- <= 0))
}

/** Its size in percent of the screen's width, and how much of the picture lies empty above the roof. */
export type ShopImage = { width: number; height: number; bottom: number; src: PictureName; sky: number }

const image = (file: string, width: number, height: number, bottom: number, sky: number): ShopImage => ({
  width,
  height,
  bottom,
  src: `ui/town/${file}` as PictureName,
  sky,
})
const jeweler = image('jeweler', 47, 53, 10, 0.03)

const shopImages: Readonly<Record<string, ShopImage>> = {
  'Fish Cart': image('fish-stand', 36, 36, 7, 0.15),
  'Apple Cart': image('apple-stand', 36, 36, 7, 0.15),
  'Barber Shop': image('barbershop', 49, 51, 11, 0.25),
  Cobbler: image('cobbler', 49, 51, 11, 0.2),
  Bakery: image('bakery', 47, 47, 10, 0.22),
  Tailor: image('tailor', 47, 47, 7.5, 0.16),
  Pub: image('pub', 47, 47, 11, 0.08),
  Butcher: image('butcher', 47, 47, 11, 0.22),
  'Jewelry Shop': jeweler,
  // Its name has been written like this too.
  'Jewlery Shop': jeweler,
  Inn: image('inn', 47, 53, 10, 0.07),
}
const noShop = image('apple-stand', 36, 36, 10, 0.15)

export const getShopImg = (name: string): ShopImage => lookUp(shopImages, name) ?? noShop
