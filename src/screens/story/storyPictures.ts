import type { PictureName } from '../../assets/pictures'

/** Somebody in a picture. `x` is the middle and `y` the foot on the grid of the drawn places, 1688 by 844. */
export type Actor = {
  x: number
  y: number
  /** Height. */
  size: number
  /** A kind of beast, or "own" for the player's. Everybody else is a picture. */
  beast?: string
  picture?: PictureName
  /** Looks to the right. */
  right?: boolean
  flies?: boolean
  /** Farther away: a still picture that breathes, which a slow phone draws in any number. */
  far?: boolean
  /** For joy. */
  leaps?: boolean
}
export type StoryPicture = {
  place: PictureName
  /** The book of paper sails there over the clouds, and the place comes nearer. */
  sails?: boolean
  /** Light turns behind them, for what was achieved. */
  isLit?: boolean
  /** In the order in which they arrive. */
  actors: readonly Actor[]
}

type More = Pick<Actor, 'right' | 'flies' | 'far'>
const beast = (kind: string, x: number, y: number, size: number, more?: More): Actor => ({ beast: kind, x, y, size, ...more })
const own = (x: number, y = 640, size = 236, more?: More) => beast('own', x, y, size, more)
const person = (picture: PictureName, x: number, y: number, size = 236): Actor => ({ picture, x, y, size })
const hero = (x: number, y = 640, size = 236) => person('story/hero', x, y, size)
const heroAway = (x: number, y = 640, size = 236) => person('story/hero-away', x, y, size)
const lyss = (x: number, y = 620, size = 248) => person('ui/town/lyss', x, y, size)
const liam = (x: number, y = 620, size = 252) => person('ui/town/liam', x, y, size)
const director = (x: number, y = 620, size = 290) => person('ui/town/director', x, y, size)
const [right, far, flies] = [{ right: true }, { far: true }, { far: true, flies: true }]
const farRight = { far: true, right: true }

/** People of the street, all looking at the hero. */
const crowd = (y: number, ...places: readonly (readonly [name: CrowdName, x: number])[]): Actor[] =>
  places.map(([name, x]) => person(`explore/chars/${name}-down`, x, y, 204))
type CrowdName =
  | 'female/peasants/candy'
  | 'female/peasants/redhead-female'
  | 'female/peasants/sorceress'
  | 'female/peasants/young-girl'
  | 'male/peasants/adventurer'
  | 'male/peasants/asian'
  | 'male/peasants/black'
  | 'male/peasants/bald-mustache'

/** Two pictures for each story of `gradeStories`, one for each of its lines. */
export const storyPictures: readonly (readonly [StoryPicture, StoryPicture])[] = [
  [
    { place: 'story/voyage', sails: true, actors: [] },
    {
      place: 'story/welcome',
      actors: [
        beast('dragon', 660, 346, 220, { ...flies, right: true }),
        beast('elephant', 437, 582, 292, farRight),
        beast('unicorn', 1266, 582, 302, far),
        beast('forestfairy', 856, 512, 180, flies),
        beast('wolf', 631, 648, 230, right),
        beast('grizzlybear', 1080, 648, 244),
        beast('tiger', 857, 666, 230),
      ],
    },
  ],
  [
    { place: 'story/gate', actors: [lyss(650), liam(1040), hero(770), own(930, 656, 210)] },
    { place: 'story/welcome', actors: [beast('griffin', 620, 330, 210, { ...flies, right: true }), heroAway(800), own(960, 656)] },
  ],
  [
    { place: 'forest', actors: [beast('cheetah', 1190, 560, 220, far), hero(760), own(930, 650, 220)] },
    { place: 'library', actors: [lyss(560), liam(1130), hero(845, 650, 250), own(1000, 660, 170)] },
  ],
  [
    {
      place: 'town',
      actors: [
        ...crowd(590, ['male/peasants/asian', 470], ['female/peasants/candy', 590], ['male/peasants/bald-mustache', 1120]),
        ...crowd(600, ['female/peasants/young-girl', 1240]),
        hero(800, 650),
        own(960, 660, 210),
      ],
    },
    { place: 'meadow', actors: [beast('gorilla', 1130, 600, 280, far), heroAway(610), own(780, 650, 230, right)] },
  ],
  [
    { place: 'meadow', actors: [beast('minotaur', 1160, 610, 320, far), own(800, 656, 300, right), hero(560)] },
    {
      place: 'story/gate',
      actors: [...crowd(590, ['male/peasants/black', 470], ['female/peasants/sorceress', 1220]), lyss(610), liam(1080), hero(845)],
    },
  ],
  [
    { place: 'story/gate', actors: [hero(740, 646, 250), own(950, 660, 260)] },
    {
      place: 'town',
      actors: [
        ...crowd(590, ['female/peasants/redhead-female', 450], ['male/peasants/adventurer', 570], ['male/peasants/black', 690]),
        ...crowd(590, ['female/peasants/candy', 1010], ['male/peasants/asian', 1130], ['female/peasants/sorceress', 1250]),
        hero(850, 656),
      ],
    },
  ],
  [
    { place: 'cave', actors: [beast('eviltroll', 1180, 600, 340, far), beast('basilisk', 930, 580, 240, far), heroAway(560)] },
    { place: 'cave', actors: [beast('eviltroll', 1220, 570, 300, far), own(880, 606, 300, right), hero(580, 600)] },
  ],
  [
    {
      place: 'town',
      actors: [
        ...crowd(590, ['male/peasants/bald-mustache', 460], ['female/peasants/young-girl', 580], ['male/peasants/adventurer', 1230]),
        lyss(760, 606),
        liam(980, 606),
      ],
    },
    { place: 'arena', actors: [beast('whitelion', 1180, 600, 290, far), own(790, 650, 290, right), hero(550)] },
  ],
  [
    {
      place: 'story/welcome',
      actors: [
        beast('dragon', 620, 330, 210, { ...flies, right: true }),
        beast('unicorn', 1210, 560, 270, far),
        lyss(560, 568),
        heroAway(790, 576),
        own(960, 582, 220),
      ],
    },
    { place: 'story/gate', actors: [heroAway(780, 640, 250), own(960, 654, 240)] },
  ],
  [
    { place: 'story/gate', actors: [director(845, 580), lyss(540), liam(1150), hero(740, 656), own(960, 664, 220)] },
    {
      place: 'arena',
      actors: [
        beast('skyphoenix', 560, 380, 250, { ...flies, right: true }),
        beast('pegasus', 1190, 566, 310, far),
        beast('nightdragon', 480, 566, 270, farRight),
        heroAway(780, 576),
        own(960, 582, 220),
      ],
    },
  ],
  [
    { place: 'meadow', actors: [beast('yeti', 1190, 590, 310, far), own(820, 612, 280, right), hero(570, 602)] },
    { place: 'story/voyage', actors: [beast('blackpegasus', 610, 380, 260, { ...flies, right: true })] },
  ],
  [
    { place: 'arena', actors: [director(1150, 600), hero(600, 602), own(800, 612, 270, right)] },
    { place: 'story/voyage', sails: true, actors: [beast('goldenpegasus', 1340, 330, 250, flies)] },
  ],
]

/** The player's beast before the open doors of the Institution. */
export const atTheDoors: StoryPicture = {
  place: 'story/gate',
  isLit: true,
  actors: [{ beast: 'own', x: 844, y: 556, size: 340, leaps: true }],
}
