import { keepOutcome } from '../../game/islandCounts'
import { keepStars } from '../../game/wonStars'
import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { analytics } from '../../platform/analytics'
import { isStudyBattle } from '../../rules/battles/battleKinds'
import { isTeacherBattle } from '../../rules/battles/battleRules'
import { placeAt } from '../../rules/beasts/lineupPlaces'
import { readTeacherKey } from '../../rules/school/teacherProgress'
import type { Fight } from './fight'
import { keepBattleResult } from './leaving'
import {
  getDamagePercent,
  getEndXp,
  getExamMessage,
  getLevelBonus,
  getStudyAchievement,
  isPlainBattle,
  isTrainerBattle,
  withAnswer,
} from './outcome'
import { type Ending, getPlace, openResults, owePoints } from './results'

const RUN_AWAY = 1000
const TRAINER_COINS = 10
const WINS_FOR_LOYALTY = 10
/** Whoever gets fewer right on a head start may want to begin lower. */
const ENOUGH_FOR_HEAD_START = 60

/** Decides the battle, once: whatever ends it again changes nothing. */
export function winOrLose(fight: Fight, asked: 'win' | 'lose', trapped?: 'isTrapBeast', ran?: 'beastDidRun') {
  if (fight.ended || fight.decided) return
  fight.decided = true
  fight.stopHeartBeat()
  fight.stop('strikes', 'landing', 'strongAttack', 'end', 'trap')
  // The results are complete when they open: a mistake that ended the battle counts now.
  if (fight.owesMistake) fight.update(withAnswer(fight.state, false))
  if (ran) return runAway(fight)

  const { state, key, launch, game } = fight
  const wins = key === 'placementTest' || asked === 'win'
  const lostBecausePercent = wins && !trapped ? getExamMessage(key, state.percent) : ''
  const winLose = wins && !lostBecausePercent ? 'win' : 'lose'
  endQuestions(fight)
  countBattle(fight, winLose)
  // Together with what it pays: the page may be closed over the results.
  if (launch.coordsKey) keepOutcome(game, launch.coordsKey, winLose)
  const addedLoyalty = noteOnBeast(fight, winLose)
  const earned = trapped ? { xp: game.state.curXp, points: 0 } : earn(fight, winLose)
  fight.growth = owePoints(fight, earned.points)
  const rewards = trapped ? 'beastTrapped' : grant(fight, winLose, earned.xp)
  openResults(fight, { winLose, rewards, lostBecausePercent, addedLoyalty, didRunAway: false, ...earned, ...getDamage(fight, winLose) })
  keepBattleResult(fight)
}

/** No answer counts any more, and nothing is asked. */
export function endQuestions(fight: Fight): void {
  const { game } = fight
  game.setAttackNowNumber(1)
  game.update({ isBattleDecided: true })
  fight.update({ phase: 'ended', trap: undefined, isPaused: false })
  game.setBattleQuestions('unmount')
  game.setBattling(false)
  game.setQuestionsSize('normal')
}

function runAway(fight: Fight): void {
  logEnd(fight, 'lose')
  endQuestions(fight)
  fight.update({ enemyLeaves: 'ran' })
  soundPlayer.playRunAway(undefined, fight.game.remote.value.globalVolume)
  fight.after(RUN_AWAY, () => {
    fight.play('playLose')
    const nothing = { xp: 0, points: 0, rewards: '', lostBecausePercent: '', addedLoyalty: false }
    openResults(fight, { winLose: 'lose', didRunAway: true, ...nothing })
  })
}

/** Study battles have a difficulty of their own. */
export const getBattleDifficulty = ({ key, game }: Fight): number =>
  isStudyBattle(key) ? game.state.studyDifficulty : game.state.difficulty

const logEnd = (fight: Fight, winLose: Ending['winLose']) =>
  analytics.logEvent('level_end', { level: getBattleDifficulty(fight), success: String(winLose === 'win') })

function countBattle(fight: Fight, winLose: Ending['winLose']): void {
  const { game } = fight
  fight.play(winLose === 'win' ? 'playWin' : 'playLose')
  logEnd(fight, winLose)
  if (winLose === 'lose') return
  game.addMatchesWin()
  game.setAchievements('allBattlesWon')
  if (game.state.voiceSwitch) game.setAchievements('voiceBattlesWon')
}

/** Every tenth win makes the beast that fought last more loyal. Tells whether it did. */
function noteOnBeast(fight: Fight, winLose: Ending['winLose']): boolean {
  const { game } = fight
  const { beast: place } = placeAt(getPlace(fight))
  const beast = game.state[place]
  if (!beast) return false
  const won = (beast.won ?? 0) + 1
  const isLoyal = winLose === 'win' && won % WINS_FOR_LOYALTY === 0
  const noted = winLose === 'win' ? { won, loyalty: beast.loyalty + Number(isLoyal) } : { lost: (beast.lost ?? 0) + 1 }
  game.update({
    [place]: { ...beast, ...noted },
    beasts: game.state.beasts.map(other => (other?.id === beast.id ? { ...other, ...noted } : other)),
  })
  return isLoyal
}

/** The answers' XP, more or less by how the battle ended. */
function earn(fight: Fight, winLose: Ending['winLose']): { xp: number; points: number } {
  const { game, key, launch, state } = fight
  const { curBeast } = game.state
  const change = getEndXp({
    key,
    launch,
    won: winLose === 'win',
    levelBonus: getLevelBonus(curBeast.level, state.enemy.level),
    beastLevel: curBeast.level,
    difficulty: getBattleDifficulty(fight),
  })
  // The answers of the placement test count for nothing but the grade.
  const isTest = key === 'placementTest'
  const { points } = game.state
  game.setCurXp(change, true, false, isTest && 'onlyTotal')
  // XP goes by the main beast, but the points are for the one that fought last.
  game.update({ points })
  return { xp: isTest ? change : game.state.curXp, points: isTest ? 1 : game.state.differencePoints }
}

function getDamage({ key, state }: Fight, winLose: Ending['winLose']): Pick<Ending, 'percentageForTheLeague'> {
  const counts = key === 'theLeagueBattle' || key === 'clanBossesBattle'
  return counts ? { percentageForTheLeague: getDamagePercent(winLose === 'win', state.eLifePercent) } : {}
}

// ---------------------------------------------------------------- rewards

/** Gives what this kind of battle brings besides XP, and says it in a text. */
function grant(fight: Fight, winLose: Ending['winLose'], xp: number): string {
  const { game, key, launch } = fight
  const won = winLose === 'win'
  if (key === 'theLeagueBattle' || key === 'clanBossesBattle') {
    const counter = key === 'theLeagueBattle' ? 'theLeagueAttacksCompleted' : 'clanBossesAttacksCompleted'
    if (won || Number(getDamage(fight, winLose).percentageForTheLeague) > 0) game.setAchievements(counter)
    return ''
  }
  if (key === 'arenaBattleAttack') return countAttack(fight)
  if (key === 'arenaBattleDefend') return countDefence(fight, won)
  if (isPlainBattle(key, launch)) return grantForStudy(fight, won, xp)
  if (!won) return ''
  if (key === 'placementTest' || key === 'speechInstitution' || key === 'legendaryBeasts' || isTeacherBattle(key)) {
    game.setPotions(1)
    passExam(fight)
    return `1 Potion and ${xp} XP`
  }
  if (isTrainerBattle(launch)) {
    game.setRewards({ type: 'coins', amount: TRAINER_COINS })
    return `${TRAINER_COINS} Coins and ${xp} XP`
  }
  if (key === 'explore') game.setExplored()
  return 'a new section of the map'
}

function passExam({ key, launch, game }: Fight): void {
  if (key === 'speechInstitution') {
    game.setAchievements('speechTeachersWon')
    game.setSpeechFinished(Number(launch.grade ?? 0), launch.finished)
  } else if (key === 'legendaryBeasts') {
    game.setAchievements('legendaryBeastsDefeated')
    game.setBossFinished('legendaryBeasts')
  } else {
    // The last teacher of a grade opens the story of the next one, and this battle closes.
    const teacher = readTeacherKey(key)
    if (teacher) game.setBossFinished(teacher.grade)
  }
}

function grantForStudy({ game, launch, state }: Fight, won: boolean, xp: number): string {
  const { grade, hiddenGrade } = game.state
  if (won) game.setAchievements(getStudyAchievement(launch))
  if (won && launch.type === 'playAndLearn') keepStars(game, launch.item)
  if (grade === 0 && hiddenGrade !== 0 && state.percent < ENOUGH_FOR_HEAD_START) game.setCustom('showChooseStartingVocab', true)
  return won ? `${xp} XP` : ''
}

function countAttack({ game, launch }: Fight): string {
  if (!launch.practice) game.setAchievements(launch.evenArena ? 'evenArenaAttacks' : 'arenaAttacks')
  return ''
}

/** How many levels the beaten attacker was above the defender, and the title for it. */
const upsets = [
  { levels: 60, title: 'defeat_user_in_arena_much_higher' },
  { levels: 30, title: 'defeat_user_in_arena_higher' },
]

function countDefence({ game, launch, state }: Fight, won: boolean): string {
  if (!launch.practice) game.setAchievements(launch.evenArena ? 'evenArenaDefenses' : 'arenaDefenses')
  if (won && launch.challenge) game.setAchievements('bwChallengesWon')
  const above = state.enemy.level - state.hero.level
  const upset = upsets.find(({ levels }) => above >= levels)
  if (won && upset && state.hLifePercent === 100 && !launch.evenArena && !launch.class) game.setOneTimeTitle(upset.title)
  return ''
}
