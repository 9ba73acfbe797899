import { StyleSheet, View } from 'react-native'
import { Beast, Label, look, Picture, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { type Column, inOrder, PaperRow } from '../../kit/tables/columns'
import { OwnRowList } from '../../kit/tables/OwnRowList'
import { RowName } from '../../kit/tables/RowName'
import { kindIn } from '../../rules/beasts/beastTexts'
import type { ClassStandingRow } from '../../rules/contests/classRecords'
import { isAllNumbers, withCommas } from '../../rules/texts/numberTexts'
import { useClassName } from '../shared/useClassName'
import { ClassBadge } from './ClassBadge'
import { EmptyPodium } from './EmptyPodium'
import { Gap } from './Gap'

type Props = {
  rows: readonly ClassStandingRow[]
  isClass: boolean
  /** Where the player, or the class shown, stands; -1 for nowhere. */
  own: number
  open: (row: ClassStandingRow) => void
  /** Without rows the steps of the winners stand there, in place of the player's beast. */
  hasPodium: boolean
}

/** Students or classes by their right answers. Below the winner, who stays in sight, it begins with the player's own row. */
export function ContestStandings({ rows, isClass, own, open, hasPodium }: Props) {
  const { u } = useLayout()
  const classNameOf = useClassName()
  const nameOf = ({ username }: ClassStandingRow) => (isClass ? classNameOf(username) : String(username))
  const height = isClass ? 9.2 : 7.1
  /** Only the neighbours show how far away they are. */
  const gapTo = ({ total }: ClassStandingRow, index: number) =>
    own >= 0 && Math.abs(index - own) === 1 && <Gap amount={Math.abs(total - (rows[own]?.total ?? 0))} isAhead={index < own} size={2.7} />
  const columns: Column<ClassStandingRow>[] = [
    {
      name: 'name',
      share: 3.5,
      isLeft: true,
      cell: (row, index, isOwn) => {
        const badge = !!row.class_initial && <ClassBadge initial={row.class_initial} color={row.class_color} size={5.4 * u} />
        const isNumber = isClass && isAllNumbers(row.username)
        return (
          <RowName place={index + 1} face={badge} name={nameOf(row)} isOwn={isOwn} size={isClass ? 3.4 : 3.1}>
            {/* "1st" may stand on the second place. */}
            {isNumber && (
              <Label size={2.7} color={isOwn ? look.mist : '#5b6180'} lines={1} style={{ flexShrink: 9 }}>
                Class
              </Label>
            )}
            {!isClass && gapTo(row, index)}
          </RowName>
        )
      },
    },
    {
      name: 'beast',
      share: 0.8,
      cell: ({ beast, class_mascot }) => {
        if (class_mascot) return <Beast beast={class_mascot} type="fullImage" size={7 * u} />
        const kind = kindIn(beast)
        return kind && <Beast beast={kind} type="face" size={5.4 * u} reverse />
      },
    },
    {
      name: 'total',
      share: 1,
      cell: (row, index, isOwn) => (
        <>
          <Label size={3.2} weight={900} color={isOwn ? look.gold : look.ink} lines={1} verbatim>
            {withCommas(row.total)}
          </Label>
          {isClass && gapTo(row, index)}
        </>
      ),
    },
  ]
  const draw = (row: ClassStandingRow, index: number) => (
    <PaperRow
      item={row}
      index={index}
      columns={columns}
      height={height}
      placeOf={inOrder}
      isOwn={() => index === own}
      onPress={() => open(row)}
    />
  )
  const [winner, ...others] = rows
  if (!winner) {
    return (
      <View style={{ flex: 1, justifyContent: 'center', overflow: 'hidden' }}>
        <Picture name="arena" fit="cover" style={StyleSheet.absoluteFill} />
        {hasPodium ? <EmptyPodium text="Nobody has scored yet." /> : <Empty text="Nobody has scored yet." tall />}
      </View>
    )
  }
  return (
    <OwnRowList
      captions={[{ name: 'winner', height: height * u, content: draw(winner, 0), stays: true }]}
      rows={others}
      rowHeight={height * u}
      own={own - 1}
      startAtOwn
      renderRow={(row, index) => draw(row, index + 1)}
    />
  )
}
