import { memo, type ReactNode, useCallback, useMemo } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Button, Label, look, Spinner, Tabs, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { PercentBadge } from '../../kit/progress/PercentBadge'
import { type Column, PaperTitles, PaperRow as PlainRow } from '../../kit/tables/columns'
import { type Caption, OwnRowList } from '../../kit/tables/OwnRowList'
import { RowName } from '../../kit/tables/RowName'
import type { League } from '../../requests/league'
import { kindOf } from '../../rules/beasts/beastNames'
import { attackKeys, getNextAttack, getTotalPoints } from '../../rules/contests/league'
import { GRADUATE } from '../../rules/course/grades'
import { isAllNumbers } from '../../rules/texts/numberTexts'
import { ClassAd } from '../shared/ClassAd'
import { ContestTabs } from '../shared/ContestTabs'
import { CLASS, OWN, type Tab } from '../shared/useContestTables'
import { headerHeight } from './LeagueHeader'
import type { LeagueRow } from './useLeague'

const fromGame = props('username', 'class', 'showModal')
type Given = {
  league: League
  tab: Tab
  list?: readonly LeagueRow[] | 'failed'
  tabPressHandler: (tab: Tab) => void
  /** Stands above the table and scrolls away. */
  header: ReactNode
}

const PaperRow = memo(PlainRow<LeagueRow>)

const ROW = 7.8
const TABS = 9.4
const HEAD = 9.6
/** Of the screen, above all this. */
export const TITLE = 14

/** What everybody in a league has taken from the seven bosses. */
export const LeagueTable = withGame(fromGame, ({ league, tab, list, tabPressHandler, header, ...view }: Props<typeof fromGame> & Given) => {
  const { username, class: className, showModal } = view
  const layout = useLayout()
  const { u, height, responsiveWidth } = layout
  const above = headerHeight(layout) + 2
  const rows = tab === OWN ? league.members : list
  const columns = useMemo(() => columnsFor(league, u), [league, u])
  const isOwn = useCallback((row: LeagueRow) => !('header' in row) && row.username === username, [username])
  const openProfile = useCallback(
    (row: LeagueRow) =>
      !('header' in row) && showModal('userProfile', { username: row.username, img: kindOf(row.beast), item: row, tabSelected: 0 }),
    [showModal],
  )
  const ground: ViewStyle = { backgroundColor: look.ground, borderColor: look.ink, borderLeftWidth: 0.55 * u, borderRightWidth: 0.55 * u }
  const side = ground
  /** Fills the screen below what stands above the rows. */
  const rest = () => Math.max(28 * u, height - TITLE * u - captions.reduce((sum, caption) => sum + caption.height, 0))
  const reachesFoot = Array.isArray(rows) && rows.length * ROW * u > height - TITLE * u - (above + TABS + HEAD) * u
  const end: ViewStyle = { borderBottomWidth: 0.55 * u, borderBottomLeftRadius: 2.6 * u, borderBottomRightRadius: 2.6 * u }
  const captions: Caption[] = [
    { name: 'header', height: above * u, content: header },
    {
      name: 'bosses',
      height: (TABS + HEAD) * u,
      stays: true,
      content: (
        <View style={{ flex: 1 }}>
          <LeagueTabs league={league} tab={tab} tabPressHandler={tabPressHandler} />
          <View style={{ ...ground, flex: 1, justifyContent: 'center', borderTopWidth: 0.55 * u }}>
            <PaperTitles columns={columns} />
          </View>
        </View>
      ),
    },
  ]
  if (tab === CLASS && isAllNumbers(className)) {
    captions.push({ name: 'class', height: 14 * u, content: <ClassAd class={className} showModal={showModal} /> })
  }
  if (!Array.isArray(rows)) {
    const content =
      rows === 'failed' ? <Button text="Try again" onPress={() => tabPressHandler(tab)} /> : <Spinner size={10} color={look.frame} />
    captions.push({ name: 'wait', height: rest(), content: <View style={[styles.wait, side]}>{content}</View> })
  } else if (rows.length === 0) {
    const content = <Empty text="Nobody has joined yet." />
    captions.push({ name: 'nobody', height: rest(), content: <View style={[styles.wait, side]}>{content}</View> })
  }
  return (
    <View style={{ flex: 1, marginHorizontal: responsiveWidth(1.4) }}>
      <OwnRowList
        key={tab}
        captions={captions}
        rows={Array.isArray(rows) ? rows : none}
        rowHeight={ROW * u}
        own={Array.isArray(rows) ? rows.findIndex(isOwn) : -1}
        renderRow={(row: LeagueRow, index) => (
          <View style={[side, Array.isArray(rows) && index === rows.length - 1 && end]}>
            <PaperRow
              item={row}
              index={index}
              columns={columns}
              height={ROW}
              placeOf={placeOf}
              isOwn={isOwn}
              bandOf={bandOf}
              onPress={openProfile}
            />
          </View>
        )}
      />
      {/* The sides go on beside the own row while it holds on to the edge. */}
      {(reachesFoot ? (['left', 'right'] as const) : []).map(side => (
        <View
          key={side}
          style={{ position: 'absolute', [side]: 0, bottom: 0, width: 0.55 * u, height: (ROW + 2) * u, backgroundColor: look.ink }}
        />
      ))}
    </View>
  )
})

const none: readonly LeagueRow[] = []
const placeOf = (row: LeagueRow, index: number) => !('header' in row) && (row.rank ?? index + 1)
const bandOf = (row: LeagueRow) => 'header' in row && row.username

function LeagueTabs({ league, tab, tabPressHandler }: Pick<Given, 'league' | 'tab' | 'tabPressHandler'>) {
  const { title, grade, isWeekly } = league
  if (grade !== GRADUATE && !isWeekly) {
    return <ContestTabs selected={tab} tabPressHandler={tabPressHandler} leftText={title} middleText="Graduates" rightText="Class" />
  }
  const tabs = [{ text: isWeekly ? 'Weekly Event' : 'Graduate Competition' }, { text: 'Class Competition' }]
  return <Tabs tabs={tabs} selected={tab} onSelect={place => tabPressHandler(place as Tab)} />
}

/** Under the bosses' faces; the next one to fight glows. */
function columnsFor({ bosses, own, fighting }: League, u: number): Column<LeagueRow>[] {
  const next = fighting && own && getNextAttack(own)?.index
  const face = (isNext: boolean): ViewStyle => ({
    padding: 0.4 * u,
    marginVertical: 0.4 * u,
    borderRadius: 1.8 * u,
    borderWidth: 0.5 * u,
    borderColor: isNext ? look.next : look.ink,
    backgroundColor: isNext ? '#1c6b3a' : look.deepBlue,
    ...(isNext && { boxShadow: `0 0 ${2 * u}px ${look.next}` }),
  })
  return [
    {
      name: 'username',
      title: 'Username',
      share: 3.7,
      isLeft: true,
      cell: (row, index, isOwn) =>
        !('header' in row) && (
          <RowName
            place={placeOf(row, index) || undefined}
            face={<Beast beast={kindOf(row.beast) ?? 'wolf'} type="face" size={6.4 * u} />}
            name={row.username}
            isOwn={isOwn}
            size={3.5}
          />
        ),
    },
    ...attackKeys.map(
      (attack, index): Column<LeagueRow> => ({
        name: attack,
        share: 1,
        title: (
          <View style={face(index === next)}>
            <Beast beast={kindOf(bosses[index]?.name) ?? 'wolf'} type="face" size={(index === next ? 7.2 : 6.6) * u} />
          </View>
        ),
        cell: (row, _, isOwn) => !('header' in row) && <Score score={Number(row[attack])} isOwn={isOwn} />,
      }),
    ),
    { name: 'total', title: 'Total', share: 1.15, cell: row => !('header' in row) && getTotalPoints(row).toFixed(1) },
  ]
}

function Score({ score, isOwn }: { score: number; isOwn: boolean }) {
  if (score > 0 && isOwn) return <PercentBadge percent={score} size={3} />
  if (score > 0) {
    return (
      <Label size={3.1} weight={800} color={score === 100 ? '#1a7029' : look.ink} lines={1}>
        {`${score}%`}
      </Label>
    )
  }
  return (
    <Label size={3} color={isOwn ? look.ownNothing : look.nothing} lines={1}>
      {'0%'}
    </Label>
  )
}

const styles = StyleSheet.create({
  wait: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: look.ground },
})
