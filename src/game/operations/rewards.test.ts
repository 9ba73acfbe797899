/*
 * Checks how a game pays rewards, obeys changes sent from afar, hands over chest contents, sells
 * collars and counts wins. The cases build a game with `play`, call its methods and compare
 * `game.state`. The promise of `setRewards` isn't awaited: its code changes the state before its
 * first `await`, so the result can be read at once.
 */
import { testGame } from '../../app/testGame'
import { soundPlayer } from '../../kit/sounds/soundPlayer'
import type { BeastRecord, CollarRecord, SpiritRecord } from '../../rules/beasts/beastRecords'
import { now } from '../../rules/clock'
import type { RemoteAction, RewardItem } from '../../rules/rewards/rewardRecords'
import { starterBeast } from '../../state/player'
import type { State } from '../../state/state'
import type { RewardSource } from './rewards'

/**
 * The mocks sit on the game itself, so calls that go through `game` reach them too. `saveGame`
 * answers true without writing.
 */
const play = (state?: Partial<State>) =>
  Object.assign(testGame(state), {
    saveGame: jest.fn(async () => true),
    postMilestone: jest.fn(),
    setWeeklyAchievement: jest.fn(),
    setMonthlyEventAmount: jest.fn(),
  })

const tenCoins: RewardItem = { type: 'coins', amount: 10 }
const collar = (more?: Partial<CollarRecord>): CollarRecord => ({ name: 'Fur Collar', rarity: 1, attack: 1, life: 1, info: '', ...more })
const beast = (id: BeastRecord['id']): BeastRecord => ({ ...starterBeast(), id })
const spirit = (rarity: number): SpiritRecord => ({ name: 'Ember', rarity, beast: 'wolf', attack: 1, life: 1, timestamp_seconds: 0 })

it.each<{ source: RewardSource; flag: keyof State }>([
  { source: 'theLeague', flag: 'leagueRewardCollected' },
  { source: 'arena', flag: 'arenaRewardCollected' },
  { source: 'dailyCoinsReward', flag: 'dailyCoinsRewardCollected' },
  { source: 'previousWeeklyEventRewardCollected', flag: 'previousWeeklyEventRewardCollected' },
])('pays a reward of $source once, until its flag is cleared', ({ source, flag }) => {
  const game = play()
  game.setRewards(tenCoins, true, source)
  // The first call has set the flag, so this one returns before it pays: 10 coins, not 20.
  game.setRewards(tenCoins, true, source)
  expect(game.state).toMatchObject({ coins: 10, [flag]: true })
  // A cleared flag opens the source for one more payment, so the first spirit is given and the
  // second refused.
  game.update({ [flag]: false })
  game.setRewards({ type: 'spirit', details: spirit(2) }, true, source)
  game.setRewards({ type: 'spirit', details: spirit(2) }, true, source)
  expect(game.state.spirits).toHaveLength(1)
})

it('pays for every friend invited, and for rows that are marked elsewhere', () => {
  const game = play()
  // This source has a flag, but `setRewards` exempts it from the check, so both calls pay.
  // `dailyQuests` isn't in `collectedFlags`, and the last call names no source: 4 × 10 = 40.
  for (const source of ['firstInviteFriendCollected', 'firstInviteFriendCollected'] as const) game.setRewards(tenCoins, true, source)
  game.setRewards(tenCoins, false, 'dailyQuests')
  game.setRewards(tenCoins)
  expect(game.state.coins).toBe(40)
})

it("replaces the arena's reward by the note that it was collected", () => {
  const game = play()
  game.setArenaReward({ rank: '3rd', reward: { name: '3rd', type: 'coins', amount: 140, collar: 'none' } })
  const { arenaReward } = game.state
  // `arenaReward` can also be a boolean, hence the `typeof` test. `give` goes by the type, coins,
  // so the collar is ignored. The update that sets the flag also overwrites `arenaReward` with
  // true.
  game.setRewards(typeof arenaReward === 'object' && arenaReward.reward, true, 'arena')
  expect(game.state).toMatchObject({ coins: 140, arenaReward: true, arenaRewardCollected: true })
})

it('opens a reward again without giving one', () => {
  const game = play({ examsRewardCollected: true })
  game.setRewards(false, false, 'exams')
  expect(game.state).toMatchObject({ examsRewardCollected: false, coins: 0 })
})

// A lower rank is better, and a best of 0 counts as none yet: 3 replaces 0 and 5, but 7 leaves 5
// standing.
it.each([
  { best: 0, rank: 3, noted: 3 },
  { best: 5, rank: 3, noted: 3 },
  { best: 5, rank: 7, noted: 5 },
])('notes rank $rank beside a best of $best as $noted', ({ best, rank, noted }) => {
  // Neither 3 nor 7 beats a weekly best of 1, so `noteRank` skips its weekly branch.
  const game = play({ achievements: { theLeagueTopRank: best }, weeklyEventsAchievements: { theLeagueTopRank: 1 } })
  game.setRewards(tenCoins, true, 'theLeague', rank)
  expect(game.state.achievements.theLeagueTopRank).toBe(noted)
  expect(game.setWeeklyAchievement).not.toHaveBeenCalled()
})

it('plays coins for coins, and nothing for a mute reward', () => {
  const sounds = [jest.spyOn(soundPlayer, 'playCoins'), jest.spyOn(soundPlayer, 'playPoint')]
  const game = play({ points: 0 })
  game.setRewards({ type: 'points', amount: 3, mute: true })
  game.setRewards(tenCoins)
  expect(game.state.points).toBe(3)
  expect(sounds.map(sound => sound.mock.calls.length)).toEqual([1, 0])
})

it('gives ten rewards of one step ids and copies of their own', () => {
  const game = play()
  const given = collar()
  // The clock stands still in this loop, so all ten collars ask for the same id. The first gets
  // `now()` itself, and `withId` has to find a free time for the others.
  for (let count = 0; count < 10; count++) game.setRewards({ type: 'collar', collar: given })
  const { collars } = game.state
  expect(new Set(collars.map(({ id }) => id)).size).toBe(10)
  expect(collars[0]).toEqual({ ...given, id: now() })
  expect(given.id).toBeUndefined()
})

it('tells the class of a legendary spirit only', () => {
  const game = play()
  game.setRewards({ type: 'spirit', details: spirit(2) })
  expect(game.postMilestone).not.toHaveBeenCalled()
  game.setRewards({ type: 'spirit', details: spirit(3) })
  expect(game.postMilestone).toHaveBeenCalledWith('legendarySpirit')
  expect(game.state.spirits).toHaveLength(2)
})

describe('from afar', () => {
  // Text amounts become numbers, so 10 and '50' make 60, and an empty amount means 1. `hideModal`
  // silences an addition but not a `set`. `setAll` shows no message; it takes the traps but drops
  // the name and the null.
  it.each<{ action: RemoteAction; change: Partial<State>; alert: string }>([
    { action: { action: 'add', type: 'coins', amount: '50' }, change: { coins: 60 }, alert: 'You were given 50 coins!\n' },
    { action: { action: 'add', type: 'traps', amount: '' }, change: { traps: 1 }, alert: 'You were given 1 traps!\n' },
    { action: { action: 'remove', type: 'coins', amount: 4 }, change: { coins: 6 }, alert: 'You lost 4 coins.\n' },
    { action: { action: 'add', type: 'coins', amount: 4, hideModal: true }, change: { coins: 14 }, alert: '' },
    { action: { action: 'set', type: 'traps', amount: '3', hideModal: true }, change: { traps: 3 }, alert: 'Message: Sorry' },
    { action: { action: 'set', type: 'grade', amount: 'L12' }, change: { grade: 'L12' }, alert: 'Message: Sorry' },
    { action: { action: 'setAll', setTo: { traps: 3, username: 'Eve', coins: null } }, change: { traps: 3, coins: 10 }, alert: '' },
  ])('$action', ({ action, change, alert }) => {
    const game = play({ coins: 10, username: 'Ann' })
    game.setDataRemotely({ comment: 'Sorry', ...action })
    expect(game.state).toMatchObject({ username: 'Ann', ...change })
    expect(String(game.state.showAlert).startsWith(alert)).toBe(true)
    // Any text starts with an empty one, so the line above proves nothing for the silent rows;
    // this one does.
    expect(game.state.showAlert === '').toBe(alert === '')
  })

  // `many` can't be added because it becomes NaN, a refused `set` leaves no change to make, and
  // the last row would take the only beast. These paths return before anything is saved.
  it.each<RemoteAction>([
    { action: 'add', type: 'coins', amount: 'many' },
    { action: 'add', type: 'username', amount: 1 },
    { action: 'add', type: 'constructor', amount: 1 },
    { action: 'set', type: 'server', amount: 'http://elsewhere/' },
    { action: 'set', type: 'username', amount: 'Eve' },
    { action: 'set', type: 'coins', amount: null },
    { action: 'set', type: 'coins', amount: 'many' },
    { action: 'remove', type: 'beast', id: 1 },
  ])('does nothing for $action $type $amount', action => {
    const game = play({ beasts: [beast(1)] })
    const before = { ...game.state }
    game.setDataRemotely(action)
    expect(game.state).toEqual(before)
    expect(game.saveGame).not.toHaveBeenCalled()
  })

  it('opens several chests one after another', () => {
    const game = play()
    game.setDataRemotely({ action: 'add', type: 'chest', amount: 2 })
    game.setDataRemotely({ action: 'add', type: 'chest' })
    expect(game.state).toMatchObject({ isModalVisible: true, whichModal: 'chest', modalProps: { amount: 3 } })
  })

  it('takes a beast and a collar from every place', () => {
    const worn = collar({ id: 7 })
    // Beast 1 stands in three places and collar 7 in two. The next beast left becomes the current
    // one, the slot turns false, and the collar's place gets an empty object.
    const game = play({ curBeast: beast(1), slot2: beast(1), beasts: [beast(1), beast(2)], collars: [worn], collarSelected1: worn })
    game.setDataRemotely({ action: 'remove', type: 'beast', id: 1 })
    game.setDataRemotely({ action: 'remove', type: 'collar', id: 7 })
    expect(game.state).toMatchObject({ curBeast: { id: 2 }, slot2: false, beasts: [{ id: 2 }], collars: [], collarSelected1: {} })
  })
})

it('gives what a chest held', () => {
  const game = play()
  game.whatToAddFromChest({ rarity: 1, name: 'Potion', amount: 2 })
  // An undefined amount is what marks a collar, whose id then gets the prefix `chest-`. The
  // potions above went to a counter instead.
  game.whatToAddFromChest({ ...collar(), amount: undefined })
  expect(game.state).toMatchObject({ potions: 4, collars: [{ id: `chest-${now()}`, name: 'Fur Collar' }] })
  expect(game.state.achievements.chestsOpened).toBe(2)
})

// A price of 0 or undefined falls back on the collar's own 100, so 99 coins fail and 100 just
// suffice. A price of 30 overrides it: 100 - 30 = 70.
it.each([
  { coins: 99, price: undefined, isBought: false, left: 99 },
  { coins: 100, price: 0, isBought: true, left: 0 },
  { coins: 100, price: 30, isBought: true, left: 70 },
])('buys a collar worth 100 with $coins coins for the price $price: $isBought', ({ coins, price, isBought, left }) => {
  const game = play({ coins, collars: [collar({ id: 1 })] })
  expect(game.addCollar(collar({ price: 100 }), price)).toBe(isBought)
  expect(game.state.coins).toBe(left)
  expect(game.state.collars.map(({ id }) => id)).toEqual(isBought ? [now(), 1] : [1])
  expect(game.state.showAlert).toBe(isBought ? '' : 'Not enough coins.')
})

it('needs one more win for each next chest, up to five', () => {
  const game = play({ chestMatchesWon: 9, chestMatchesNeeded: 4 })
  game.setMatchesToZero('chest', 1)
  // The wins needed go from 4 to 5 and then stay there. The wins held are replaced by those left
  // over, 1 and then 2, and the next win makes 3. That win counts for exploring too.
  game.setMatchesToZero('chest', 2)
  game.addMatchesWin()
  expect(game.state).toMatchObject({ chestMatchesWon: 3, chestMatchesNeeded: 5, exploreMatchesWon: 4 })
})
