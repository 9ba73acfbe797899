import { useRef, useState } from 'react'
import type { Game } from '../../game/game'
import { soundPlayer } from '../../kit'
import { preloadOwn } from '../../kit/beasts/spiritCache'
import { imageCache } from '../../platform/imageCache'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { whyFailed } from '../../requests/ask'
import type { PossibleReward } from '../../requests/superChests'
import type { BeastRecord, SpiritRecord } from '../../rules/beasts/beastRecords'
import type { RewardItem } from '../../rules/rewards/rewardRecords'
import { waitingOpening } from '../../state/waitingOpening'

/** After the press on "Open Chest". */
const UNTIL_SOUND = { one: 900, ten: 100 }
const UNTIL_CELEBRATION = 400
const UNTIL_CONFETTI = 1800
const UNTIL_CARD = 3500
const UNTIL_REWARD = { usual: 1700, spirit: 5700 }
/** Nobody has to wait longer for a slow server. */
const UNTIL_WAY_OUT = 5000

type ChestView = {
  /** Counts the chests of this visit. */
  round: number
  /** What the last chest held, or the last ten. */
  rewards?: RewardItem[]
  possible: PossibleReward[]
  isBulk: boolean
  isLoading: boolean
  isOpened: boolean
  hasConfetti: boolean
  /** The buttons for the next chests, and the way out. */
  showsNext: boolean
  showsFinish: boolean
  /** The beast that came out, as it joined the others. */
  newcomer?: BeastRecord
}

const closed: ChestView = {
  round: 0,
  possible: [],
  isBulk: false,
  isLoading: false,
  isOpened: false,
  hasConfetti: false,
  showsNext: false,
  showsFinish: false,
}

const spiritIn = (rewards: readonly RewardItem[]): SpiritRecord | undefined =>
  rewards.find(({ type }) => type === 'spirit')?.details as never

/** Opens super chests one after another, or ten at once. What they held reaches the player even if the screen closes early. */
export function useSuperChest(game: Game) {
  const owner = useOwner()
  const [view, setView] = useState(closed)
  const isAsking = useRef(false)
  const change = (next: Partial<ChestView>) => setView(last => ({ ...last, ...next }))

  const fetchChests = async (amount: 1 | 10) => {
    if (isAsking.current) return
    isAsking.current = true
    // The card of the last spirit comes too late.
    owner.drop()
    const { round, showsNext, showsFinish } = view
    setView({ ...closed, round: round + 1, isBulk: amount === 10, isLoading: true, showsNext, showsFinish })
    try {
      const chests = await game.openSuperChests(amount)
      if (owner.ended) return game.takeChestRewards()
      const rewards = chests.map(({ reward }) => reward)
      preloadOwn(
        rewards.map(reward => spiritIn([reward])),
        game.state.server,
      )
      // Ten that were asked for earlier may come in place of one.
      const isBulk = chests.length > 1
      change({ rewards, isBulk, possible: chests[0]?.possible ?? [], isLoading: false, showsNext: false, showsFinish: false })
    } catch (error) {
      const isEmpty = error instanceof Error && error.message === 'no chests'
      if (owner.ended) return
      const otherwise = whyFailed(error, 'Unable to retrieve super chest, check your internet and try again.')
      game.setCustom('showAlert', isEmpty ? 'No chests were found.' : otherwise)
      setView({ ...closed, round: round + 2, showsNext: true, showsFinish: true })
    } finally {
      isAsking.current = false
    }
  }

  const open = () => {
    const { rewards = [], isBulk } = view
    if (rewards.length === 0 || view.isOpened) return
    const spirit = spiritIn(rewards)
    const volume = () => game.remote.value.globalVolume
    change({ isOpened: true })
    const sounds = isBulk ? UNTIL_SOUND.ten : UNTIL_SOUND.one
    owner.after(sounds, () => soundPlayer.playOpenChest(undefined, volume()))
    if (spirit) {
      owner.after(sounds + UNTIL_CELEBRATION, () => soundPlayer.playSpiritCelebration(undefined, volume()))
      owner.after(UNTIL_CONFETTI, () => change({ hasConfetti: true }))
      owner.after(UNTIL_CONFETTI + UNTIL_CARD, () => game.showModal('nftSpirit', { small: true, details: spirit }))
    }
    owner.after(spirit && !isBulk ? UNTIL_REWARD.spirit : UNTIL_REWARD.usual, () => {
      game.takeChestRewards()
      const hasBeast = !isBulk && rewards[0]?.type === 'beast'
      change({ showsNext: true, showsFinish: true, newcomer: hasBeast ? game.state.beasts.at(-1) : undefined })
    })
  }

  useAtOpening(() => {
    if (game.state.superChests > 0 || waitingOpening(game.state)) {
      void fetchChests(1)
      owner.after(UNTIL_WAY_OUT, () => change({ showsFinish: true }))
    } else change({ showsFinish: true })
    return () => {
      game.takeChestRewards()
      imageCache.clear()
    }
  })

  return { view, fetchChests, open }
}
