import { getAttackLength, isStudyBattle } from '../../rules/battles/battleKinds'
import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import { isArenaBattle, isGradeDivisibleBy } from '../../rules/battles/battleRules'
import { percentOf } from '../../rules/battles/hits'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import { loc } from '../../rules/texts/loc'
import { tellOf } from '../../rules/texts/opponentPhrase'
import type { GradeValue } from '../../rules/values'
import type { FightState } from './fight'
import type { Results } from './results'

/** A piece of a message that stands out: good for the player, bad, or a name. */
export type Piece = string | { text: string; tone: 'good' | 'bad' | 'name' }
type ResultText = { title: string; message: Piece[]; hint?: string }

type Told = {
  key: string
  launch: BattleLaunch
  results: Results
  state: Pick<FightState, 'hCurLife' | 'hero' | 'enemy' | 'percent'>
  game: { grade: GradeValue; hiddenGrade: number; language: string; tutorialStage: number; answers: number }
}

function getTitle({ key, results, game }: Told): string {
  const { language, hiddenGrade } = game
  if (results.didRunAway) return 'The beast ran away'
  if (results.rewards === 'beastTrapped') return loc('You caught a new beast!', language)
  if (key === 'placementTest') return loc('You Placed in Grade {string}!', language, hiddenGrade)
  if (key === 'arenaBattleAttack') return loc('You attacked!', language)
  return loc(results.winLose === 'win' ? 'You won!' : 'You lost.', language)
}

/** What the results say, by the kind of battle and how it ended. */
export function getResultText(told: Told): ResultText {
  return { title: getTitle(told), ...getMessage(told) }
}

function getMessage(told: Told): Partial<ResultText> & Pick<ResultText, 'message'> {
  const { key, results, state, game } = told
  const { enemy, hCurLife, percent } = state
  const { name = 'Enemy', level = 'Unknown' } = enemy
  const isDown = hCurLife <= 0
  const say = (...message: Piece[]) => ({ message })
  const tell = (sentence: string) => say(tellOf({ img: enemy.img, level, name }, sentence, game.language))
  const failed = { title: `You lost with ${percent}%.`, message: [results.lostBecausePercent] }

  if (results.didRunAway) return tell('The {string} got scared and ran!')
  if (results.rewards === 'beastTrapped') {
    const caught = tellOf({ img: enemy.img, level }, 'You trapped a {string}.', game.language)
    return say(level === 50 ? `${caught} ${loc('It lost levels from taming.', game.language)}` : caught)
  }
  if (key === 'placementTest') return say(`You will now have all vocab up to Grade ${game.hiddenGrade} unlocked.`)
  if (isStudyBattle(key) || key === 'explore') {
    return isDown
      ? { ...tell('The {string} left you injured!'), hint: 'Go study vocab and try again.' }
      : tell('The {string} was defeated.')
  }
  if (key === 'legendaryBeasts' && results.winLose === 'lose') {
    return results.lostBecausePercent ? failed : say('Your beast was knocked out. Time to run for you life!')
  }
  if (key === 'legendaryBeasts') {
    const trap = isGradeDivisibleBy(10, game.grade) ? ' and a trap' : ''
    return say(`Congratulations!\n You defeated the legendary ${getBeastInfo('name', enemy.img)}! You received a potion${trap}!`)
  }
  if (isArenaBattle(key)) return { message: getArenaMessage(told, name) }
  if (results.lostBecausePercent) return failed
  if (isDown && results.percentageForTheLeague !== undefined) {
    return say(`Your beast was knocked out. The boss has lost ${results.percentageForTheLeague}% of its life.`)
  }
  if (isDown) {
    return say(`You failed your exam. Better get back to studying and leveling up your beast so you can beat ${name} next time.`)
  }
  return say(`Congratulations! You beat ${name} and his level ${level} beast!`)
}

function getArenaMessage({ key, launch, results, state, game }: Told, name: string): Piece[] {
  const { hCurLife, hero, enemy } = state
  const own = `${Math.round(percentOf(hCurLife, hero.life))}%`
  const theirs = `${Math.round(percentOf(enemy.eCurLife, enemy.life))}%`
  if (key === 'arenaBattleAttack') {
    return game.answers === getAttackLength(launch, game.tutorialStage)
      ? ['You attacked ', { text: name, tone: 'name' }, '! They have 24 hours to defend or they will forfeit.']
      : [`You defeated ${name}! The crowd errupts in cheers!`]
  }
  if (results.winLose === 'win') {
    const score: Piece[] = [{ text: own, tone: 'good' }, ' to ', { text: theirs, tone: 'bad' }]
    return [`You defeated ${name}! `, ...score, '. The arena crowd errupts in cheers!']
  }
  const score: Piece[] = [{ text: own, tone: 'bad' }, ' to ', { text: theirs, tone: 'good' }]
  return ['Your beast was defeated ', ...score, `. The crowd cheers for ${name}!`]
}
