import type { PictureName } from '../../assets/pictures'
import { lookUp } from '../../rules/lookUp'
import type { CurrentShop } from '../../rules/rewards/rewardRecords'

const shop = (level: number, name: string, perHour: number, maxHours: number, price: number): CurrentShop => ({
  name,
  perHour,
  maxHours,
  price,
  level,
  timeStarted: 0,
})

/** Each level offers two shops: one that fills soon, and one that earns through the night. */
const shops: readonly CurrentShop[] = [
  shop(1, 'Fish Cart', 2, 4, 20),
  shop(1, 'Apple Cart', 1, 12, 20),
  shop(2, 'Barber Shop', 3, 8, 200),
  shop(2, 'Cobbler', 2, 12, 200),
  shop(3, 'Bakery', 7, 8, 800),
  shop(3, 'Tailor', 4, 12, 800),
  shop(4, 'Pub', 9, 4, 2000),
  shop(4, 'Butcher', 6, 12, 2000),
  shop(5, 'Jewelry Shop', 13, 8, 7000),
  shop(5, 'Inn', 10, 13, 8000),
]

/** What the first shops cost. */
export const FIRST_SHOP_PRICE = 20

/** What the owner of a shop of this level can buy next. */
export const getNextShops = (level: number): CurrentShop[] => shops.filter(next => next.level === level + 1)

/** Its size in percent of the screen's width, and how much of the picture lies empty above the roof. */
type ShopImage = { width: number; height: number; bottom: number; src: PictureName; sky: number }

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
