import { type ReactNode, useMemo } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Beast, Label, look, Picture, SwitchComponent, useLayout } from '../../kit'
import { PercentBadge } from '../../kit/progress/PercentBadge'
import { inOrder } from '../../kit/tables/columns'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { RowName } from '../../kit/tables/RowName'
import { kindIn } from '../../rules/beasts/beastTexts'
import { type BossCategory, type BossesMemberRow, type BossRecord, bossCategories, type Week } from '../../rules/contests/clanRecords'
import { numberTitleMatch } from '../../rules/contests/clanWars'

type Results = { [Category in BossCategory]?: number | string | null } & { total?: number | string; header?: boolean }

type Props<Row> = {
  rows?: readonly Row[]
  /** From `useAsking`: there once the rows didn't come. */
  tryAgain?: () => void
  bosses: readonly BossRecord[]
  /** The day whose boss is marked. */
  today?: number
  /** "Username" or "Clan". */
  title: string
  nameOf: (row: Row) => string
  /** Stands before the name, with the place on it. */
  face: (row: Row) => ReactNode
  isOwn: (row: Row) => boolean
  /** Results of players are percentages of a boss. */
  inPercent?: boolean
  /** The category of an attack that the player still has to make. */
  missing?: BossCategory
  onPress: (row: Row, index: number) => void
  /** Without a category the order is that of the totals. */
  sortedBy?: BossCategory
  sortBy: (category?: BossCategory) => void
  empty?: ReactNode
  /** Lies on a panel that has the outline already. */
  isBare?: boolean
}

/** What everybody has taken from the seven bosses. A press on a boss sorts by it. */
export function BossTable<Row extends Results>({
  rows,
  bosses,
  today,
  title,
  nameOf,
  face,
  inPercent,
  missing,
  sortedBy,
  sortBy,
  ...table
}: Props<Row>) {
  const shown = useMemo(
    () => (sortedBy && rows ? [...rows].sort((one, other) => numberIn(other[sortedBy]) - numberIn(one[sortedBy])) : rows),
    [rows, sortedBy],
  )
  const columns: Column<Row>[] = [
    {
      name: 'name',
      title,
      share: 2.8,
      isLeft: true,
      cell: (row, index, isOwn) => <RowName place={index + 1} face={face(row)} name={nameOf(row)} isOwn={isOwn} size={3.3} />,
    },
    ...bossCategories.map(
      (category, day): Column<Row> => ({
        name: category,
        label: numberTitleMatch(day),
        title: <BossTitle day={day} img={bosses[day]?.img} isToday={day === today} isSorted={sortedBy === category} />,
        share: 1.08,
        onPressTitle: () => sortBy(category),
        cell: (row, _, isOwn) => (
          <Result value={numberIn(row[category])} inPercent={inPercent} isOwn={isOwn} isMissing={isOwn && category === missing} />
        ),
      }),
    ),
    {
      name: 'total',
      title: 'Total',
      isSorted: !sortedBy,
      share: 0.95,
      onPressTitle: () => sortBy(undefined),
      cell: row => row.total ?? 0,
    },
  ]
  return <PaperTable columns={columns} rows={shown} placeOf={inOrder} bandOf={row => row.header && nameOf(row)} {...table} />
}

type MemberProps = Omit<Props<BossesMemberRow>, 'title' | 'nameOf' | 'face' | 'isOwn' | 'inPercent'> & { username: string }

/** What the members of one clan have taken, the player among them. */
export function MemberTable({ username, ...table }: MemberProps) {
  const { u } = useLayout()
  return (
    <BossTable
      title="Username"
      nameOf={row => row.username}
      face={row => <Beast beast={kindIn(row.beast)} type="face" size={7.4 * u} />}
      isOwn={row => row.username.toLowerCase() === username.toLowerCase()}
      inPercent
      {...table}
    />
  )
}

const numberIn = (value: unknown): number => Number(value) || 0

function BossTitle({ day, img, isToday, isSorted }: { day: number; img?: string; isToday: boolean; isSorted: boolean }) {
  const { u, width } = useLayout()
  const stands = isToday || isSorted
  const box: ViewStyle = {
    padding: 0.4 * u,
    borderRadius: 1.8 * u,
    borderWidth: 0.5 * u,
    borderColor: isToday ? look.next : look.ink,
    backgroundColor: isToday ? '#1c6b3a' : look.deepBlue,
    ...(isToday && { boxShadow: `0 0 ${2 * u}px ${look.next}` }),
  }
  return (
    <View style={{ alignItems: 'center', gap: 0.4 * u }}>
      <View style={box}>
        <Beast beast={img?.toLowerCase() ?? 'wolf'} type="face" size={6.4 * u} />
      </View>
      <View style={{ height: 6.6 * u }}>
        {/* Narrow columns have no room for all of them. */}
        {(stands || width > 205 * u) && (
          <Label size={2.6} weight={stands ? 900 : 800} color={stands ? look.gold : look.mist} align="center" lines={2}>
            {numberTitleMatch(day)}
          </Label>
        )}
      </View>
    </View>
  )
}

type ResultProps = { value: number; inPercent?: boolean; isOwn: boolean; isMissing: boolean }

function Result({ value, inPercent, isOwn, isMissing }: ResultProps) {
  const { u } = useLayout()
  const [some, none] = isOwn ? [look.gold, look.ownNothing] : [look.ink, look.nothing]
  if (value > 0 && inPercent) return <PercentBadge percent={value} size={3.1} />
  const toDo: ViewStyle = {
    paddingHorizontal: 2 * u,
    borderRadius: 1.4 * u,
    borderWidth: 0.4 * u,
    borderStyle: 'dashed',
    borderColor: look.gold,
  }
  return (
    <View style={isMissing && value === 0 && toDo}>
      <Label size={3.1} weight={value > 0 ? 900 : 700} color={value > 0 ? some : none} align="center" lines={1}>
        {inPercent ? `${value}%` : value}
      </Label>
    </View>
  )
}

/** Chooses between this week and the last one. */
export function WeekSwitch({ screen, onSwitch }: { screen: Week; onSwitch: (week: Week) => void }) {
  const { u } = useLayout()
  return (
    <View style={{ height: 11 * u, alignItems: 'center', justifyContent: 'center', borderRadius: 2.2 * u, backgroundColor: look.pill }}>
      <SwitchComponent
        style={{ height: 6 * u, borderWidth: 0, backgroundColor: 'transparent' }}
        value={screen === 'last'}
        onValueChange={() => onSwitch(screen === 'last' ? 'current' : 'last')}
        leftTitle="Current"
        rightTitle="Last"
      />
      <Label size={2.8} weight={800} color={look.mist}>
        {'Week'}
      </Label>
    </View>
  )
}

/** A box over the table that says something of it. */
type BoxProps = { title: string; value?: ReactNode; picture?: PictureName }

export function TopBox({ title, value, picture }: BoxProps) {
  const { u } = useLayout()
  const box: ViewStyle = {
    flex: 1,
    minWidth: 0,
    minHeight: 11 * u,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2 * u,
    paddingHorizontal: 1.6 * u,
    borderRadius: 2.2 * u,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
  }
  return (
    <View style={box}>
      {picture && <Picture name={picture} size={9 * u} />}
      <View style={{ flexShrink: 1, minWidth: 0 }}>
        <Label
          size={value === undefined ? 4 : 3.3}
          weight={900}
          color={value === undefined ? look.white : look.gold}
          align="center"
          lines={2}
        >
          {title}
        </Label>
        {value !== undefined && (
          <Label size={4.2} weight={900} align="center" lines={1} verbatim>
            {value}
          </Label>
        )}
      </View>
    </View>
  )
}
