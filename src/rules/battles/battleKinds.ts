import type { BattleLaunch } from './battleLaunch'
import { isArenaBattle, isHardBattle } from './battleRules'

const studyBattles: readonly string[] = [
  'commonWordsFight',
  'numbersFight',
  'verbsFight',
  'sentencesFight',
  'grammarFight',
  'speechFight',
  'brightwayFight',
  'allCategories',
  'lettersFight',
]
export const isStudyBattle = (key: string): boolean => studyBattles.includes(key)

const freeBattles: readonly string[] = ['handsFreeFight', 'explore', 'placementTest']
/** Exams, bosses and battles against other players: they cost something to begin, or to win again. */
export const isCostlyBattle = (key: string): boolean => !isStudyBattle(key) && !freeBattles.includes(key)

/** A wild beast met on the map can be trapped; a trainer's can't. */
export const isWildBeast = ({ type, lineup }: BattleLaunch): boolean => type === 'exploreBattle' && !lineup

type Difficulties = { difficulty: number; studyDifficulty: number }

/** The difficulty that the place looks like. */
const getShownDifficulty = (key: string, { type }: BattleLaunch, { difficulty, studyDifficulty }: Difficulties): number => {
  if (isStudyBattle(key)) return type === 'playAndLearn' ? difficulty : studyDifficulty
  return isHardBattle(key) ? 3 : difficulty
}

export function getBackground(
  key: string,
  launch: BattleLaunch,
  difficulties: Difficulties,
): 'arena' | 'forest' | 'meadow' | 'cave' | undefined {
  if (isArenaBattle(key)) return 'arena'
  const shown = getShownDifficulty(key, launch, difficulties)
  if (shown === 2 || key === 'explore' || key === 'placementTest' || launch.type === 'exploreBattle') return 'forest'
  if (shown === 1) return 'meadow'
  if (isStudyBattle(key)) return shown === 3 ? 'cave' : undefined
  return 'arena'
}

// ---------------------------------------------------------------- how often the opponent strikes

type Pace = Difficulties & { xp: number; voiceSwitch: boolean; isIos: boolean }

function getDifficulty(key: string, launch: BattleLaunch, { xp, difficulty, studyDifficulty }: Pace): number {
  if (key === 'explore') return xp < 500 ? 1 : xp > 10_000 ? 3 : 2
  if (isHardBattle(key)) return 3
  const autoFill = launch.lineup?.[0]?.autoFill
  if (autoFill) return autoFill
  if (isStudyBattle(key) || launch.type === 'exploreBattle') return launch.type === 'playAndLearn' ? difficulty : studyDifficulty
  return difficulty
}

const factors: Readonly<Record<number, number>> = { 1: 25.9, 2: 10.9, 3: 4 }

/** Stretches an opponent's attack interval: speaking takes longer than tapping, and a test isn't to be feared. */
export function getPaceFactor(key: string, launch: BattleLaunch, pace: Pace): number {
  const factor = factors[getDifficulty(key, launch, pace)] ?? 3.3
  if (key === 'legendaryBeasts') return factor + 4.2
  if (key === 'speechInstitution') return pace.isIos ? 15.8 : 19.5
  if (pace.voiceSwitch) return factor + 2.7
  return key === 'placementTest' ? 11.5 : factor
}

/** Milliseconds between two strikes. */
export const getStrikeInterval = (attackSpeed: number, factor: number): number => attackSpeed * factor + 2000

/** How many answers an arena attack takes. */
export function getAttackLength(launch: BattleLaunch, tutorialStage = 0): number {
  const { clan_war, tournament_key, challenge, evenArena, practice, classArena } = launch
  if (clan_war) return 21
  if (tournament_key || challenge) return 10
  if (evenArena || practice || classArena) return 7
  return tutorialStage === 18 ? 4 : 10
}
