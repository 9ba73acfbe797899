import { alert } from '../../kit/frames/alerts'
import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { getServerTime } from '../../requests/serverTime'
import { getCurrentBeast } from '../../rules/beasts/beastGrowth'
import { getCollarSellPrice, removeCollars } from '../../rules/beasts/collars'
import { wornCollars } from '../../rules/beasts/lineupPlaces'
import { DAY, endOfDay, now } from '../../rules/clock'
import { collectionDateOf, countdownPrizes } from '../../rules/rewards/countdownPrizes'
import type { CountdownPrize, CurrentShop, RewardItem } from '../../rules/rewards/rewardRecords'
import { getRandomDeal } from '../../rules/rewards/specialOffers'
import { type TradedItem, tradedItems } from '../../rules/rewards/tradedItems'
import type { Game } from '../game'
import { openWaitingChests } from '../openChests'
import { CancelNotification, ScheduleNotification } from '../reminders'

/** The chest opens once the other windows have closed. */
const BEFORE_CHEST = 500
const XP_FOR_CONVERSATION = 15
/** No beast comes as a countdown prize at a higher level. */
const TOP_PRIZE_LEVEL = 40

type Trade = 'coins' | 'buyTrap' | 'buyFood'

/** Buys a trap, food or chests ("coins"). The next chest of several costs nothing: `amount` is then how many are left. */
export function setTrade(game: Game, kind: Trade, _barter: unknown, price: number, amount = 1): void {
  const { coins, traps, food, isChestOpening, unopenedChests } = game.state
  const { globalVolume } = game.remote.value
  if (kind === 'coins' && isChestOpening) return
  if (coins < price) {
    soundPlayer.playIncorrect(undefined, globalVolume)
    return
  }
  game.update({ coins: coins - price })
  if (kind === 'coins') {
    game.update({ unopenedChests: price > 0 ? unopenedChests + amount : Math.max(unopenedChests, amount) })
    openBoughtChest(game, price)
  } else if (kind === 'buyTrap') {
    game.update({ traps: traps + 1 })
    soundPlayer.playLevelUp(undefined, globalVolume)
  } else {
    game.update({ food: food + amount })
    soundPlayer.playCorrect(undefined, globalVolume)
  }
  game.saveGame()
}

function openBoughtChest(game: Game, price: number): void {
  game.update({ isChestOpening: true })
  game._hideTownModal()
  game._hideModal()
  game.after(BEFORE_CHEST, () => {
    game.update({ isChestOpening: false })
    soundPlayer.playLevelUp(undefined, game.remote.value.globalVolume)
    openWaitingChests(game, { back: 'store', price })
  })
}

/** The trader buys some of the player's goods. */
export function sellItems(game: Game, which: TradedItem, quantity: number): void {
  const { coins, [which]: count } = game.state
  const item = tradedItems.find(row => row.which === which)
  if (!item || quantity <= 0 || quantity > count) return
  game.update({ [which]: count - quantity, coins: coins + quantity * item.price })
  game.saveGame()
  soundPlayer.playPoint(undefined, game.remote.value.globalVolume)
}

/** The trader buys collars of one name, as far as no beast wears them. */
export function sellCollars(game: Game, name: string, quantity: number): void {
  const { coins, collars } = game.state
  const left = removeCollars(collars, name, quantity, ...wornCollars(game.state))
  const sold = collars.filter(Boolean).length - left.length
  if (sold === 0) return
  game.update({ collars: left, coins: coins + sold * getCollarSellPrice(name) })
  game.setAchievements('collarsSold', sold)
  soundPlayer.playPoint(undefined, game.remote.value.globalVolume)
}

const conversations = { guy: 'liamConversations', girl: 'lyssConversations' } as const

/** Ends a conversation in town, which is rewarded once. */
export function setTownQuestionsFinished(game: Game, speaker: keyof typeof conversations, index: number, reward: RewardItem): void {
  const field = conversations[speaker]
  if (game.state[field][index]) return
  game.update({ [field]: game.state[field].map((finished, place) => finished || place === index) })
  game.addXp(XP_FOR_CONVERSATION)
  game.setAchievements('townQuestionsCompleteed')
  game.setRewards(reward, false)
}

/** Buys a shop, in place of the one that the player has. */
export function setCurrentShop(game: Game, shop: CurrentShop): void {
  const { coins, currentShop } = game.state
  const { globalVolume } = game.remote.value
  if (shop.name === currentShop.name) return
  if (coins < shop.price) {
    soundPlayer.playIncorrect(undefined, globalVolume)
    game.update({ showAlert: `You do not have sufficient coins to buy ${shop.name}.` })
    return
  }
  soundPlayer.playLevelUp(undefined, globalVolume)
  game.update({ currentShop: { ...shop, timeStarted: now() }, coins: coins - shop.price })
  game.saveGame()
}

/** Collects what the shop has earned, by the server's clock. Pressed again meanwhile, it pays once. */
export async function collectCoins(game: Game, amount: number, fromShop = false): Promise<void> {
  const { timeStarted } = game.state.currentShop
  const time = await game.reply(getServerTime()).catch(() => undefined)
  const { currentShop, coins } = game.state
  if (time === undefined || currentShop.timeStarted !== timeStarted) return
  const { globalVolume } = game.remote.value
  if (!(amount > 0)) {
    alert('No coins have been collected.')
    game.update({ showAlert: 'No coins have been collected.' })
    soundPlayer.playClick(undefined, globalVolume)
    return
  }
  game.update({ currentShop: { ...currentShop, timeStarted: time }, coins: coins + amount })
  game.saveGame()
  soundPlayer.playCoins(undefined, globalVolume)
  if (!fromShop) return
  game.setAchievements('coinsCollectedTimes')
  game.setAchievements('coinsCollectedAmount', amount)
}

/** Starts the countdown to the next of the rare prizes, if one is left. */
export function getNextBeastReward(game: Game): void {
  const { countdownPrizesObj } = game.state
  const prize = countdownPrizes.find(({ id }) => !Object.hasOwn(countdownPrizesObj, id))
  if (prize) {
    const collectionDate = collectionDateOf(prize)
    const started = { ...structuredClone(prize), collected: false, collectionDate }
    game.update({ countdownPrizesObj: { ...countdownPrizesObj, [prize.id]: started, currentId: prize.id } })
    ScheduleNotification(collectionDate, 'countdownReward', game.state.language, prize)
  }
  game.saveGame()
}

/** Hands over the prize whose countdown has ended, and starts the next one. */
export function collectCountdownReward(game: Game, { id }: Pick<CountdownPrize, 'id'>): void {
  const { countdownPrizesObj, curBeast } = game.state
  const prize = countdownPrizesObj[id]
  if (!prize || prize.collected || prize.collectionDate > now()) return
  CancelNotification('countdownReward')
  game.update({ countdownPrizesObj: { ...countdownPrizesObj, [id]: { ...prize, collected: true } } })
  game.getNextBeastReward()
  if (prize.type === 'beast') {
    const level = prize.reward.level === 1 ? Math.min(curBeast.level + 1, TOP_PRIZE_LEVEL) : prize.reward.level
    game.setRewards({ type: 'beast', details: getCurrentBeast({ id: prize.id, ...prize.reward, level, pointsOfFive: 1 }) })
    game.showArrival()
    game.setScreen('allBeasts', { sort: 'recent' })
  } else {
    game.setRewards(prize)
    game.setScreen('home')
  }
}

export const removeDeal = (game: Game, key: string): void =>
  game.update({ currentOffers: game.state.currentOffers.filter(offer => offer.key !== key) })

const LONGEST_UNTIL_OFFER = 2 * DAY

/** Drops the deals that have run out, and draws a new one when its day has come. */
export function selectNextOffer(game: Game): void {
  const { currentOffers, nextOfferDay, xp } = game.state
  const time = now()
  const running = currentOffers.filter(({ expiration = 0 }) => expiration > time)
  // A clock that was ahead may have put it off for years.
  if (time <= nextOfferDay && nextOfferDay <= time + LONGEST_UNTIL_OFFER) {
    if (running.length < currentOffers.length) game.update({ currentOffers: running })
    return
  }
  const deal = getRandomDeal(xp, time)
  game.update({ currentOffers: deal ? [...running, deal] : running, nextOfferDay: endOfDay(time) + DAY / 2 })
}
