import type { PictureName } from '../../assets/pictures'
import { lookUp } from '../lookUp'
import type { CharacterRecord } from './schoolRecords'

const FOLDER = 'explore/chars'

/** The heroes to choose from. Their walking sheet has 9 columns and 6 rows: walking up, down and right, then standing so. */
const heroes = [
  'zBlackHair',
  'zBlackSkin',
  'zBlonde',
  'zBrownHair',
  'zBrownSkin',
  'zRedHead',
  'xBlackHair',
  'xBlackSkin',
  'xBlonde',
  'xBrunette',
  'xBrownSkin',
  'xRedHead',
]

/** Everybody else, by the folder of the pictures. */
const people = {
  'male/peasants': [
    'adventurer',
    'asian',
    'black',
    'blonde',
    'blonde-green',
    'brown',
    'mexican',
    'redhead-peasant',
    'trader-black',
    'viking',
  ],
  'male/teachers': ['amish', 'armor', 'black-teacher', 'brunette-red', 'fancy', 'longhair', 'middle-eastern', 'shaved-bearded'],
  'female/peasants': [
    'asian-female',
    'bandit-female',
    'candy',
    'fashionista',
    'latina',
    'lightbrown-female',
    'older-female',
    'peasant-female',
    'redhead-female',
    'robinhood-female',
    'sorceress',
    'warrior-female',
    'young-girl',
  ],
  'female/teachers': ['blackhair-female', 'colorful-female', 'greenhair-female', 'redhead-female-teacher'],
}

/** Pictures are named after the person; a test sees to it that each exists. */
const named = (path: string) => `${FOLDER}/${path}` as PictureName

const hero = (key: string): CharacterRecord => ({
  portrait: { source: named(`heros/${key}-portrait`) },
  animation: { source: named(`heros/${key}Walk`) },
})

/** `path` is what the names of a person's pictures begin with; `side` ends the one that looks to the right. */
const person = (path: string, side: 'side' | 'right', portrait = named(`${path}-portrait`)): CharacterRecord => ({
  portrait: { source: portrait },
  right: { source: named(`${path}-${side}`) },
  left: { source: named(`${path}-${side}`), flipped: true },
  up: { source: named(`${path}-up`) },
  down: { source: named(`${path}-down`) },
})

const LYSS = 'female/characters/lyss'

export const characters: Readonly<Record<string, CharacterRecord>> = {
  ...Object.fromEntries(heroes.map(key => [key, hero(key)])),
  lyss: person(LYSS, 'right'),
  me: person(LYSS, 'right', `${FOLDER}/brownhair-portrait`),
  bald: person('male/peasants/bald-mustache', 'right'),
  ...Object.fromEntries(Object.entries(people).flatMap(([folder, keys]) => keys.map(key => [key, person(`${folder}/${key}`, 'side')]))),
}

/** A missing key gives the first hero, so there is always a portrait. */
export const getCharacter = (key: string | null | undefined): CharacterRecord => lookUp(characters, key) ?? hero('zBlackHair')
