import { StyleSheet, View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Label, look, Picture, Rays, Spinner, useLayout } from '../../kit'
import { type Column, inOrder, PaperRow } from '../../kit/tables/columns'
import { OwnRowList } from '../../kit/tables/OwnRowList'
import { TableGround } from '../../kit/tables/PaperTable'
import { RowName } from '../../kit/tables/RowName'

type Champion = { name: string; wins: number }
type Props = {
  /** The most wins first. Absent while they are on their way. */
  rows?: readonly Champion[]
  trophy?: PictureName
  isOwn?: (champion: Champion) => boolean
}

const ROW = 7.4

/** Who has won most of all seasons, below a cup. */
export function Champions({ rows, trophy = 'icons/trophy', isOwn }: Props) {
  const { u } = useLayout()
  const columns: Column<Champion>[] = [
    {
      name: 'name',
      share: 3.2,
      isLeft: true,
      cell: (row, index, own) => <RowName place={index + 1} name={row.name} isOwn={own} size={3.3} />,
    },
    {
      name: 'wins',
      share: 0.8,
      cell: ({ wins }, _, own) => (
        <View style={[styles.row, { gap: 0.9 * u }]}>
          <Label size={3.6} weight={900} color={own ? look.gold : look.ink} verbatim>
            {wins}
          </Label>
          <Picture name={trophy} size={4.4 * u} />
        </View>
      ),
    },
  ]
  return (
    <TableGround style={styles.all}>
      <View style={[styles.cup, { height: 21 * u }]}>
        <Rays size={70 * u} opacity={0.24} style={{ position: 'absolute' }} />
        <Picture name="ui/light/glow" size={34 * u} style={{ position: 'absolute' }} />
        <Picture name={trophy} size={18 * u} />
      </View>
      {rows ? (
        <OwnRowList
          rows={rows}
          rowHeight={ROW * u}
          own={isOwn ? rows.findIndex(isOwn) : -1}
          renderRow={(item, index) => <PaperRow item={item} index={index} columns={columns} height={ROW} placeOf={inOrder} isOwn={isOwn} />}
        />
      ) : (
        <Spinner size={9} style={styles.waiting} />
      )}
    </TableGround>
  )
}

const styles = StyleSheet.create({
  all: { flex: 1, minWidth: 0, minHeight: 0 },
  cup: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: look.deepBlue },
  row: { flexDirection: 'row', alignItems: 'center' },
  waiting: { alignSelf: 'center', marginTop: '20%' },
})
