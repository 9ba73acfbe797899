import { useContext, useState } from 'react'
import { GameContext } from '../../game/withGame'
import { useOwner } from '../../platform/owner'
import { getServerTime } from '../../requests/serverTime'
import type { ArenaRankReward } from '../../rules/rewards/rewardRecords'

/** Collects what a place has won, once the device's clock has proved right. */
export function useCollecting(source: 'exams' | 'theLeague') {
  const game = useContext(GameContext)
  const owner = useOwner()
  const [isCollecting, setCollecting] = useState(false)
  const collect = async (reward: ArenaRankReward, place?: number) => {
    game.setCustom(source === 'exams' ? 'animateExams' : 'animateTheLeague', false)
    setCollecting(true)
    try {
      await owner.reply(getServerTime())
      await game.setRewards(reward, true, source, place)
    } catch {
      // The player has been told, and can try again.
    }
    setCollecting(false)
  }
  return { isCollecting, collect }
}
