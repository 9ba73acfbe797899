import { alert } from '../../kit/frames/alerts'
import { readableQuestions } from '../../questions/recordedQuestions'
import { attackKey, attackOpening, attackResult, defenseResult, submitStartAttack } from '../../requests/arenaBattles'
import { isRefused, Refusal, whyFailed } from '../../requests/ask'
import { bossResult } from '../../requests/clanBosses'
import { leagueResult } from '../../requests/league'
import { createResults } from '../../rules/battles/arenaAnswers'
import type { FightResult } from '../../rules/battles/battleRecords'
import { isArenaBattle } from '../../rules/battles/battleRules'
import { percentOf } from '../../rules/battles/hits'
import { SECOND } from '../../rules/clock'
import type { BossCategory } from '../../rules/contests/clanRecords'
import type { ScoredAttack } from '../../rules/contests/league'
import { secondsToDh } from '../../rules/texts/timeTexts'
import type { Fight } from './fight'
import { payMastered } from './results'
import { getWayBack, getWayToArena, type Way } from './wayBack'

/** The results slide away first. */
const UNTIL_SCREEN = 550
const MOST_RESETS = 8
/** Nobody waits longer for the server. */
const PATIENCE = 20 * SECOND

/** Leaves the results. In the arena the answers are handed over first. */
export async function leaveResults(fight: Fight, newlyMastered: number): Promise<void> {
  const { key, launch, game, state } = fight
  if (!state.results || fight.hasLeft) return
  game.setCurXp(0, false, true)
  if (game.state.matchResetCount < MOST_RESETS) game.matchResetAdd()
  if (!isArenaBattle(key)) {
    leave(fight, getWayBack(key, launch, state.results, game.state.grade), newlyMastered)
    return
  }
  await handOver(fight, newlyMastered)
}

/** After a failure the player may go without the server, which hears of the battle later. */
export const giveUp = (fight: Fight): void => leaveArena(fight, 0)

function leaveArena(fight: Fight, coins: number): void {
  const side = fight.key === 'arenaBattleAttack' ? 'attack' : 'defence'
  leave(fight, { ...getWayToArena(fight.launch, side), atOnce: side === 'attack' }, coins)
}

function leave(fight: Fight, { to, props, atOnce }: Way, coins: number): void {
  const { game, key } = fight
  if (fight.hasLeft) return
  fight.hasLeft = true
  payMastered(fight, coins)
  fight.update({ isModalVisible: false, isAnimationNull: true, submitButtonLoading: false })
  const go = () => {
    game.setScreen(to, props ?? false)
    if (key === 'legendaryBeasts') game.saveGame()
    // Who plays from battle to battle opens nothing else that would upload what was won.
    game.updateBackEndData().catch(() => {})
  }
  if (atOnce) go()
  else fight.start('route', UNTIL_SCREEN, go)
}

// ---------------------------------------------------------------- refusals

/** Announces an arena attack to the server, which gives it an id. The battle doesn't wait for it, but ends when it is refused. */
export function announceAttack(fight: Fight): void {
  fight.attackId = startAttack(fight)
  fight.reply(fight.attackId).catch(error => leaveRefused(fight, error))
}

async function startAttack(fight: Fight): Promise<string | undefined> {
  // An attack on the same opponent that the server has heard no answers of would make room for this one.
  await fight.game.sendResults()
  const id = await submitStartAttack(fight.game.state, fight.launch, attackerOf(fight))
  fight.isAnnounced = Boolean(id)
  return id
}

function attackerOf({ game, launch, state }: Fight): Parameters<typeof attackOpening>[1] {
  const { username, arenaUserData, classArenaUserData, class: className } = game.state
  const own = launch.classArena && !launch.practice ? classArenaUserData : arenaUserData
  return { username, own, className, hero: state.hero, opponent: state.enemy }
}

/** What the server says no to for good is told and left. An attack comes back to the player. Says whether that was so. */
function leaveRefused(fight: Fight, error: unknown, coins = 0): boolean {
  const reason = isRefused(error) && reasonFor(fight, error)
  if (!reason || fight.hasLeft) return false
  const { spent } = fight.launch
  if (spent) fight.game.returnArenaAttack(spent)
  fight.game.forgetResult(attackKey(fight.begun))
  alert(reason, spent && 'You keep your attack.')
  leaveArena(fight, coins)
  return true
}

function reasonFor({ key, launch }: Fight, { status, seconds }: Refusal): string | undefined {
  if (key === 'arenaBattleDefend') {
    if (status !== 409) return undefined
    return launch.clan_war ? 'The clan war was over before you finished.' : 'The time to defend was over before you finished.'
  }
  if (status === 401) return undefined
  if (status === 429)
    return seconds ? `You can attack again in ${secondsToDh(seconds).trim()}` : `${launch.username} has enough attacks to answer for now.`
  return status === 409 || status === 410 ? 'This match is decided, or its time is over.' : 'This attack is not possible any more.'
}

// ---------------------------------------------------------------- handing over to the server

/** A press while an earlier submission still runs waits for the same answer. However late it comes, it leaves the battle. */
async function handOver(fight: Fight, coins: number): Promise<void> {
  fight.update({ submitButtonLoading: true })
  fight.submission ??= fight.reply(submit(fight)).then(
    () => leaveArena(fight, coins),
    error => {
      fight.submission = undefined
      throw error
    },
  )
  try {
    await inTime(fight, fight.submission)
  } catch (error) {
    // What is too much for the moment is sent again later.
    const isLate = error instanceof Refusal && error.status === 429
    if (fight.hasLeft || (!isLate && leaveRefused(fight, error, coins))) return
    fight.update({ submitButtonLoading: false, canGiveUp: true })
    if (!isSilent(error, fight))
      alert(whyFailed(error, `Unable to submit ${nameOf(fight)}. Make sure you are connected to the internet and try again.`))
    throw error
  }
}

const nameOf = ({ key }: Fight) => (key === 'arenaBattleAttack' ? 'attack' : 'defense')

class OutOfPatience extends Error {}

function inTime(fight: Fight, submission: Promise<void>): Promise<void> {
  return new Promise((resolve, reject) => {
    const stop = fight.after(PATIENCE, () => reject(new OutOfPatience('Request timed out')))
    void submission.then(resolve, reject).then(stop)
  })
}

const isSilent = (error: unknown, { key }: Fight) =>
  error instanceof OutOfPatience || (key === 'arenaBattleDefend' && error instanceof Refusal && error.status === 403)

const submit = async (fight: Fight): Promise<unknown> => fight.game.handIn((await resultOf(fight)) ?? unannounced(fight))

/** Keeps what the server has to hear as soon as the battle is decided: the game may end before the player leaves the results. */
export function keepBattleResult(fight: Fight): void {
  if (fight.key === 'arenaBattleAttack' && !fight.isAnnounced) fight.game.keepResult(unannounced(fight))
  const keep = async () => {
    const result = await resultOf(fight)
    if (result && !fight.hasLeft) fight.game.keepResult(result)
  }
  keep().catch(() => {})
}

/** An attack whose beginning got no answer: whenever the server is there again, it hears of both. */
function unannounced(fight: Fight): FightResult {
  fight.opening ??= attackOpening(fight.launch, attackerOf(fight))
  return { ...attackResultOf(fight, fight.opening.battle.id!), opens: { fields: fight.opening, spent: fight.launch.spent } }
}

const attackResultOf = ({ begun, game, launch, state }: Fight, battleId: string): FightResult => {
  const { arenaQuestions, username } = game.state
  return attackResult(launch, { begun, battleId, username, arenaQuestions, message: state.message })
}

async function resultOf(fight: Fight): Promise<FightResult | undefined> {
  const { key, game, launch, state } = fight
  const { username, clan } = game.state
  const { own, attackName, timestamp_key = 0 } = launch
  const percentage = state.results?.percentageForTheLeague
  if (key === 'arenaBattleDefend') return defenseResult(launch, getOutcome(fight))
  if (key === 'theLeagueBattle') {
    return own && percentage !== undefined ? leagueResult(game.state, own, { attackName, percentage } as ScoredAttack) : undefined
  }
  if (key === 'clanBossesBattle') {
    const attack_key = attackName as BossCategory
    return clan && percentage !== undefined ? bossResult({ username, clan, result: percentage, attack_key, timestamp_key }) : undefined
  }
  const battleId = await fight.attackId
  return battleId ? attackResultOf(fight, battleId) : undefined
}

function getOutcome({ game, launch, state }: Fight): Parameters<typeof defenseResult>[1] {
  const { hero, enemy, hCurLife, a_won, d_won, message } = state
  const { arenaDefenseQuestions, class: className, previousMonthlyEvent } = game.state
  const d_percent = percentOf(hCurLife, hero.life)
  const a_percent = percentOf(enemy.eCurLife, enemy.life)
  const isDefended = d_percent >= a_percent
  return {
    winner: isDefended ? 'defender' : 'attacker',
    d_percent,
    a_percent,
    d_won,
    a_won,
    message,
    className,
    results: createResults(readableQuestions(launch.questions), arenaDefenseQuestions),
    previousType: previousMonthlyEvent?.type ?? null,
    ...(isDefended ? { winnerBeast: hero, loserBeast: enemy } : { winnerBeast: enemy, loserBeast: hero }),
  }
}
