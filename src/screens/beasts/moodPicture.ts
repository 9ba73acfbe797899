import { type PictureName, pictures } from '../../assets/pictures'
import { lookUp } from '../../rules/lookUp'

/** What the game has a picture of for other reasons. Everything else a beast feels or thinks of is drawn in `mood/`. */
const known: Readonly<Record<string, PictureName>> = {
  trophy: 'icons/trophy',
  sportsMedal: 'icons/medal',
  firstPlaceMedal: 'icons/medal-gold',
  moneyBag: 'icons/coins',
  book: 'icons/books',
  wrappedPresent: 'icons/gift',
  pawPrints: 'icons/paw',
  fire: 'icons/flame',
  ealge: 'mood/eagle',
  bearFace: 'beasts/faces/bear-grizzly',
  elephant: 'beasts/faces/elephant',
  cow: 'beasts/faces/brown-bull',
  cowFace: 'beasts/faces/brown-bull',
  unicornFace: 'beasts/faces/unicorn',
  horse: 'beasts/faces/stallion-brown',
  horseFace: 'beasts/faces/stallion-brown',
  tiger: 'beasts/faces/tiger',
  tigerFace: 'beasts/faces/tiger',
  lion: 'beasts/faces/lion',
  wolfFace: 'beasts/faces/wolf',
  gorilla: 'beasts/faces/gorilla',
  crocodile: 'beasts/faces/crocodile',
  snake: 'beasts/faces/boa',
  dragonFace: 'beasts/faces/dragon',
  dragon: 'beasts/faces/dragon',
  japaneseOgre: 'beasts/faces/troll-evil',
  smilingCatWithOpenMouth: 'beasts/faces/lioness',
}

export function moodPicture(name: string): PictureName {
  const drawn = `mood/${name}`
  return lookUp(known, name) ?? (Object.hasOwn(pictures, drawn) ? (drawn as PictureName) : 'mood/normalSmileyFace')
}
