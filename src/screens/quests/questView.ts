import type { QuestRecord } from '../../rules/rewards/questRecords'
import { rewardOf } from '../../rules/rewards/questRules'
import { valueForSet } from '../../rules/rewards/questSets'
import { getImageSource } from '../../rules/rewards/rewardIcons'

/** A quest as its row shows it. */
export function viewOf(quest: QuestRecord, set: number, usesSpeech = true) {
  const needed = valueForSet(quest.neededToComplete, set) ?? 0
  const done = Math.min(quest.completed, needed)
  const { type, amount } = rewardOf(quest, set)
  const title = quest.title1 && !usesSpeech ? quest.title1 : quest.title
  return {
    title: valueForSet(title, set),
    percent: Math.floor((done / needed) * 100),
    progress: `${done}/${needed}`,
    amount,
    reward: getImageSource(type),
  }
}
