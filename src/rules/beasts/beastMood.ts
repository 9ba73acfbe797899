import { type Chance, chance, drawOne, getRandomInt } from '../chance'
import { now } from '../clock'
import { lookUp } from '../lookUp'
import { TOP_LEVEL } from './beastGrowth'
import { getBeastInfo } from './beastInfo'
import type { BeastRecord } from './beastRecords'
import { type Emoji, getEmoji } from './emojis'

const justFed = ['faceSavouringWithTongue', 'smilingFAceOpenMouthEyes', 'droolingFace']
const justPetted = ['heartEyes', 'revolvingHearts', 'sparklingHeart']
const asleep = ['sleepingFace', 'sleepyFace', 'sleepingZZZ']

const devoted = ['heartEyes', 'bicep', 'heartKiss', 'stuckOutTongueAndWink', 'revolvingHearts', 'heartWithArrow']
const feelings: readonly { upToLoyalty: number; names: readonly string[] }[] = [
  {
    upToLoyalty: 5,
    names: ['worried', 'unamused', 'slightlyFrowning', 'fearful', 'confused', 'flushed', 'happyFaceWithTeeth', 'stuckOutTongue'],
  },
  {
    upToLoyalty: 20,
    names: [
      'neutral',
      'thinking',
      'expressionless',
      'eyesLookingUp',
      'openMouth',
      'smilingWithHalo',
      'happyEyesWithTeeth',
      'smilingWithOpenMouth',
      'smilingEyesSmileyFace',
    ],
  },
  {
    upToLoyalty: 80,
    names: [
      'relieved',
      'flushed',
      'normalSmileyFace',
      'happyFaceWithTeeth',
      'smilingWithOpenMouth',
      'smilingEyesSmileyFace',
      'smilingWithHalo',
    ],
  },
  {
    upToLoyalty: 500,
    names: ['smilingWithHalo', 'faceSavouringWithTongue', 'happyEyesWithTeeth', 'stuckOutTongue', 'smilingEyesSmileyFace'],
  },
  {
    upToLoyalty: 1570,
    names: ['twoHearts', 'smilingWithSunglasses', 'peace', 'tongue', 'sparklingHeart', 'kissingFaceSmiling'],
  },
]

const prizes = ['trophy', 'sportsMedal', 'firstPlaceMedal']
const dreams = [
  'snowCappedMountain',
  'mountain',
  'volcano',
  'mountFuji',
  'desert',
  'desertIsland',
  'nationalPark',
  'sunriseOverMountains',
  'foggy',
  'milkyWay',
  'crescentMoon',
  'rainbow',
  'wrappedPresent',
  // Beasts think of these more than of anything else.
  ...['book', 'moneyBag', 'book', 'moneyBag', 'book', 'moneyBag'],
]

/** By the clock of the device. */
const isNight = (time: number): boolean => {
  const hour = new Date(time).getHours()
  return hour >= 22 || hour < 6
}

type Mooded = Pick<BeastRecord, 'loyalty' | 'isFirst' | 'img' | 'level'>

function drawFeeling({ loyalty, isFirst, img, level }: Mooded, luck: Chance): string {
  if (!loyalty && !isFirst) return 'worried'
  const subject = getRandomInt(0, 4, luck)
  if (subject === 3) return drawOne(getBeastInfo('emojis', img || 'wolf'), luck)
  if (subject === 4) return drawOne(level >= TOP_LEVEL ? prizes : dreams, luck)
  // The first beast is a loyal friend from the start.
  const shown = loyalty + (isFirst ? 480 : 0)
  return drawOne(feelings.find(({ upToLoyalty }) => shown <= upToLoyalty)?.names ?? devoted, luck)
}

/** What a beast feels or thinks of, as an emoji; now and then nothing. */
export function getEmotion(
  beast: Mooded,
  size?: number,
  wasFed?: boolean,
  wasPetted?: boolean,
  time = now(),
  luck: Chance = chance,
): Emoji | null {
  if (wasFed) return getEmoji(drawOne(justFed, luck))
  if (wasPetted) return getEmoji(drawOne(justPetted, luck))
  if (getRandomInt(0, 2, luck) === 0) return null
  if (isNight(time) && getRandomInt(0, 1, luck) === 0) return getEmoji(drawOne(asleep, luck), size)
  return getEmoji(drawFeeling(beast, luck), size)
}

const signs: Readonly<Record<string, string>> = {
  0: 'libra',
  1: 'scorpius',
  2: 'cancer',
  3: 'gemini',
  4: 'taurus',
  5: 'aries',
  6: 'sagittarius',
  7: 'capricorn',
  8: 'leo',
  9: 'aquarius',
}

/** A beast's zodiac sign hangs on the last character of its id. @public */
export const getSign = (id: BeastRecord['id'] | null | undefined, size?: number): Emoji =>
  getEmoji(id ? (lookUp(signs, String(id).slice(-1)) ?? 'pisces') : 'scorpius', size)

/** What the player says when petting a beast. */
export function getEncouragement(img: string, luck: Chance = chance): string {
  const name = getBeastInfo('name', img)
  const phrases = [
    "You're the best!",
    `Who's a good ${name}?`,
    "You're doing great!",
    `Good ${name}!`,
    'Keep it up!',
    'Soon you will be the best!',
    'Too cute!',
  ]
  return drawOne(phrases, luck)
}
