import { FlatList, StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { PlayerTitle, shownTitle } from '../../kit/pictures/PlayerTitle'
import { getTitlesObj } from '../../rules/beasts/beastBonuses'
import type { TitleRecord } from '../../rules/rewards/questRecords'
import { InsideProfile } from './InsideProfile'

const columns = [
  { title: 'Title', flex: 3 },
  { title: 'Attack', flex: 1 },
  { title: 'Life', flex: 1 },
  { title: 'Requirements', flex: 4 },
]
const GAIN = '#1d8a2c'

/** Every title of a player, with what they add up to. */
export function UserProfileTitles({ titles, setShowTitles }: { titles: readonly TitleRecord[]; setShowTitles: () => void }) {
  const layout = useLayout()
  const { u } = layout
  const paper: ViewStyle = { flex: 1, marginTop: 5 * u, borderRadius: 2 * u, borderWidth: 0.5 * u, borderColor: look.ink }
  return (
    <InsideProfile goBack={setShowTitles}>
      <View style={[styles.paper, paper]}>
        <View style={[styles.row, { height: 6 * u, backgroundColor: look.deepBlue }]}>
          {columns.map(({ title, flex }) => (
            <Label key={title} size={3.1} weight={800} align={flex === 4 ? 'left' : 'center'} style={{ flex }}>
              {title}
            </Label>
          ))}
        </View>
        <FlatList
          data={titles}
          keyExtractor={({ id }, place) => `${id} ${place}`}
          bounces={false}
          contentContainerStyle={styles.rows}
          ListEmptyComponent={<Empty large text="No titles yet." more="Each title makes the main beast stronger." />}
          renderItem={({ item: title, index }) => {
            const { attack, life, requirement } = shownTitle(title)
            return (
              <View style={[styles.row, { minHeight: 12.6 * u, backgroundColor: index % 2 ? '#ece8f7' : look.paper }]}>
                <View style={[styles.middle, { flex: 3 }]}>
                  <PlayerTitle title={title} layout={layout} />
                </View>
                {[attack, life].map((value, column) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: attack comes before life.
                  <Label key={column} size={4} weight={900} color={GAIN} align="center" lines={1} style={{ flex: 1 }}>
                    {`+${value}`}
                  </Label>
                ))}
                <Label size={3.1} color={look.ink} lines={3} style={{ flex: 4, paddingRight: 2 * u }}>
                  {requirement}
                </Label>
              </View>
            )
          }}
        />
      </View>
      {titles.length > 0 && <Sums titles={titles} />}
    </InsideProfile>
  )
}

function Sums({ titles }: { titles: readonly TitleRecord[] }) {
  const { u } = useLayout()
  const { baseAttack, baseLife, attackPercent, lifePercent, attack, life } = getTitlesObj(titles)
  const sums = [
    { name: 'Base Attack:', sum: baseAttack },
    { name: 'Base Life:', sum: baseLife },
    { name: 'Attack %:', sum: attackPercent, unit: '%' },
    { name: 'Life %:', sum: lifePercent, unit: '%' },
    { name: 'Attack:', sum: attack },
    { name: 'Life:', sum: life },
  ]
  return (
    <View style={[styles.row, styles.sums, { columnGap: 2 * u, minHeight: 5 * u, marginBottom: -2 * u }]}>
      {sums.map(
        ({ name, sum, unit = '' }) =>
          sum !== 0 && (
            <Label key={name} size={3.1}>
              {`${name} `}
              <Label size={3.1} weight={900}>{`+${sum}${unit}`}</Label>
            </Label>
          ),
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  paper: { overflow: 'hidden', backgroundColor: look.paper },
  rows: { flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center' },
  middle: { alignItems: 'center' },
  sums: { flexWrap: 'wrap', justifyContent: 'center' },
})
