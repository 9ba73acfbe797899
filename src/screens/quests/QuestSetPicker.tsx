import { View, type ViewStyle } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Button, Label, Panel, Picture, Slider, Switch, useLayout } from '../../kit'
import type { QuestRecord } from '../../rules/rewards/questRecords'
import { rewardOf } from '../../rules/rewards/questRules'
import { questSets } from '../../rules/rewards/questSets'
import { getImageSource } from '../../rules/rewards/rewardIcons'

type Props = Pick<GameView, 'whichDailyQuest' | 'advanceInDailyQuest' | 'useSpeechInDailyQuest' | 'clan' | 'setCustom'> & {
  bonus: QuestRecord
  onChange: (field: 'whichDailyQuest' | 'advanceInDailyQuest', value: number) => void
}

/** Which quests a player wants: a set, spoken ones or not, and how often a teacher. */
export function QuestSetPicker({ bonus, clan, setCustom, onChange, ...chosen }: Props) {
  const { u } = useLayout()
  const line: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 1.2 * u }
  return (
    <Panel style={{ gap: u, paddingHorizontal: 1.6 * u, paddingVertical: 1.2 * u, marginVertical: 0.6 * u }}>
      <View style={line}>
        {questSets.map(({ name, ...needs }, set) => {
          const { type, amount } = rewardOf(bonus, set)
          return (
            <Button
              key={`${name} ${amount}`}
              kind={set === chosen.whichDailyQuest ? 'pale' : 'blue'}
              selected={set === chosen.whichDailyQuest}
              disabled={'clan' in needs && !clan}
              text={`${name} - ${amount}`}
              textStyle={{ fontSize: 3.1 * u }}
              icon={<Picture name={getImageSource(type)} size={5 * u} />}
              onPress={() => onChange('whichDailyQuest', set)}
              style={{ flex: 1, paddingHorizontal: 0.6 * u }}
            />
          )
        })}
      </View>
      <View style={[line, { gap: 2 * u, paddingHorizontal: u }]}>
        <Label weight={800}>{'Speech'}</Label>
        <Switch
          label="Speech"
          value={chosen.useSpeechInDailyQuest}
          onValueChange={value => setCustom('useSpeechInDailyQuest', value, 'saveGame')}
        />
        <Label weight={800} style={{ marginLeft: 4 * u }}>
          {`Advance: ${chosen.advanceInDailyQuest}`}
        </Label>
        <Slider
          label="Advance"
          value={chosen.advanceInDailyQuest}
          max={2}
          onChange={level => onChange('advanceInDailyQuest', level)}
          style={{ flex: 1, marginHorizontal: 2 * u }}
        />
      </View>
    </Panel>
  )
}
