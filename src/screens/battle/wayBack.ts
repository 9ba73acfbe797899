import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import { isOnRoad } from '../../rules/course/grades'
import { lookUp } from '../../rules/lookUp'
import { whereToSendToAdvanceGrade } from '../../rules/school/institution'
import { listBattles, listKeys } from '../../rules/screenKeys'
import type { WayTo } from '../../rules/screenProps'
import type { GradeValue } from '../../rules/values'
import type { Ending } from './results'

export type Way = WayTo & { atOnce?: boolean }

/** The list or place that a battle is started from. */
const homes: Readonly<Record<string, Way>> = {
  ...Object.fromEntries(listKeys.map(to => [listBattles[to], { to }])),
  allCategories: { to: 'difficulties', props: { fromBack: true } },
  placementTest: { to: 'mainMenu' },
  explore: { to: 'trapBeast' },
  speechInstitution: { to: 'speechRoad' },
}

/** On these stages the menu has news of the road. */
const newsStages: readonly GradeValue[] = ['L26', 'L51', 'L76', 'L101', 'L126']

const isThirdTeacher = (key: string) => /^(entrance|grade\w+)Three$/.test(key)

/** Where the player goes after a battle. `grade` is the one after the result. */
export function getWayBack(key: string, launch: BattleLaunch, ending: Ending, grade: GradeValue): Way {
  const { type, item, dialogue, coordsKey, previousScreen, attackName, timestamp_key, goBackTo } = launch
  const { winLose, percentageForTheLeague: percentage } = ending
  if (type === 'exploreBattle') return { to: 'adventure', atOnce: true, ...(dialogue ? { props: { dialogue, coordsKey, winLose } } : {}) }
  if (type === 'playAndLearn') return { to: 'playAndLearn', atOnce: true, props: { item, didWin: winLose === 'win' } }
  const home = lookUp(homes, key)
  if (home) return home
  if (isThirdTeacher(key)) return { to: previousScreen ?? 'mainMenu' }
  if (key === 'theLeagueBattle') return { to: 'theLeague', props: { attackName, percentage } }
  if (key === 'clanBossesBattle') return { to: 'clanWarBosses', props: { attackName, percentage, timestamp_key } }
  if (key === 'legendaryBeasts') return { to: newsStages.includes(grade) ? 'mainMenu' : (previousScreen ?? 'brightwayRoad') }
  if (goBackTo === 'playAndLearn') return { to: 'playAndLearn', props: {} }
  // Who has graduated has no school to go back to.
  return { to: isOnRoad(grade) ? 'home' : whereToSendToAdvanceGrade(grade) }
}

/** After an arena battle: the clan's war, the tournament, or the table that it was started from. */
export function getWayToArena(launch: BattleLaunch, side: 'attack' | 'defence'): Way {
  const { back, practice, evenArena, classArena, class: className } = launch
  if (back) return { to: back }
  if (practice) return { to: 'arena', props: { evenArena: false, classArena: false } }
  return { to: 'arena', props: { evenArena, classArena: side === 'attack' ? classArena : className } }
}
