import type { RewardItem } from '../rules/rewards/rewardRecords'
import type { Game } from './game'

/** A reward of the season's track. A beast has its ceremony. */
export function giveSeasonReward(game: Game, reward: RewardItem): void {
  game.setRewards(reward, false, 'brightway')
  if (reward.type === 'beast') game.showArrival()
}
