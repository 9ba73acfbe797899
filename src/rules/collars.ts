/*
 * Finds the picture and the sell price of a collar by its name, whatever its capitals. Both
 * exported functions go through one lookup with a fallback entry, so a missing or unlisted name
 * still gives a picture and a price.
 */
import type { PictureName } from '../assets/pictures'
import { lookUp } from './lookUp'

/**
 * Keeps the part after `collars/` of the picture names, so an entry whose picture isn't among them
 * doesn't compile.
 */
type CollarPicture = PictureName extends infer Name ? (Name extends `collars/${infer File}` ? File : never) : never
type CollarFacts = { picture: CollarPicture; sellPrice: number }
/**
 * Two spellings of the name share this object, so their prices can't drift apart.
 */
const dragonplate: CollarFacts = { picture: '9dragon_plate_collar', sellPrice: 400 }

/** By name in lower case. */
const collars: Readonly<Record<string, CollarFacts>> = {
  'the one collar': { picture: '13the_one_collar', sellPrice: 60_000 },
  'collar of the gods': { picture: '12collar_of_the_gods', sellPrice: 30_000 },
  'the ultimate collar': { picture: '11ultimate_collar', sellPrice: 10_000 },
  'unicorn horn spiked collar': { picture: '10unicorn_spiked_collar', sellPrice: 2500 },
  'dragon plate collar': dragonplate,
  'dragonplate collar': dragonplate,
  'crocodile tooth collar': { picture: '8crocodile_tooth_collar', sellPrice: 150 },
  'iron plate collar': { picture: '7iron_plate_collar', sellPrice: 150 },
  'leather collar': { picture: '6leather_collar', sellPrice: 35 },
  'bronze plate collar': { picture: '5bronze_plate_collar', sellPrice: 35 },
  'synthetic collar': { picture: '4synthetic_collar', sellPrice: 20 },
  'fur collar': { picture: '3fur_collar', sellPrice: 20 },
  'cloth collar': { picture: '2cloth_collar', sellPrice: 10 },
  'feather collar': { picture: '1feather_collar', sellPrice: 10 },
}

/**
 * Has the picture of the feather collar but sells for 30, not 10.
 */
const unknownCollar: CollarFacts = { picture: '1feather_collar', sellPrice: 30 }
const getFacts = (name: string | null | undefined): CollarFacts => lookUp(collars, name?.toLowerCase()) ?? unknownCollar

export const getCollarImage = (name?: string | null): PictureName => `collars/${getFacts(name).picture}`

export const getCollarSellPrice = (name?: string | null): number => getFacts(name).sellPrice
