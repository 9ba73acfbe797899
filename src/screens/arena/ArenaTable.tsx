import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Label, look, Picture, SpringWrapper, useLayout } from '../../kit'
import { LeagueBadge } from '../../kit/pictures/LeagueBadge'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import { kindIn } from '../../rules/beasts/beastTexts'
import type { ArenaRow } from '../../rules/contests/rankingRecords'
import { getTopSeasonFinish } from '../../rules/contests/seasons'
import { isSameGroup } from '../../rules/social/userNames'
import { type ArenaKind, scoreOf } from './arenas'
import { leagueOf, placeInLeague } from './leagues'
import { Score } from './Score'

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
  const columns: Column<ArenaRow>[] = [
    {
      name: 'name',
      title: 'Name',
      share: 3.2,
      isLeft: true,
      cell: (row, index, isOwn) => (
        <Name
          row={row}
          place={ofClass ? index + 1 : placeInLeague(row.rank ?? 1)}
          hasMedal={ofClass || leagueOf(row.rank ?? 1) === 0}
          isOwn={isOwn}
          isMate={!isOwn && isSameGroup(row.class, className)}
          praise={() => setCustom('showAlert', `${row.username} is an arena champion!`)}
        />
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
      isOwn={row => row.username === username}
      holdsOwn
      startAtOwn={findsOwn}
      onPress={row => showModal('userProfile', { username: row.username, img: kindIn(row.beast), item: row, tabSelected: 0 })}
    />
  )
})

type NameProps = {
  row: ArenaRow
  place: number
  /** The first places of all do, not those of the lower leagues. */
  hasMedal: boolean
  isOwn: boolean
  isMate: boolean
  praise: () => void
}

function Name({ row, place, hasMedal, isOwn, isMate, praise }: NameProps) {
  const { u } = useLayout()
  const league = row.tourny_league && row.tourny_league !== 'Bronze' ? row.tourny_league : undefined
  return (
    <View style={[styles.name, { gap: 0.8 * u }]}>
      <PlaceMedal place={place} hasMedal={hasMedal} color={isOwn ? look.gold : look.pill} />
      {getTopSeasonFinish(row.season_finishes) === 1 && (
        <SpringWrapper onPress={praise} label="Arena champion" exact>
          <Picture name="icons/trophy" size={5 * u} />
        </SpringWrapper>
      )}
      <Label size={3.6} weight={900} color={isOwn ? look.gold : look.ink} lines={1} verbatim>
        {row.username}
      </Label>
      {league && <LeagueBadge league={league} size={4.2 * u} />}
      {isMate && <Picture name="icons/people" size={4.4 * u} label="Classmate" />}
    </View>
  )
}

const styles = StyleSheet.create({ name: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' } })
