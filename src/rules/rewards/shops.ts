import type { CurrentShop } from './rewardRecords'

/** What the first shops cost. */
export const FIRST_SHOP_PRICE = 20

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
  shop(1, 'Fish Cart', 2, 4, FIRST_SHOP_PRICE),
  shop(1, 'Apple Cart', 1, 12, FIRST_SHOP_PRICE),
  shop(2, 'Barber Shop', 3, 8, 200),
  shop(2, 'Cobbler', 2, 12, 200),
  shop(3, 'Bakery', 7, 8, 800),
  shop(3, 'Tailor', 4, 12, 800),
  shop(4, 'Pub', 9, 4, 2000),
  shop(4, 'Butcher', 6, 12, 2000),
  shop(5, 'Jewelry Shop', 13, 8, 7000),
  shop(5, 'Inn', 10, 13, 8000),
]

/** What the owner of a shop of this level can buy next. */
export const getNextShops = (level: number): CurrentShop[] => shops.filter(next => next.level === level + 1)
