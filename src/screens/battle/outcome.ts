import { isStudyBattle } from '../../rules/battles/battleKinds'
import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import { isArenaBattle, isTeacherBattle } from '../../rules/battles/battleRules'
import { lookUp } from '../../rules/lookUp'
import type { Counter } from '../../rules/rewards/counters'
import { readTeacherKey } from '../../rules/school/teacherProgress'

const EXAM_MIN_PERCENT = 80

const isExam = (key: string): boolean => isTeacherBattle(key) || key === 'speechInstitution' || key === 'legendaryBeasts'

/** Teachers want to hear right answers: a battle won without them is an exam failed. Gives the reason, or an empty text. */
export const getExamMessage = (key: string, percent: number): string =>
  isExam(key) && percent < EXAM_MIN_PERCENT
    ? `Your beast won, but you didn't pass the exam. The minimum percent is 80%, you only had ${percent}%`
    : ''

type Answers = { correct: number; incorrect: number; streak: number }

/** The counts of a battle with one more answer. */
export function withAnswer(counts: Answers, isRight: boolean): Answers & { percent: number } {
  const correct = counts.correct + Number(isRight)
  const incorrect = counts.incorrect + Number(!isRight)
  const percent = Math.round((100 * correct) / (correct + incorrect))
  return { correct, incorrect, streak: isRight ? counts.streak + 1 : 0, percent }
}

/** A stronger opponent brings a little more. */
export function getLevelBonus(own: number | undefined, opponent: number | undefined): number {
  if (!own || !opponent) return 0
  return own > opponent ? 1 : own === opponent ? 2 : 3
}

type Ended = { key: string; launch: BattleLaunch; won: boolean; levelBonus: number; beastLevel: number; difficulty: number }

const teacherXp: Readonly<Record<string, number>> = { entrance: 20, gradeOne: 30, gradeTwo: 40, gradeThree: 50, gradeFour: 60 }
const LATE_TEACHER_XP = 70
/** In the first grades losing costs more. */
const firstGrades = ['entrance', 'gradeOne', 'gradeTwo']

/** Trainers on the map pay by the level of the beast. */
const trainerFactors: readonly (readonly [below: number, factor: number])[] = [
  [10, 0.25],
  [20, 0.5],
  [30, 0.75],
  [40, 1],
  [50, 1.25],
  [60, 1.5],
  [Number.POSITIVE_INFINITY, 2],
]
const TRAINER_XP = 40
const getTrainerXp = (level: number): number => TRAINER_XP * (trainerFactors.find(([below]) => level < below)?.[1] ?? 1)

/** What the end of a battle adds to the XP of its answers, or takes from them. */
export function getEndXp({ key, launch, won, levelBonus, beastLevel, difficulty }: Ended): number {
  const pay = (forWin: number, forLoss: number) => (won ? Math.round(forWin + levelBonus) : forLoss)
  if (key === 'placementTest') return 10
  if (key === 'speechInstitution') return pay(30, -10)
  if (isTeacherBattle(key)) {
    const { grade = 'entrance' } = readTeacherKey(key) ?? {}
    return pay(teacherXp[grade] ?? LATE_TEACHER_XP, firstGrades.includes(grade) ? -10 : -3)
  }
  if (key === 'legendaryBeasts') return pay(50, -3)
  if (isTrainerBattle(launch)) return pay(getTrainerXp(beastLevel), -10)
  if (key === 'explore') return pay(30, -3)
  if (key === 'theLeagueBattle' || key === 'clanBossesBattle') return pay(30, 10)
  if (isArenaBattle(key)) return pay(20, 6)
  const base = 5 + Math.round(beastLevel / 2)
  return pay(base * (difficulty === 1 ? 0 : difficulty === 2 ? 1 : 2), -6)
}

export const isTrainerBattle = ({ type, lineup }: BattleLaunch): boolean => type === 'exploreBattle' && Boolean(lineup)

/** Battles that pay nothing but XP: on the study lists, in Play and Learn, with wild beasts. */
export const isPlainBattle = (key: string, launch: BattleLaunch): boolean =>
  (isStudyBattle(key) || key === 'handsFreeFight') && !isTrainerBattle(launch)

const studyAchievements: Readonly<Record<string, Counter>> = {
  Worst: 'worstVocabBattlesWon',
  Slowest: 'slowestVocabBattlesWon',
  Suggested: 'suggestedVocabBattlesWon',
}
export const getStudyAchievement = ({ which }: BattleLaunch): Counter => lookUp(studyAchievements, which) ?? 'studyAndBattleWon'

/** The League counts how much of the boss was beaten, in percent. */
export const getDamagePercent = (won: boolean, lifeLeft: number): number | string =>
  won ? 100 : (100 - Math.min(100, Math.max(0, lifeLeft))).toFixed(1)

/** The grade that a placement test of so many questions reaches. Only a whole test without a mistake reaches the last one. */
export function getPlacementGrade(questionCount: number, wrongAnswers: number, isWhole: boolean): number {
  const reached = Math.max(0, Math.floor((questionCount - 2) / 5))
  return reached > 0 && isWhole && wrongAnswers === 0 ? 8 : reached
}
