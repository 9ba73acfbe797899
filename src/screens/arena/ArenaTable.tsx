import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Picture, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { Score } from '../../kit/tables/Score'
import { kindIn } from '../../rules/beasts/beastTexts'
import type { ArenaRow } from '../../rules/contests/rankingRecords'
import { isSameGroup } from '../../rules/social/userNames'
import { ClassAd } from '../shared/ClassAd'
import { PlayerName } from '../shared/PlayerName'
import { type ArenaKind, scoreOf } from './arenas'
import { leagueOf, placeInLeague } from './leagues'

const fromGame = props('username', 'class', 'showModal', 'setCustom')
type Own = {
  kind: ArenaKind
  /** Absent while the table is on its way. */
  rows?: readonly ArenaRow[]
  /** Classmates are numbered among themselves. */
  ofClass: boolean
  /** Brings the player's own row into view. */
  findsOwn: boolean
}

/** Who stands where. */
export const ArenaTable = withGame(fromGame, ({ kind, rows, ofClass, findsOwn, ...game }: Own & Props<typeof fromGame>) => {
  const { username, class: className, showModal, setCustom } = game
  const { u } = useLayout()
  const placeOf = (row: ArenaRow, index: number) => (ofClass ? index + 1 : placeInLeague(row.rank ?? 1))
  const hasMedal = (row: ArenaRow) => ofClass || leagueOf(row.rank ?? 1) === 0
  const columns: Column<ArenaRow>[] = [
    {
      name: 'name',
      title: 'Name',
      share: 3.2,
      isLeft: true,
      cell: (row, index, isOwn) => (
        <PlayerName row={row} place={placeOf(row, index)} hasMedal={hasMedal(row)} isOwn={isOwn} setCustom={setCustom}>
          {!isOwn && isSameGroup(row.class, className) && <Picture name="icons/people" size={4.4 * u} label="Classmate" />}
        </PlayerName>
      ),
    },
    {
      name: 'beast',
      title: 'Beast',
      share: 0.8,
      cell: row => {
        const kind = kindIn(row.beast)
        return kind && <Beast beast={kind} type="face" size={7 * u} />
      },
    },
    { name: 'rating', title: 'Rating', share: 0.9, cell: row => scoreOf(row, kind).rating },
    {
      name: 'record',
      title: 'Record',
      share: 1.1,
      cell: (row, _, isOwn) => {
        const { wins, losses } = scoreOf(row, kind)
        return <Score wins={wins} losses={losses} onDark={isOwn} />
      },
    },
  ]
  return (
    <PaperTable
      rows={rows}
      columns={columns}
      height={8.5}
      placeOf={(row, index) => hasMedal(row) && placeOf(row, index)}
      notice={ofClass && <ClassAd class={className} showModal={showModal} />}
      isUnderTabs
      empty={<Empty text="Nobody has joined yet." />}
      isOwn={row => row.username === username}
      startAtOwn={findsOwn}
      onPress={row => showModal('userProfile', { username: row.username, img: kindIn(row.beast), item: row, tabSelected: 0 })}
    />
  )
})
