import { soundPlayer } from '../../kit/sounds/soundPlayer'
import type { BeastRecord, CollarRecord } from '../../rules/beasts/beastRecords'
import { beastFields, lineupPlaces } from '../../rules/beasts/lineupPlaces'
import { now } from '../../rules/clock'
import type { ArenaRankReward, ChestReward, RemoteAction, RewardItem } from '../../rules/rewards/rewardRecords'
import { isChangeable, takeRemoteChange } from '../../state/remoteChange'
import type { State } from '../../state/state'
import { getFreshTime } from '../freshId'
import type { Game } from '../game'
import { openChests } from '../openChests'
import { supportEmail } from '../remoteDefaults'
import type { Period } from './periods'

const MOST_WINS_NEEDED = 5

/** Where a reward comes from, with the flag that says that it was collected. */
const collectedFlags = {
  theLeague: 'leagueRewardCollected',
  exams: 'examsRewardCollected',
  arena: 'arenaRewardCollected',
  dailyStoreRewardCollected: 'dailyStoreRewardCollected',
  dailyExtraReward: 'dailyExtraRewardCollected',
  dailyPointsReward: 'dailyPointsRewardCollected',
  dailyCoinsReward: 'dailyCoinsRewardCollected',
  previousWeeklyEventRewardCollected: 'previousWeeklyEventRewardCollected',
  previousMonthlyEventRewardCollected: 'previousMonthlyEventRewardCollected',
  collectedBossesAllAttacks: 'collectedBossesAllAttacks',
  firstInviteFriendCollected: 'firstInviteFriendCollected',
  classDailyCollected: 'classDailyCollected',
  classWeeklyCollected: 'classWeeklyCollected',
  classRoyaleCollected: 'classRoyaleCollected',
} as const satisfies Record<string, keyof State>

/** These mark their rows themselves, with what `setDailyQuests` and `setAchievementCollected` give back. */
type RowSource = 'dailyQuests' | 'achievements' | 'WeeklyEventsChallenges' | 'brightway'
export type RewardSource = keyof typeof collectedFlags | RowSource

/**
 * The period at whose end a flag is cleared. The rest have ends of their own. The reward of an event that is over belongs to that event,
 * however late it is collected.
 */
const periodOfFlag: { [Source in keyof typeof collectedFlags]?: Period } = {
  theLeague: 'day',
  arena: 'day',
  dailyStoreRewardCollected: 'day',
  dailyExtraReward: 'day',
  dailyPointsReward: 'day',
  dailyCoinsReward: 'day',
  classDailyCollected: 'day',
  collectedBossesAllAttacks: 'week',
  classWeeklyCollected: 'week',
  classRoyaleCollected: 'week',
}

const isFlagged = (source: RewardSource | undefined): source is keyof typeof collectedFlags =>
  source !== undefined && Object.hasOwn(collectedFlags, source)

/**
 * Gives the player a reward. A source with a flag of its own pays once, until the flag is cleared: by its day, or here
 * with no reward and the value false. `rank` is the place that won it. Nothing is paid for a period before the game has begun it: what is
 * on the screen then belongs to an older one.
 */
export async function setRewards(
  game: Game,
  reward?: RewardItem | ArenaRankReward | false,
  value = true,
  source?: RewardSource,
  rank?: number,
): Promise<void> {
  const flag = isFlagged(source) ? collectedFlags[source] : undefined
  // Every friend invited brings a reward.
  if (reward && value && flag && game.state[flag] && source !== 'firstInviteFriendCollected') return
  const period = flag && periodOfFlag[source as keyof typeof collectedFlags]
  if (reward && value && period && game.isPeriodOver(period)) return game.beginPeriods()
  if (flag) game.update({ [flag]: value || source === 'arena', ...(source === 'arena' && { arenaReward: value }) })
  if (value && rank && (source === 'exams' || source === 'theLeague')) noteRank(game, source, rank)
  if (reward) give(game, reward)
  await game.saveAtOnce()
}

/** Keeps the best place in an exam or the League, of all time and of the week. */
export function noteRank(game: Game, source: 'exams' | 'theLeague', rank: number): void {
  const key = `${source}TopRank` as const
  const { achievements, weeklyEventsAchievements } = game.state
  const isBetter = (best?: number) => !best || best > rank
  if (isBetter(achievements[key])) game.setAchievements(key, rank, true, 'normal')
  if (isBetter(weeklyEventsAchievements[key])) game.setAchievements(key, rank, true, 'weekly')
}

function give(game: Game, reward: RewardItem | ArenaRankReward): void {
  switch (reward.type) {
    case 'collar': {
      const collar = reward.collar ?? ('reward' in reward ? reward.reward : undefined)
      if (collar && collar !== 'none') addFreeCollar(game, collar)
      break
    }
    case 'beast': {
      const beast = reward.details ?? reward.reward
      if (beast) game.addBeast(beast)
      break
    }
    case 'spirit':
      game.update({ spirits: [...game.state.spirits, structuredClone(reward.details)] })
      if (reward.details.rarity === 3) game.postMilestone('legendarySpirit')
      break
    case 'chest':
      openChests(game)
      break
    default:
      addToCounter(game, reward.type, Number(reward.amount))
      if (!('mute' in reward && reward.mute)) playGain(game, reward.type)
  }
}

function addToCounter(game: Game, name: string, amount: number): void {
  const count = isChangeable(name) ? game.state[name] : undefined
  if (typeof count === 'number' && Number.isFinite(amount)) game.update({ [name]: count + amount })
}

function playGain(game: Game, type: string): void {
  const play = type === 'coins' ? soundPlayer.playCoins : soundPlayer.playPoint
  play(undefined, game.remote.value.globalVolume)
}

/** A collar's id is the time at which it came. */
function withId({ collars }: State, collar: CollarRecord, prefix = ''): CollarRecord {
  const idAt = (time: number) => (prefix ? prefix + time : time)
  return { ...collar, id: idAt(getFreshTime(now(), time => collars.some(other => other?.id === idAt(time)))) }
}

function addFreeCollar(game: Game, collar: CollarRecord): void {
  game.update({ collars: [...game.state.collars, withId(game.state, collar)] })
  game.uploadSoon()
  soundPlayer.playPoint(undefined, game.remote.value.globalVolume)
}

/** Does what the operators have sent to this player. Whatever can't be done leaves the game as it is, without a word. */
export function setDataRemotely(game: Game, action: RemoteAction): void {
  const { comment = '', hideModal } = action
  if (action.action === 'set' || action.action === 'setAll') {
    const isSet = action.action === 'set'
    const change = takeRemoteChange(isSet ? { [String(action.type)]: action.amount } : (action.setTo ?? {}))
    if (Object.keys(change).length === 0) return
    game.update(change)
    game.saveGame()
    if (isSet) tell(game, `Message: ${comment}`)
    return
  }
  // No amount, or an empty one, means one.
  const amount = Number(action.amount || 1)
  const isDone = Number.isFinite(amount) && (action.action === 'add' ? addFromAfar : removeFromAfar)(game, action, amount)
  if (!isDone) return
  if (action.counts) game.setAchievements(action.counts)
  game.saveGame()
  const happened = action.action === 'add' ? `You were given ${amount} ${action.type}!` : `You lost ${amount} ${action.type}.`
  if (!hideModal) tell(game, `${happened}\n Reason: ${comment}`)
}

function tell(game: Game, text: string): void {
  const address = game.remote.value.store.support_email ?? supportEmail
  game.setCustom('showAlert', `${text}\n Email ${address} for further details.`)
}

function addFromAfar(game: Game, { type, collar, details }: RemoteAction, amount: number): boolean {
  if (type === 'collar') {
    if (collar) addFreeCollar(game, collar)
    return collar !== undefined
  }
  if (type === 'beast') {
    if (!details || !game.addBeast(details)) return false
    game.showArrival()
    return true
  }
  if (type === 'chest') {
    openChests(game, Math.max(1, Math.floor(amount)))
    return true
  }
  return changeCounter(game, type, amount)
}

function removeFromAfar(game: Game, { type, id }: RemoteAction, amount: number): boolean {
  if (type === 'collar') return removeCollar(game, id)
  if (type === 'beast') return removeBeast(game, id)
  return type !== 'chest' && changeCounter(game, type, -amount)
}

function changeCounter(game: Game, name: string | undefined, change: number): boolean {
  if (!isChangeable(name) || typeof game.state[name] !== 'number') return false
  addToCounter(game, name, change)
  soundPlayer.playPoint(undefined, game.remote.value.globalVolume)
  return true
}

function removeCollar(game: Game, id: CollarRecord['id']): boolean {
  const { state } = game
  if (id === undefined || !state.collars.some(collar => collar?.id === id)) return false
  const worn = lineupPlaces.filter(({ collar }) => state[collar].id === id)
  game.update({
    collars: state.collars.filter(collar => collar?.id !== id),
    ...Object.fromEntries(worn.map(({ collar }) => [collar, {}])),
  })
  soundPlayer.playPoint(undefined, game.remote.value.globalVolume)
  return true
}

/** Takes a beast away, from its place in the line-up too. Nobody loses the only one. */
function removeBeast(game: Game, id?: BeastRecord['id']): boolean {
  const { state } = game
  const left = state.beasts.filter(beast => beast && beast.id !== id)
  const [next] = left
  if (!next || left.length === state.beasts.filter(Boolean).length) return false
  if (state.curBeast.id === id) game.setCurBeast(next)
  const slots = beastFields.filter(field => field !== 'curBeast' && state[field] && state[field].id === id)
  game.update({ beasts: left, ...Object.fromEntries(slots.map(slot => [slot, false])) })
  return true
}

const chestCounters = { Coins: 'coins', Point: 'points', Potion: 'potions', Trap: 'traps', Food: 'food' } as const

/** Gives what was drawn from a chest. */
export function whatToAddFromChest(game: Game, drawn: ChestReward): void {
  game.update({ unopenedChests: Math.max(0, game.state.unopenedChests - 1) })
  if (drawn.amount === undefined) {
    game.update({ collars: [...game.state.collars.filter(Boolean), withId(game.state, drawn, 'chest-')] })
    game.uploadSoon()
  } else {
    addToCounter(game, chestCounters[drawn.name], drawn.amount)
  }
  game.saveGame()
  game.setAchievements('chestsOpened')
}

/** Buys a collar, for its own price unless another is given. Tells whether the coins sufficed. */
export function addCollar(game: Game, collar: CollarRecord, price?: number): boolean {
  const { coins, collars } = game.state
  const cost = price || collar.price
  if (cost === undefined || cost > coins) {
    game.update({ showAlert: 'Not enough coins.' })
    return false
  }
  game.update({ collars: [withId(game.state, collar), ...collars], coins: coins - cost })
  game.saveGame()
  return true
}

export const setArenaReward = (game: Game, arenaReward: Exclude<State['arenaReward'], boolean>): void => game.update({ arenaReward })

export function addMatchesWin(game: Game): void {
  const { chestMatchesWon, exploreMatchesWon } = game.state
  game.update({ chestMatchesWon: chestMatchesWon + 1, exploreMatchesWon: exploreMatchesWon + 1 })
}

/** The wins are spent, but for those left over. The next time it takes one more. */
export function setMatchesToZero(game: Game, kind: 'chest' | 'explore', left = 0): void {
  const { chestMatchesNeeded, exploreMatchesNeeded } = game.state
  const oneMore = (needed: number) => (needed < MOST_WINS_NEEDED ? needed + 1 : needed)
  game.update(
    kind === 'chest'
      ? { chestMatchesWon: left, chestMatchesNeeded: oneMore(chestMatchesNeeded) }
      : { exploreMatchesWon: 0, exploreMatchesNeeded: oneMore(exploreMatchesNeeded) },
  )
  game.saveGame()
}

export function setTreasureTime(game: Game, treasureTime: number): void {
  game.update({ treasureTime })
  game.saveGame()
}
