import { useContext, useEffect, useState } from 'react'
import { GameContext } from '../../game/withGame'
import { useOwner } from '../../platform/owner'
import { CLAN_BOSS, OFFLINE } from '../../rules/rewards/questNumbers'
import { isComplete, questSets } from '../../rules/rewards/questSets'
import { questsOfDay } from '../../state/questsOfDay'
import { getOnlineQuest, isClanSmall } from './onlineQuest'

/**
 * The day's quests in the player's set, as far as the server has a place for them, and how many of them are done. The window lists the
 * fields that are read here, so that it redraws with them.
 */
export function useQuestsToday() {
  const { state } = useContext(GameContext)
  const { whichDailyQuest: set, dailyQuestsCompleted, nextDay } = state
  const owner = useOwner()
  const [online, setOnline] = useState<{ id: number; until: number; isShut: boolean }>()
  const [isSmall, setSmall] = useState(false)
  const chosenSet = questSets[set] ?? questSets[0]

  const { quests, addToState } = questsOfDay(state, [!!online?.isShut && online.id, isSmall && CLAN_BOSS])
  const onlineQuests = set === OFFLINE ? [] : online ? addToState.filter(({ id }) => id === online.id) : addToState
  const rows = online ? [...quests, ...onlineQuests] : quests
  // Until the server has named the online quest, one is expected.
  const needed = Math.min(chosenSet.needed, quests.length + Math.min(1, onlineQuests.length))
  const count = dailyQuestsCompleted ? needed : Math.min(needed, rows.filter(quest => isComplete(quest, set)).length)

  const askForOnlineQuest = () => {
    owner.reply(getOnlineQuest(state)).then(
      setOnline,
      // Without an answer there is no online quest today.
      () => {},
    )
  }
  // Each day has its own.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once a day.
  useEffect(askForOnlineQuest, [nextDay])
  const isOfClan = 'clan' in chosenSet
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked for only by those who have chosen a set for clans.
  useEffect(() => {
    if (isOfClan) owner.reply(isClanSmall(state)).then(setSmall, () => {})
  }, [isOfClan])
  return { quests, addToState, rows, needed, count, online, askForOnlineQuest }
}
