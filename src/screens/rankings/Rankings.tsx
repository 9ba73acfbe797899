import { useContext, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Beast, Picture, Scenery, Tabs, useLayout } from '../../kit'
import { Waiting } from '../../kit/frames/NoAnswer'
import { TabPage } from '../../kit/frames/TabPage'
import { TitleRibbon } from '../../kit/frames/TitleRibbon'
import { type Asking, useAsking } from '../../platform/asking'
import { useAtOpening } from '../../platform/opening'
import { getClassCompetitionTotals } from '../../requests/classes'
import { kindIn } from '../../rules/beasts/beastTexts'
import { type Competition, organizeTotals } from '../../rules/contests/classCompetitions'
import type { ClassStandingRow } from '../../rules/contests/classRecords'
import type { RankingRow } from '../../rules/contests/rankingRecords'
import type { RankingColumn } from '../../rules/contests/studentRankings'
import { screenOpenerOf } from '../../rules/screenProps'
import { isClass } from '../../rules/social/classNames'
import { isFree } from '../../state/isFree'
import { ClassCompetitions } from './ClassCompetitions'
import { kindOfRow, StudentTable } from './StudentTable'
import { type Scope, useStudents } from './useStudents'

const fromGame = props(
  'username',
  'class',
  'gameScreenProps',
  'screenCount',
  'animateChat',
  'classDailyCollected',
  'classWeeklyCollected',
  'classRoyaleCollected',
  'setCustom',
  'setRewards',
  'showModal',
)
type Given = Props<typeof fromGame>

const tabs = [{ text: 'Class Competitions' }, { text: 'Your Class' }, { text: 'Top 100 Students' }]
const scopes: readonly (Scope | undefined)[] = [undefined, 'class', 'all']

/** Whoever has just joined a class comes back to the same screen: it begins anew. */
const Rankings = (given: Given) => <Visit key={given.screenCount} {...given} class={isClass(given.class) ? given.class : ''} />

export default withGame(fromGame, Rankings)

/** Where the player stands: in the class, and among the best of the course. */
function Visit(given: Given) {
  const { username, class: className, gameScreenProps, showModal, setCustom } = given
  const { u, responsiveWidth } = useLayout()
  const { classBought } = screenOpenerOf<'rankings'>(gameScreenProps)
  const [tab, setTab] = useState(className ? 0 : 2)
  const [orders, setOrders] = useState<Record<Scope, RankingColumn>>({ all: 'grade', class: 'grade' })
  const students = useStudents()
  const { competition, tryAgain } = useOwnCompetition(given)

  useAtOpening(() => {
    if (!className) students.load(false)
  })
  const select = (next: number) => {
    if (next < 2 && !className) {
      setCustom('showAlert', 'You must get accepted into the Institution to get a class.')
      return
    }
    if (next > 0) students.load(!!classBought)
    setTab(next)
  }
  const openProfile = (row: RankingRow) => {
    const img = kindOfRow(row)
    const beast = img && JSON.stringify({ name: row.current_beast, img, level: row.current_beast_level })
    showModal('userProfile', { username: row.username, img, item: { ...row, current_beast: beast, grade: row.gradeString } })
  }
  const openRow = (row: ClassStandingRow, isClass: boolean) => {
    const { username, beast } = row
    if (isClass) showModal('classCompetition', { class: username })
    else showModal('userProfile', { username: String(username), img: kindIn(row.beast), ...(beast && { item: { current_beast: beast } }) })
  }

  const scope = scopes[tab]
  const { all, class: classmates } = students.tables
  const leaders = scope
    ? students.tables[scope].slice(0, 3).map(kindOfRow)
    : (competition?.standings.currentDaily.slice(0, 3).map(({ beast }) => kindIn(beast)) ?? [])
  const side = responsiveWidth(1)
  return (
    <View style={styles.screen}>
      <Scenery name="arena" />
      <TitleRibbon title="Rankings" picture="ui/home_page/rankings-icon-2" />
      <View style={{ height: 13.6 * u }} />
      <Leaders kinds={leaders} />
      <Tabs tabs={tabs} selected={tab} onSelect={select} style={{ marginHorizontal: side }} />
      <TabPage isOpen style={{ marginHorizontal: side }}>
        {!scope ? (
          <ClassCompetitions
            showModal={showModal}
            competition={competition}
            tryAgain={tryAgain}
            userClass={className ?? ''}
            username={username}
            openRow={openRow}
            own={{
              flags: given,
              hasNews: given.animateChat,
              openChat: () => {
                showModal('chat', { class: className })
                setCustom('animateChat', false, 'saveGame')
              },
              collect: ({ collected }, reward) => given.setRewards(reward, true, collected),
            }}
          />
        ) : all.length + classmates.length === 0 ? (
          <Waiting tryAgain={students.tryAgain} size={16} />
        ) : (
          <StudentTable
            key={scope}
            rows={students.tables[scope]}
            username={username}
            order={orders[scope]}
            orderBy={column => {
              setOrders({ ...orders, [scope]: column })
              students.orderBy(scope, column)
            }}
            openProfile={openProfile}
            onChampion={name => setCustom('showAlert', `${name} is an arena champion!`)}
          />
        )}
      </TabPage>
    </View>
  )
}

/** The standings of the player's class. On the first visit the player is welcomed there. */
function useOwnCompetition({
  username,
  class: className,
  gameScreenProps,
  showModal,
}: Given): { competition?: Competition } & Pick<Asking, 'tryAgain'> {
  const game = useContext(GameContext)
  const { showHelp } = screenOpenerOf<'rankings'>(gameScreenProps)
  const { ask, tryAgain } = useAsking()
  const [competition, setCompetition] = useState<Competition>()
  useAtOpening(() => {
    const fetch = async () => {
      const totals = await game.reply(getClassCompetitionTotals(game.state, String(className), username))
      const standings = organizeTotals(totals)
      if (showHelp) {
        if (isFree(game.state, 'rankings')) showModal('classPlacement', { classObj: { ...totals.classObj } })
        game.postMilestone('entrance')
      }
      setCompetition({ classObj: totals.classObj, standings })
    }
    if (className) ask(fetch, () => {})
  })
  return { competition, tryAgain }
}

/** The beasts of the first three look over the table's edge. */
function Leaders({ kinds }: { kinds: readonly (string | undefined)[] }) {
  const { u, responsiveWidth } = useLayout()
  const [first, second, third] = kinds
  const head = (kind: string | undefined, size: number, isFirst = false) =>
    kind && (
      <View style={{ marginHorizontal: -0.5 * u, alignItems: 'center', zIndex: Number(isFirst) }}>
        <Beast beast={kind} type="face" size={size * u} />
        {isFirst && <Picture name="icons/crown" size={5.4 * u} style={{ position: 'absolute', alignSelf: 'center', top: -3.4 * u }} />}
      </View>
    )
  return (
    <View style={[styles.leaders, { left: responsiveWidth(9), top: 0, height: 14.8 * u }]}>
      <View style={[styles.heads, { bottom: -0.3 * u }]}>
        {head(second, 9.6)}
        {head(first, 11.4, true)}
        {head(third, 9.6)}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  leaders: { position: 'absolute', pointerEvents: 'none' },
  heads: { position: 'absolute', left: 0, flexDirection: 'row', alignItems: 'flex-end' },
})
