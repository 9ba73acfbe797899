import { FlatList, StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import type { SeasonFinish } from '../../rules/contests/seasons'
import { InsideProfile } from './InsideProfile'

type Props = { arenaHistory: readonly SeasonFinish[]; setArenaHistory: () => void; username: string }

/** The player's finished seasons in the arena, the last one first. */
export function UserProfileHistory({ arenaHistory, setArenaHistory, username }: Props) {
  const { u } = useLayout()
  const row: ViewStyle = { ...styles.row, paddingHorizontal: 3 * u }
  return (
    <InsideProfile goBack={setArenaHistory}>
      <View style={[styles.table, { width: 150 * u, gap: u }]}>
        <Label size="word" weight={900} align="center" lines={1} verbatim>
          {`${username}'s Arena History`}
        </Label>
        <View style={row}>
          {['Season', 'Rank', 'Rating', 'Record'].map(title => (
            <Label key={title} size={3.2} weight={800} color={look.mist} align="center" style={styles.cell}>
              {title}
            </Label>
          ))}
        </View>
        <FlatList
          data={arenaHistory}
          keyExtractor={(_, place) => String(place)}
          bounces={false}
          contentContainerStyle={[{ gap: 0.8 * u, paddingBottom: u }, styles.rows]}
          ListEmptyComponent={<Empty large text="No seasons yet." more="Each finished season of the arena will stand here." />}
          renderItem={({ item: { season, rank, rating, wins, losses } }) => (
            <View style={[row, { height: 9 * u, borderRadius: 2 * u, backgroundColor: look.deepBlue }]}>
              {[season, rank, rating].map((value, column) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: the columns stay.
                <Label key={column} size={4.2} weight={900} align="center" style={styles.cell}>
                  {value}
                </Label>
              ))}
              <Label size={4.2} weight={900} align="center" style={styles.cell}>
                <Label size={4.2} weight={900} color={look.right}>
                  {wins}
                </Label>
                {'-'}
                <Label size={4.2} weight={900} color="#ff8f86">
                  {losses}
                </Label>
              </Label>
            </View>
          )}
        />
      </View>
    </InsideProfile>
  )
}

const styles = StyleSheet.create({
  table: { flex: 1, alignSelf: 'center', maxWidth: '100%' },
  rows: { flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center' },
  cell: { flex: 1 },
})
