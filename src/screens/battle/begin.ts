/*
 * Carries a battle from its screen appearing to the first question. Opening clears what the game
 * remembers of earlier battles, asks the server first if this is a defence, and then sets timers
 * for sounds, pictures and the panel. When the panel lands, the phase becomes 'ready'. Beginning a
 * fight or a training does nothing in other phases, so a press that is early or repeated has no
 * effect. Both ways share one start, but a fight then sets the opponent going, while a training
 * watches for an idle player.
 */
import { preloadOwn } from '../../kit/beasts/spiritCache'
import { alert } from '../../kit/frames/alerts'
import { analytics } from '../../platform/analytics'
import { keepAwake } from '../../platform/awake'
import { readableQuestions } from '../../questions/recordedQuestions'
import { submitStartDefense } from '../../requests/arenaBattles'
import { Refusal, whyFailed } from '../../requests/ask'
import type { ScreenKey } from '../../rules/screenKeys'
import { finishDefence } from './defence'
import { getBattleDifficulty } from './ending'
import type { Fight } from './fight'
import { announceAttack } from './leaving'
import { enemyStarts } from './pausing'
import { asRecorded } from './setUp'
import { leaveWhenIdle } from './training'
import { showTutorial } from './tutorial'

/** Both beasts drop in, and the panel slams down. */
const DROPS = [300, 1300]
const PANEL = 2150
/**
 * Counted from the server's consent, this is 650 ms after the panel has slammed down at 2150.
 */
const TUTORIAL_STARTS = 2800
const SPIRITS_LOAD = 200

/** The battle screen is shown. A defence waits until the server has agreed. */
export async function openBattle(fight: Fight): Promise<void> {
  const { key, game } = fight
  fight.follow()
  fight.own(keepAwake())
  game.update({ battling: false, attackNow: false, heroConfused: false, incorrect: false, correct: false, questionCount: 1 })
  game.write({ curXp: 0, battleMode: fight.launch.which ?? null })
  if (key === 'arenaBattleAttack') announceAttack(fight)
  // A refused defence returns before any drop or panel is scheduled, so the phase doesn't become
  // 'ready' here.
  if (key === 'arenaBattleDefend' && !(await isDefenceAccepted(fight))) return
  playMusic(fight)
  enter(fight)
}

async function isDefenceAccepted(fight: Fight): Promise<boolean> {
  const { game, launch, state } = fight
  try {
    await fight.reply(submitStartDefense(game.state, launch, state.hero))
  } catch (error) {
    // Status 409 means the attack is over, so it leaves the list. After other failures it stays
    // there.
    const isOver = error instanceof Refusal && error.status === 409
    if (isOver && launch.id) game.removeDefense(launch.id)
    const otherwise = whyFailed(error, 'Unable to start battle. Please check your internet connection and try again.')
    alert(isOver ? 'This attack can no longer be defended.' : otherwise)
    game.setScreen((launch.back as ScreenKey | undefined) ?? 'arena')
    return false
  }
  if (launch.id) game.removeDefense(launch.id)
  fight.after(TUTORIAL_STARTS, () => showTutorial(fight, 'arenaDefenseStart'))
  // The recorded hero can have another maximum life, so both life values are set along with it.
  const hero = asRecorded(state.hero, launch, game.state.curBeast)
  fight.update({ hero, hCurLife: hero.life, hCurLifeToShow: hero.life })
  return true
}

/** Where answers are spoken, no music plays. */
function playMusic({ key, launch, game }: Fight): void {
  const isSpoken = key === 'clanBossesBattle' && launch.attackName === 'speech'
  if (isSpoken) game.setCustom('voiceSwitch', true)
  else if (key === 'legendaryBeasts' || key === 'speechInstitution') game.playSong('bosses')
  // This comes last: it reads the switch set above, and it also silences a song that has just
  // begun.
  if (game.state.muted || game.state.voiceSwitch) game.stopMusic()
}

function enter(fight: Fight): void {
  fight.game.setAttackSpeed()
  fight.update({ entered: true })
  for (const drop of DROPS) fight.after(drop, () => fight.play('playDrop'))
  fight.after(PANEL, () => {
    fight.play('playSlam')
    fight.update({ phase: 'ready' })
  })
  fight.after(SPIRITS_LOAD, () => preloadSpirits(fight))
}

/** Fetches the spirits' pictures ahead. */
function preloadSpirits({ state, game }: Fight): void {
  preloadOwn([state.hero.spirit, state.enemy.spirit], game.state.server)
}

/** "Begin!" */
export function beginFight(fight: Fight) {
  const { key, state, game, launch } = fight
  if (state.phase !== 'ready') return
  // Training checks for 'ready' itself, so this must happen before the phase changes.
  if (key === 'handsFreeFight') return beginTraining(fight, 'handsFree')
  if (key === 'arenaBattleAttack') game.setArenaQuestions([])
  // The list has to be filled before the start below, which sets up the questions.
  if (key === 'arenaBattleDefend') game.setArenaQuestions(readableQuestions(launch.questions))
  fight.update({ phase: 'fighting' })
  start(fight)
  // Without a readable question the defence is decided at once, and no enemy strike is started. It
  // comes after the start, so the logged level_end has its level_start.
  if (key === 'arenaBattleDefend' && !game.state.arenaQuestions.length) return finishDefence(fight)
  enemyStarts(fight)
}

/** Training has no opponent: it goes on until the player leaves. */
export function beginTraining(fight: Fight, handsFree?: 'handsFree'): void {
  const { state, game } = fight
  if (state.phase !== 'ready') return
  fight.update({ phase: 'training', isHandsFree: handsFree !== undefined })
  game.setTrainingOrHandsFree(handsFree)
  start(fight)
  leaveWhenIdle(fight)
}

function start(fight: Fight): void {
  const { game } = fight
  fight.play('playBell')
  game.setBattling(true)
  game.setBattleQuestions()
  analytics.logEvent('level_start', { level: getBattleDifficulty(fight) })
}
