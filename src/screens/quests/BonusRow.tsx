import { useState } from 'react'
import type { GameView } from '../../game/withGame'
import { alert } from '../../kit'
import { DoneText, QuestButton, TaskRow } from '../../kit/tables/TaskRow'
import { whyFailed } from '../../requests/ask'
import type { QuestRecord } from '../../rules/rewards/questRecords'
import { rewardOf } from '../../rules/rewards/questRules'
import { QuestSetPicker } from './QuestSetPicker'
import { viewOf } from './questView'

type Props = Pick<
  GameView,
  'whichDailyQuest' | 'advanceInDailyQuest' | 'useSpeechInDailyQuest' | 'clan' | 'setCustom' | 'collectDailySuperChests'
> & {
  bonus: QuestRecord
  /** Quests that are done, and that have to be. */
  count: number
  needed: number
  /** Gives what is no super chest. */
  collect: () => void
  onSwitch: () => void
}

/** Above the quests: what all of them bring, and until then the way to other ones. */
export function BonusRow({ bonus, count, needed, collect, onSwitch, collectDailySuperChests, ...chosen }: Props) {
  const { whichDailyQuest: set, setCustom } = chosen
  const [isPicking, setPicking] = useState(false)
  const [isLoading, setLoading] = useState(false)
  const isAllDone = count >= needed

  const change = (field: 'whichDailyQuest' | 'advanceInDailyQuest', value: number) => {
    setCustom(field, value, 'saveGame')
    if (field === 'whichDailyQuest') setPicking(false)
    onSwitch()
  }
  const collectBonus = () => {
    const { type, amount } = rewardOf(bonus, set)
    if (type !== 'superChests') return collect()
    setLoading(true)
    collectDailySuperChests(amount)
      .catch(error => alert(whyFailed(error, 'You can only collect Super Chests while connected to the internet.')))
      .finally(() => setLoading(false))
  }
  return (
    <>
      <TaskRow
        {...viewOf({ ...bonus, completed: count, neededToComplete: needed }, set)}
        picture="ui/home_page/quest"
        place={0}
        kind="main"
      >
        {!isAllDone ? (
          <QuestButton text="Switch" label="Switch quests" onPress={() => setPicking(!isPicking)} />
        ) : bonus.collected ? (
          <DoneText text="Completed" isMain />
        ) : (
          <QuestButton text="Collect" kind="green" label="Collect the bonus" loading={isLoading} onPress={collectBonus} />
        )}
      </TaskRow>
      {isPicking && !isAllDone && <QuestSetPicker {...chosen} bonus={bonus} onChange={change} />}
    </>
  )
}
