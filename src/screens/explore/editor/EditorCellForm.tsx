import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { Button, Label, look, TextField, useLayout } from '../../../kit'
import type { CellEntry, CellPosition, MapCells } from '../../../rules/island/mapRecords'
import { keyOf } from '../triggers'

const fields = [
  { text: 'Beast', field: 'beast', placeholder: 'Beast img name (wolf, nightdragon)' },
  { text: 'Chance', field: 'chance', placeholder: '% Chance of beast attacking' },
  { text: 'Battle Type', field: 'battleType', placeholder: 'Type of vocabulary for battle' },
  { text: 'Dialogue', field: 'dialogue', placeholder: "Object {speaker: '', text: ''}," },
  { text: 'Lineup', field: 'lineup', placeholder: "Array [{img: 'wolf', 'level': 7, attack: 5, speed: 3, life: 10}]" },
  { text: 'Trigger', field: 'trigger', placeholder: 'Trigger variable (sign, dialogue, npcBattle)' },
  { text: 'Times', field: 'times', placeholder: 'Number of times trigger activates' },
  { text: 'To Map', field: 'toMap', placeholder: 'String: name of map' },
  { text: 'Which', field: 'which', placeholder: '(entrance, exit, coins20, etc.)' },
] as const
type Edited = CellEntry & { toMap?: string }

type Props = { entry: MapCells; cells: readonly CellPosition[]; submit: (entry: Edited) => void }

/** What the selected cells hold. It begins with what the first of them holds. */
export function EditorCellForm({ entry: data, cells, submit }: Props) {
  const { u } = useLayout()
  const [entry, setEntry] = useState<Edited>(() => ({ ...(cells[0] && (data as Record<string, Edited>)[keyOf(cells[0])]) }))
  const send = () => submit(entry.times ? { ...entry, selectedPositions: [...cells] } : entry)
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ flexDirection: 'row', flexWrap: 'wrap', gap: 1.2 * u }}>
        {fields.map(({ text, field, placeholder }) => (
          <View key={field} style={{ width: field === 'beast' ? '100%' : '49%', flexDirection: 'row', alignItems: 'center', gap: 1 * u }}>
            <Label size={3} weight={800} color={look.ink} style={{ width: 19 * u }}>{`${text}: `}</Label>
            <TextField
              label={text}
              value={entry[field] ?? ''}
              placeholder={placeholder}
              onChangeText={value => setEntry({ ...entry, [field]: value })}
              autoCapitalize="none"
              autoCorrect={false}
              style={{ flex: 1 }}
            />
          </View>
        ))}
      </ScrollView>
      <Button kind="green" text="Submit" onPress={send} style={{ width: 34 * u, height: 9 * u, alignSelf: 'center', marginTop: 1.2 * u }} />
    </>
  )
}
