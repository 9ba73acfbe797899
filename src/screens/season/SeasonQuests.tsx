import { ScrollView, View, type ViewStyle } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Label, Panel, Picture, useLayout } from '../../kit'
import { DoneText, QuestButton, TaskRow } from '../../kit/tables/TaskRow'
import type { PassQuestRecord } from '../../rules/rewards/questRecords'
import type { ModalKey, ScreenKey } from '../../rules/screenKeys'
import { pictureOfTask } from '../shared/taskPictures'

type Props = Pick<GameView, 'brightwayQuests' | 'setScreen' | 'showModal'>

/** What brings points for the season today. */
export function SeasonQuests({ brightwayQuests, setScreen, showModal }: Props) {
  const { responsiveWidth, u } = useLayout()
  const go = ({ go: target, goType }: PassQuestRecord) => {
    if (target && goType === 'screen') setScreen(target as ScreenKey)
    else if (target) showModal(target as ModalKey)
  }
  const quests = [...brightwayQuests].sort((one, other) => one.order - other.order)
  return (
    <ScrollView bounces={false} contentContainerStyle={{ paddingHorizontal: responsiveWidth(4), paddingVertical: u }}>
      {quests.map((quest, place) => {
        const { id, title, amount, completed, neededToComplete: needed } = quest
        const done = Math.min(completed, needed)
        return (
          <TaskRow
            key={id}
            picture={pictureOfTask(quest.go)}
            place={place}
            title={title}
            percent={Math.floor((done / needed) * 100)}
            progress={`${done}/${needed}`}
            amount={amount}
            reward="icons/bw-point"
            kind={done === needed ? 'done' : undefined}
          >
            {done === needed ? <DoneText text="Completed" /> : <QuestButton text="Go" label={`Go: ${title}`} onPress={() => go(quest)} />}
          </TaskRow>
        )
      })}
      <OnlineModes onPress={() => setScreen('battleOnline')} />
    </ScrollView>
  )
}

/** How much the places of the day bring shows the next morning. */
function OnlineModes({ onPress }: { onPress: () => void }) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const row: ViewStyle = {
    minHeight: responsiveHeight(12),
    marginVertical: responsiveHeight(0.5),
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsiveWidth(1.2),
    paddingLeft: responsiveWidth(1.4),
    paddingRight: responsiveWidth(1),
    backgroundColor: '#4a2fae',
    borderWidth: 0.45 * u,
    borderColor: '#ffdf9a',
    boxShadow: 'none',
  }
  return (
    <Panel style={row}>
      <Label size={3.6} lines={2} style={{ flex: 1 }}>
        Finish the day ranked in Arena, Exams, Clans, The League and Weekly Events for big BW rewards
      </Label>
      <Label size={4.2} weight={900}>
        {'???'}
      </Label>
      <Picture name="icons/bw-point" size={7.4 * u} style={{ marginLeft: -0.6 * u }} />
      <View style={{ width: responsiveWidth(13.5) }}>
        <QuestButton text="Go" label="Go: online modes" onPress={onPress} />
      </View>
    </Panel>
  )
}
