import { ScrollView, View } from 'react-native'
import { Label, Panel, useLayout } from '../../kit'
import type { MasteryRow } from '../../rules/course/mastery'

/** What the player has just mastered, and how well. */
export function MasteredTable({ rows }: { rows: readonly MasteryRow[] }) {
  const { u } = useLayout()
  return (
    <Panel style={{ flex: 1, padding: 1.6 * u }}>
      <ScrollView contentContainerStyle={{ gap: 1.2 * u }}>
        {rows.map(({ name, percentage, correct = 0, incorrect = 0, average }, place) => (
          <View key={String(name)} style={{ flexDirection: 'row', alignItems: 'center', gap: 2 * u, minHeight: 6 * u }}>
            <View style={{ flex: 2, flexDirection: 'row' }}>
              <Label size={3.6} weight={900}>{`${place + 1}. `}</Label>
              <Label verbatim size={3.6} style={{ flexShrink: 1 }}>
                {String(name)}
              </Label>
            </View>
            <Label size={3.6} weight={900}>{`${percentage}%`}</Label>
            <Label size={3.6}>{`${correct}/${correct + incorrect}`}</Label>
            <Label size={3.6} weight={900}>{`${average} seconds`}</Label>
          </View>
        ))}
      </ScrollView>
    </Panel>
  )
}
