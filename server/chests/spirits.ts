/*
 * Draws the spirits that super chests hold. A draw picks a rarity, then independently a kind of
 * beast, and builds from both the record that is stored once somebody owns it. The rarity sets the
 * ranges of attack and life and the sky in the background; the kind sets the name and the picture
 * of the beast.
 */
import { beasts, type KindKey } from '../../src/rules/beasts/beastKinds'
import type { SpiritRecord } from '../../src/rules/beasts/beastRecords'
import { type Chance, getRandomInt } from '../../src/rules/chance'
import { type Weighted, weighted } from './weights'

/** By the kind that it can enter: what its spirit is called. */
const names: Readonly<Record<KindKey, string>> = {
  wolf: 'Ashpaw',
  bull: 'Stampede',
  tiger: 'Emberstripe',
  cougar: 'Dustrunner',
  gorilla: 'Drumfist',
  grizzlybear: 'Honeyclaw',
  cheetah: 'Quickspot',
  alligator: 'Mudsnap',
  stallion: 'Windhoof',
  blackbear: 'Midnight Growl',
  boa: 'Slow Squeeze',
  spottedstallion: 'Freckle',
  blackbull: 'Coalhorn',
  lion: 'Sunmane',
  lioness: 'Goldwhisper',
  anaconda: 'Riverknot',
  elephant: 'Gentle Thunder',
  silverback: 'Old Moonback',
  bear: 'Driftsnow',
  crocodile: 'Stillwater',
  blackstallion: 'Nightgallop',
  troll: 'Mossnose',
  femaletroll: 'Thistle',
  bigfoot: 'Lost Footprint',
  whitetiger: 'Moonstripe',
  femaleminotaur: 'Rosehorn',
  blackwolf: 'Dusk Howl',
  minotaur: 'Mazewalker',
  dragon: 'Cinderwing',
  pegasus: 'Cloudhoof',
  woollymamoth: 'First Winter',
  whitelion: 'Frostmane',
  eviltroll: 'Grimtooth',
  evilfemaletroll: 'Nettlequeen',
  griffin: 'Sunfeather',
  yeti: 'Avalanche',
  unicorn: 'Rainbow Spark',
  snowunicorn: 'Icicle Bell',
  trex: 'Groundshaker',
  direwolf: 'Elder Fang',
  moongriffin: 'Crescent',
  blackpegasus: 'Starless Flight',
  basilisk: 'Crowned Glance',
  nightdragon: 'Constellation',
  sabertoothtiger: 'Ivory Storm',
  forestfairy: 'Leafdancer',
  redtrex: 'Red Thunder',
  skyphoenix: 'Morning Plume',
  blackunicorn: 'Eclipse',
  firefairy: 'Candlewick',
  aquafairy: 'Tidesong',
  firephoenix: 'Everblaze',
  dreamphoenix: 'Sweet Slumber',
  icedragon: 'Glacier Heart',
  goldenpegasus: 'Dawnbringer',
}

/**
 * `picture` has to be one of the skies that the picture route knows, as it becomes part of the
 * address. Both ranges are handed to `getRandomInt` as they stand.
 */
type Rarity = { rarity: 1 | 2 | 3; picture: string; attack: [from: number, to: number]; life: [from: number, to: number] }

/**
 * The weights add up to 100, so they read as percent. A luck of 0.9 gives 90: less 70 leaves 20,
 * which is below 24, so the spirit is rare.
 */
const rarities: Weighted<Rarity> = [
  [70, { rarity: 1, picture: 'common', attack: [3, 6], life: [4, 8] }],
  [24, { rarity: 2, picture: 'rare', attack: [7, 11], life: [9, 15] }],
  [6, { rarity: 3, picture: 'legendary', attack: [12, 18], life: [16, 25] }],
]

/** Beasts that are often met are drawn more often: their spirits soon find somebody to enter. */
const kinds: Weighted<KindKey> = Object.values(beasts).map(({ img, rarity }) => [Math.sqrt(rarity), img as KindKey])

/** A spirit as nobody owns it yet. Its pictures lie on this server, so their addresses leave its name out: it may change. */
export type DrawnSpirit = Omit<SpiritRecord, 'id' | 'timestamp_seconds' | 'language'>

/**
 * Luck is asked four times, in the order rarity, kind, attack, life; a test that feeds a fixed row
 * of numbers depends on it.
 */
export function drawSpirit(luck: Chance): DrawnSpirit {
  const { rarity, picture, attack, life } = weighted(rarities, luck)
  // The weights are square roots: a kind with rarity 100 comes five times as often as one with
  // rarity 4, not 25 times.
  const beast = weighted(kinds, luck)
  return {
    name: names[beast],
    rarity,
    beast,
    attack: `${getRandomInt(...attack, luck)}%`,
    life: `${getRandomInt(...life, luck)}%`,
    background: JSON.stringify({ url: `spirits/${picture}.png`, size: 1, from_bottom: 9, flip_beast: true }),
    beast_image: JSON.stringify({ url: `spirits/${beast}.png`, rarity, beast_size: 1.7 }),
    type: 'beast',
  }
}
