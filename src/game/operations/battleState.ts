import { alert } from '../../kit/frames/alerts'
import { soundPlayer } from '../../kit/sounds/soundPlayer'
import type { AnswerRecord } from '../../rules/battles/battleRecords'
import { runAwayPrices } from '../../rules/battles/battleRules'
import type { RewardItem } from '../../rules/rewards/rewardRecords'
import type { ScreenKey } from '../../rules/screenKeys'
import { drawQuestion } from '../../state/questionDraw'
import type { State } from '../../state/state'
import type { Game } from '../game'

type ScreenProps = State['gameScreenProps']

/** The old question leaves before the next one is chosen. */
const BETWEEN_QUESTIONS = 500
const COINS_AFTER_RUNNING = 300

/** A text switches the battle on or off and is noted as what started it. */
export function setBattling(game: Game, value: boolean | string): void {
  game.update({ battling: typeof value === 'boolean' ? value : !game.state.battling, startedBattle: value })
}

/** Takes the question away, or brings the next one. The verdict is for the battle. */
export function setBattleQuestions(game: Game, step?: 'unmount', verdict?: 'correct' | 'incorrect'): void {
  if (verdict === 'incorrect') game.setIncorrect(true)
  if (verdict === 'correct') game.setCorrect(true)
  if (step === 'unmount') game.update({ battleQuestions: 'unmount' })
  else game.update({ ...drawQuestion(game.state), pauseTime: 0, questionCount: game.state.questionCount + 1 })
}

/** Adds to the XP of the battle. `commit` hands them to the player, or with `onlyTotal` the change alone. */
export function setCurXp(game: Game, change: number, commit = false, reset = false, onlyTotal?: 'onlyTotal' | boolean): void {
  let curXp = Math.max(0, game.state.curXp + change)
  if (commit) {
    curXp = Math.round(curXp)
    game.addXp(onlyTotal ? change : curXp)
  }
  game.write({ curXp: reset ? 0 : curXp })
}

/** Signals an attack to the battle; the battle calls it again, without arguments, once the blow has landed. */
export function attackEnemy(game: Game, attackNowNumber = 1, attackTime = 0): void {
  if (game.state.attackNow) game.update({ attackNow: false })
  else game.update({ attackNow: true, attackNowNumber, attackTime })
}

export const setAttackNowNumber = (game: Game, attackNowNumber: number): void => game.write({ attackNowNumber })

/** The pace of the hero in milliseconds: a faster beast lets the next question come sooner. */
export function setAttackSpeed(game: Game): void {
  const { speed } = game.state.curBeast
  game.write({ attackSpeed: 1000 - speed * (70.3 - 1.5 * speed) })
}

/** Keeps the recorded answers of an arena match: the player's own when defending, else the opponent's. */
export function setArenaQuestions(game: Game, answers: AnswerRecord[], defence = false): void {
  game.update(defence ? { arenaDefenseQuestions: answers } : { arenaQuestions: answers })
}

export const setDifficulty = (game: Game, difficulty: number): void => game.update({ difficulty })
export const setStudyDifficulty = (game: Game, studyDifficulty: number): void => game.update({ studyDifficulty })
export const matchResetAdd = (game: Game): void => game.write({ matchResetCount: game.state.matchResetCount + 1 })

/** Offers a reward for watching an ad. `whichCollected` names the flag that is set with it. No ad follows a battle. @public */
export function showAd(game: Game, type: string, reward?: RewardItem, whichCollected?: string): void {
  if (type === 'win' || type === 'lose') return
  game.update({
    isAdShown: true,
    finishedAd: false,
    showAdType: type,
    showAdReward: reward,
    showAdWhichCollected: whichCollected,
  })
}

/** Asks whether to leave an encounter, which costs something, and then leaves it. */
export function runAwayModal(
  game: Game,
  kind: string,
  leave: (target: ScreenKey, props: ScreenProps, override: 'overRide') => void,
  target: ScreenKey,
  props: ScreenProps,
  confirmed = false,
  lineup?: unknown,
): void {
  const [item, amount] = runAwayPrices[lineup ? 'lineup' : 'beast']
  const price = `${amount} ${item}`
  const owned = game.state[item]
  if (!confirmed) {
    const question = `Are you sure you want to run away? You will have to leave ${price} to get away. You have ${owned} ${item}.`
    alert('Run away?', question, [
      { text: 'No' },
      { text: `Yes (${price})`, onPress: () => game.runAwayModal(kind, leave, target, props, true, lineup) },
    ])
    return
  }
  if (game.state.isBattleDecided) return
  if (owned < amount) {
    alert(`You don't have enough ${item} to run away.`)
    return
  }
  const { globalVolume } = game.remote.value
  soundPlayer.playRunAway(undefined, globalVolume)
  if (item === 'coins') game.after(COINS_AFTER_RUNNING, () => soundPlayer.playCoins(undefined, globalVolume))
  leave(target, props, 'overRide')
  game.update({ [item]: game.state[item] - amount })
  game.saveGame()
}

/** Lets the player answer by speaking, or by tapping again. */
export async function toggleVoiceSwitch(game: Game): Promise<void> {
  if (game.state.voiceSwitch || (await game.canListen())) game.update({ voiceSwitch: !game.state.voiceSwitch })
}

/** Starts a training, which counts for no statistics. Hands-free, everything is heard and spoken. */
export function setTrainingOrHandsFree(game: Game, handsFree?: boolean | 'handsFree'): void {
  const isSpoken = Boolean(handsFree)
  game.update({ showTrainingBadge: false, isTraining: true, voiceSwitch: isSpoken, sleepMode: isSpoken })
}

export const toggleGoUntilCorrectSwitch = (game: Game): void => game.update({ goUntilCorrect: !game.state.goUntilCorrect })

/** Asks only for what isn't mastered yet, or for everything again, from the next question on. */
export function toggleShowMastered(game: Game): void {
  game.update({ masteredVocabOnly: !game.state.masteredVocabOnly })
  game.setBattleQuestions('unmount')
  game.after(BETWEEN_QUESTIONS, () => game.setBattleQuestions())
}

/** Explores an area: its battle begins at once. */
export function setWhichGrid(game: Game, whichGrid: number): void {
  game.update({ whichGrid })
  game.setScreen('explore')
}
