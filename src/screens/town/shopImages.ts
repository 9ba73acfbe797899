import type { PictureName } from '../../assets/pictures'
import { lookUp } from '../../rules/lookUp'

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
