import { memo, type ReactNode, useCallback } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Button, Label, look, Spinner, Tabs, useLayout } from '../../kit'
import { RowButton } from '../../kit/buttons/RowButton'
import { Empty } from '../../kit/frames/Empty'
import { PercentBadge } from '../../kit/progress/PercentBadge'
import { type Caption, OwnRowList } from '../../kit/tables/OwnRowList'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import type { League } from '../../requests/league'
import { kindOf } from '../../rules/beasts/beastNames'
import { attackKeys, getNextAttack, getTotalPoints, type LeagueMemberRow } from '../../rules/contests/league'
import { GRADUATE } from '../../rules/course/grades'
import { isAllNumbers } from '../../rules/texts/numberTexts'
import { ClassAd } from '../shared/ClassAd'
import { ContestTabs } from '../shared/ContestTabs'
import { CLASS, OWN, type Tab } from '../shared/useContestTables'
import { HEADER_HEIGHT } from './LeagueHeader'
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

const ROW = 7.8
const TABS = 9.4
const HEAD = 10.6
/** Shares of a row's width: place, name, each boss, total. */
const shares = { place: 0.8, name: 3.1, boss: 1, total: 1.15 }

/** What everybody in a league has taken from the seven bosses. */
export const LeagueTable = withGame(fromGame, ({ league, tab, list, tabPressHandler, header, ...view }: Props<typeof fromGame> & Given) => {
  const { username, class: className, showModal } = view
  const { u, responsiveWidth } = useLayout()
  const rows = tab === OWN ? league.members : list
  const openProfile = useCallback(
    (row: LeagueMemberRow) => showModal('userProfile', { username: row.username, img: kindOf(row.beast), item: row, tabSelected: 0 }),
    [showModal],
  )
  const side: ViewStyle = { marginHorizontal: responsiveWidth(1.4) }
  const captions: Caption[] = [
    { name: 'header', height: (HEADER_HEIGHT + 2) * u, content: header },
    {
      name: 'bosses',
      height: (TABS + HEAD) * u,
      stays: true,
      content: (
        <View style={side}>
          <LeagueTabs league={league} tab={tab} tabPressHandler={tabPressHandler} />
          <Bosses league={league} />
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
    captions.push({ name: 'wait', height: 40 * u, content: <View style={[styles.wait, side]}>{content}</View> })
  } else if (rows.length === 0) {
    const content = <Empty text="Nobody has joined yet." color={look.ink} />
    captions.push({ name: 'nobody', height: 28 * u, content: <View style={[styles.wait, side]}>{content}</View> })
  }
  return (
    <OwnRowList
      key={tab}
      captions={captions}
      rows={Array.isArray(rows) ? rows : none}
      rowHeight={ROW * u}
      own={Array.isArray(rows) ? rows.findIndex(row => !('header' in row) && row.username === username) : -1}
      renderRow={(row: LeagueRow, index) =>
        'header' in row ? (
          <View style={[styles.row, side, { height: ROW * u, paddingHorizontal: 1.4 * u, backgroundColor: 'rgba(24, 22, 66, .7)' }]}>
            <Label weight={900}>{row.username}</Label>
          </View>
        ) : (
          <MemberRow row={row} place={row.rank ?? index + 1} isOwn={row.username === username} onPress={openProfile} />
        )
      }
    />
  )
})

const none: readonly LeagueRow[] = []

function LeagueTabs({ league, tab, tabPressHandler }: Pick<Given, 'league' | 'tab' | 'tabPressHandler'>) {
  const { title, grade, isWeekly } = league
  if (grade !== GRADUATE && !isWeekly) {
    return <ContestTabs selected={tab} tabPressHandler={tabPressHandler} leftText={title} middleText="Graduates" rightText="Class" />
  }
  const tabs = [{ text: isWeekly ? 'Weekly Event' : 'Graduate Competition' }, { text: 'Class Competition' }]
  return <Tabs tabs={tabs} selected={tab} onSelect={place => tabPressHandler(place as Tab)} />
}

/** The bosses' faces over their columns; the next one to fight glows. */
function Bosses({ league: { bosses, own, fighting } }: Pick<Given, 'league'>) {
  const { u } = useLayout()
  const next = fighting && own && getNextAttack(own)?.index
  const caption = (text: string, share: number, align: 'center' | 'left' = 'center') => (
    <Label size={3.1} weight={800} color={look.mist} align={align} lines={1} style={{ flex: share }}>
      {text}
    </Label>
  )
  const face = (isNext: boolean): ViewStyle => ({
    padding: 0.4 * u,
    borderRadius: 1.8 * u,
    borderWidth: 0.5 * u,
    borderColor: isNext ? look.next : look.ink,
    backgroundColor: isNext ? '#1c6b3a' : look.deepBlue,
    ...(isNext && { boxShadow: `0 0 ${2 * u}px ${look.next}` }),
  })
  return (
    <View style={[styles.row, { height: HEAD * u, paddingHorizontal: 0.5 * u, backgroundColor: look.deepBlue }]}>
      {caption('#', shares.place)}
      {caption('Username', shares.name, 'left')}
      {attackKeys.map((attack, index) => (
        <View key={attack} style={{ flex: shares.boss, alignItems: 'center' }}>
          <View style={face(index === next)}>
            <Beast beast={kindOf(bosses[index]?.name) ?? 'wolf'} type="face" size={7 * u} />
          </View>
        </View>
      ))}
      {caption('Total', shares.total)}
    </View>
  )
}

type RowProps = { row: LeagueMemberRow; place: number; isOwn: boolean; onPress: (row: LeagueMemberRow) => void }

const MemberRow = memo(({ row, place, isOwn, onPress }: RowProps) => {
  const { u, responsiveWidth } = useLayout()
  const color = isOwn ? look.gold : look.ink
  const box: ViewStyle = {
    height: ROW * u,
    marginHorizontal: responsiveWidth(1.4),
    backgroundColor: isOwn ? look.pill : place % 2 ? look.paper : '#ece8f8',
    ...(isOwn ? { borderWidth: 0.5 * u, borderColor: '#ffcf5a' } : { paddingHorizontal: 0.5 * u }),
  }
  return (
    <RowButton onPress={() => onPress(row)} label={row.username} style={[styles.row, box]}>
      <View style={{ flex: shares.place, alignItems: 'center' }}>
        <PlaceMedal place={place} color={color} />
      </View>
      <View style={[styles.row, { flex: shares.name, gap: u, minWidth: 0 }]}>
        <Beast beast={kindOf(row.beast) ?? 'wolf'} type="face" size={6.4 * u} />
        <Label size={3.5} weight={900} color={color} lines={1} verbatim style={{ flexShrink: 1 }}>
          {row.username}
        </Label>
      </View>
      {attackKeys.map(attack => (
        <Score key={attack} score={Number(row[attack])} isOwn={isOwn} />
      ))}
      <Label size={4} weight={900} color={color} align="center" lines={1} style={{ flex: shares.total }}>
        {getTotalPoints(row).toFixed(1)}
      </Label>
    </RowButton>
  )
})

function Score({ score, isOwn }: { score: number; isOwn: boolean }) {
  return (
    <View style={{ flex: shares.boss, alignItems: 'center' }}>
      {score > 0 ? (
        <PercentBadge percent={score} size={3} />
      ) : (
        <Label size={3} color={isOwn ? '#b7ab8c' : '#6b6480'} lines={1}>
          {'0%'}
        </Label>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  wait: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: look.paper },
})
