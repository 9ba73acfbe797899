import { lookUp } from '../lookUp'
import type { TrainingReward } from '../rewards/rewardRecords'
import { teachers } from '../school/teachers'
import { extractNumber } from '../texts/numberTexts'
import type { GradeValue } from '../values'

const hardBattles = ['legendaryBeasts', 'theLeagueBattle', 'clanBossesBattle']
const lineupBattles = ['legendaryBeasts', 'theLeagueBattle', 'speechInstitution', 'clanBossesBattle']

/** To leave an encounter of a line-up, or of a single beast. */
export const runAwayPrices = { lineup: ['coins', 5], beast: ['food', 1] } as const

/** Fought against a teacher. */
export const isTeacherBattle = (battleKey: string): boolean => Object.hasOwn(teachers, battleKey)

export const isArenaBattle = (battleKey?: string): boolean => battleKey === 'arenaBattleAttack' || battleKey === 'arenaBattleDefend'

/** Fought at the highest difficulty. */
export const isHardBattle = (battleKey: string): boolean =>
  isTeacherBattle(battleKey) || isArenaBattle(battleKey) || hardBattles.includes(battleKey)

/** Fought with the whole line-up. */
export const fightsWithLineup = (battleKey: string): boolean => lineupBattles.includes(battleKey)

export const showUsername = (name: string | null | undefined, battleKey: string): boolean => Boolean(name) && isArenaBattle(battleKey)

export const showVoiceSwitch = (battleKey: string, isTraining?: boolean): boolean => battleKey === 'brightwayFight' || Boolean(isTraining)

const trainingTitles: Readonly<Record<string, string>> = {
  commonWordsFight: 'Common Words Training',
  numbersFight: 'Numbers Training',
  verbsFight: 'Verbs Training',
  sentencesFight: 'Sentences Training',
  grammarFight: 'Grammar Training',
  brightwayFight: 'Brightway Training',
  allCategories: 'All Categories Training',
}

export const getTrainingTitle = (battleKey: string, launch: { which?: string } | null | undefined): string =>
  launch?.which ? `${launch.which} Training` : (lookUp(trainingTitles, battleKey) ?? 'Training')

/** The life left to the opponent of the placement test, which asks 40 questions at most. */
export const getPlacementPercent = (questionsAsked: number): number => ((40 - questionsAsked + 2) / 40) * 100

/** The coins in a text such as "10 Coins and 25 XP", as text. */
export function getCoinRewards(rewards: string): string {
  if (!rewards.includes('Coins') || !rewards.includes(' and ')) return ''
  return (rewards.split(' and ')[0] ?? '').replace(/\D/g, '')
}

/** Only road stages are ever divisible. */
export const isGradeDivisibleBy = (divisor: number, grade: GradeValue): boolean =>
  typeof grade === 'string' && extractNumber(grade) % divisor === 0

/** Whether a wrong answer is still to be looked at again. */
export const canCollectCoins = (wrongAnswers: readonly unknown[], seen: Readonly<Record<number, unknown>>): boolean =>
  wrongAnswers.some((_, place) => !seen[place])

export const areTrainingRewardsAvailable = (rewards: readonly Pick<TrainingReward, 'collected'>[] | null | undefined): boolean =>
  rewards?.some(({ collected }) => !collected) ?? false
