import { StyleSheet, View } from 'react-native'
import { Label, look, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { PlayerTitle, shownTitle } from '../../kit/pictures/PlayerTitle'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { getTitlesObj } from '../../rules/beasts/beastBonuses'
import type { TitleRecord } from '../../rules/rewards/questRecords'
import { numberWithCommas } from '../../rules/texts/numberTexts'
import { InsideProfile } from './InsideProfile'

const gain = (value: string | number = 0) => (
  <Label size={4} weight={900} color="#1d7a2a" lines={1}>
    {`+${numberWithCommas(value)}`}
  </Label>
)

/** Every title of a player, with what they add up to. */
export function UserProfileTitles({ titles, setShowTitles }: { titles: readonly TitleRecord[]; setShowTitles: () => void }) {
  const layout = useLayout()
  const { u } = layout
  const columns: Column<TitleRecord>[] = [
    { name: 'title', title: 'Title', share: 3, cell: title => <PlayerTitle title={title} layout={layout} /> },
    { name: 'attack', title: 'Attack', share: 1, cell: title => gain(shownTitle(title).attack) },
    { name: 'life', title: 'Life', share: 1, cell: title => gain(shownTitle(title).life) },
    {
      name: 'requirement',
      title: 'Requirements',
      share: 4,
      isLeft: true,
      cell: title => (
        <Label size={3.1} color={look.ink} lines={3}>
          {shownTitle(title).requirement}
        </Label>
      ),
    },
  ]
  return (
    <InsideProfile goBack={setShowTitles}>
      <PaperTable
        columns={columns}
        rows={titles}
        height={12.6}
        empty={<Empty large text="No titles yet." more="Each title makes the main beast stronger." />}
        style={{ marginTop: 5 * u }}
      />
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
            <Label key={name} size={3.1} outline>
              {`${name} `}
              <Label size={3.1} weight={900} outline>{`+${numberWithCommas(sum)}${unit}`}</Label>
            </Label>
          ),
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  sums: { flexWrap: 'wrap', justifyContent: 'center' },
})
