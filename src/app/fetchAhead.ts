import { Asset } from 'expo-asset'
import { pictures } from '../assets/pictures'
import { type LoadWith, loadAhead } from '../kit/componentOf'
import { imageCache } from '../platform/imageCache'
import { fetchAhead } from '../platform/page'
import { modals } from './modals'
import { battle, overlays, questionModes, screens } from './screens'

/** Nobody knows yet whether there is a game, and the file is small. */
export const fetchStartMenu = (): Promise<void> => loadAhead(screens.startScreen).catch(() => {})

/** While the course is being read there is time for the screen that follows, and for the one that most players open from there. */
export const fetchMainMenu = (): Promise<unknown> =>
  Promise.allSettled(
    [screens.mainMenu, overlays.Nav, screens.playAndLearn, overlays.NavDropdown, overlays.RemotePushController].map(loadAhead),
  )

const { adventure, brightway, commonWords, home, library, playAndLearn, town, trapBeast, superChest, preStory, story } = screens
/** First what one press on the menu opens. */
const files = [
  playAndLearn,
  home,
  library,
  town,
  trapBeast,
  brightway,
  commonWords,
  battle,
  ...Object.values(questionModes),
  superChest,
  preStory,
  story,
  adventure,
]

const windows = [
  'chooseLanguageLevel',
  'playAndLearnConfirmation',
  'dailyQuests',
  'achievements',
  'chest',
  'vocabInfo',
  'playAndLearnRewards',
  'userProfile',
  'chat',
  'messages',
] as const

const backgrounds = ['arena', 'meadow', 'cabin', 'library', 'town', 'camp', 'forest'] as const

const fetchBackgrounds = async () => imageCache.preload(backgrounds.map(name => Asset.fromModule(pictures[name]()).uri))

/** Fetches what most players open next. Its first opening then takes no time, and a lost connection doesn't end the game. */
export const fetchWhatComesNext = (): Promise<void> => {
  const loads = [...files, ...windows.map(key => modals[key].load)] as LoadWith<object>[]
  return fetchAhead([fetchBackgrounds, ...loads.map(load => () => loadAhead(load))])
}
