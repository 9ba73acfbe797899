import { testGame } from '../../app/testGame'
import type { Game } from '../../game/game'
import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import { type AnswerRecord, WRONG_ANSWER_TIME } from '../../rules/battles/battleRecords'
import type { BattleKey } from '../../rules/screenKeys'
import type { State } from '../../state/state'
import { beginFight, openBattle } from './begin'
import { Fight } from './fight'

/** A beast whose strikes take half a second and whose first blow does about 125. */
export const testBeast = {
  id: 'a',
  name: 'Tiger',
  img: 'tiger',
  level: 14,
  attack: 100,
  speed: 10,
  life: 1000,
  loyalty: 0,
  pointsOfFive: 1,
  won: 0,
  attributesUsed: { attack: 0, speed: 0, life: 0 },
}

type Set = { state?: Partial<State>; answers?: Record<string, unknown> }

/** A battle that waits for "Begin!", without a screen. */
export async function testBattle(key: BattleKey, launch: BattleLaunch | false = false, { state, answers }: Set = {}) {
  const game = testGame({ curBeast: testBeast, xp: 500, studyDifficulty: 2, difficulty: 2, ...state }, answers)
  game.setScreen(key, launch)
  return { game, ...(await battleOf(game)) }
}

/** The battle that a game has come to. It reports answers as the question modes do. */
export async function battleOf(game: Game) {
  const key = game.state.gameScreen
  const fight = new Fight(game)
  const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)
  const opened = openBattle(fight)
  await pass(2200)

  const record = (milliseconds: number) => {
    const question = { which: 'questions', startTime: 0, sentenceMatches: [] } as unknown as AnswerRecord
    if (key === 'arenaBattleAttack') game.addQuestionToArena(question, milliseconds)
    if (key === 'arenaBattleDefend') game.addQuestionToArena(question, milliseconds, 'defense')
  }
  return {
    fight,
    pass,
    opened,
    begin: () => beginFight(fight),
    /** A right answer, and the time until the next question. */
    async right(milliseconds = 1500, power = 1) {
      record(milliseconds)
      game.setCurXp(1)
      game.attackEnemy(power, milliseconds)
      await pass(2 * fight.attackSpeed)
      game.setBattleQuestions('unmount')
      game.setBattleQuestions()
      await pass(0)
    },
    async wrong() {
      record(WRONG_ANSWER_TIME)
      game.confuseHero(true, 'perro', 'dog', 'gato', 'questions')
      await pass(3 * fight.attackSpeed)
      game.setBattleQuestions('unmount', 'incorrect')
      game.setBattleQuestions()
      await pass(0)
    },
  }
}
