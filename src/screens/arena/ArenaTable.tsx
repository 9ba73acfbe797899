import { memo, useCallback } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Label, look, Picture, SpringWrapper, useLayout } from '../../kit'
import { RowButton } from '../../kit/buttons/RowButton'
import { LeagueBadge } from '../../kit/pictures/LeagueBadge'
import { OwnRowList } from '../../kit/tables/OwnRowList'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import { isSameGroup } from '../../rules/contests/profiles'
import type { ArenaRow } from '../../rules/contests/rankingRecords'
import { getTopSeasonFinish } from '../../rules/contests/seasons'
import { parseJson } from '../../rules/json'
import { ArenaPaper, Cells, rowLook } from './ArenaPaper'
import { type ArenaKind, scoreOf } from './arenas'
import { leagueOf, placeInLeague } from './leagues'
import { PlaceSign } from './PlaceSign'
import { Score } from './Score'

const ROW = 8.5
const columns = [
  { title: 'Name', flex: 3.2, left: true },
  { title: 'Beast', flex: 0.8 },
  { title: 'Rating', flex: 0.9 },
  { title: 'Record', flex: 1.1 },
] as const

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
  const height = ROW * u
  const own = rows ? rows.findIndex(row => row.username === username) : -1

  const open = useCallback(
    (row: ArenaRow) => showModal('userProfile', { username: row.username, img: imgOf(row), item: row, tabSelected: 0 }),
    [showModal],
  )
  const praise = useCallback((name: string) => setCustom('showAlert', `${name} is an arena champion!`), [setCustom])
  return (
    <ArenaPaper columns={columns} isLoading={!rows}>
      <OwnRowList
        rows={rows ?? []}
        rowHeight={height}
        own={own}
        startAtOwn={findsOwn}
        renderRow={(row, index) => (
          <Row
            row={row}
            kind={kind}
            place={ofClass ? index + 1 : placeInLeague(row.rank ?? 1)}
            hasMedal={ofClass || leagueOf(row.rank ?? 1) === 0}
            index={index}
            isOwn={index === own}
            isMate={index !== own && isSameGroup(row.class, className)}
            height={height}
            onPress={open}
            onTrophy={praise}
          />
        )}
      />
    </ArenaPaper>
  )
})

/** The kind of the beast in a row, which comes as JSON text. */
export const imgOf = ({ beast }: ArenaRow) => (parseJson(beast) as Partial<BeastRecord> | null | undefined)?.img

type RowProps = {
  row: ArenaRow
  kind: ArenaKind
  place: number
  /** The first places of all do, not those of the lower leagues. */
  hasMedal: boolean
  index: number
  isOwn: boolean
  isMate: boolean
  height: number
  onPress: (row: ArenaRow) => void
  onTrophy: (name: string) => void
}

const Row = memo(function Row({ row, kind, place, hasMedal, index, isOwn, isMate, height, onPress, onTrophy }: RowProps) {
  const { u } = useLayout()
  const { rating, wins, losses } = scoreOf(row, kind)
  const img = imgOf(row)
  const color = isOwn ? look.gold : look.ink
  const ownLook: ViewStyle = { backgroundColor: look.pill, borderWidth: 0.5 * u, borderColor: look.yellow, paddingHorizontal: 1.1 * u }
  const league = row.tourny_league && row.tourny_league !== 'Bronze' ? row.tourny_league : undefined
  return (
    <RowButton onPress={() => onPress(row)} style={[rowLook(index, height, u), isOwn && ownLook]}>
      <Cells columns={columns}>
        <View key="name" style={[styles.name, { gap: 0.8 * u }]}>
          <PlaceSign place={place} hasMedal={hasMedal} color={isOwn ? look.gold : undefined} />
          {getTopSeasonFinish(row.season_finishes) === 1 && (
            <SpringWrapper onPress={() => onTrophy(row.username)} label="Arena champion" exact>
              <Picture name="icons/trophy" size={5 * u} />
            </SpringWrapper>
          )}
          <Label size={3.6} weight={900} color={color} lines={1} verbatim>
            {row.username}
          </Label>
          {league && <LeagueBadge league={league} size={4.2 * u} />}
          {isMate && <Picture name="icons/people" size={4.4 * u} label="Classmate" />}
        </View>
        {img && <Beast key="beast" beast={img} type="face" size={7 * u} />}
        <Label key="rating" size={3.6} weight={900} color={color} lines={1}>
          {rating}
        </Label>
        <Score key="record" wins={wins} losses={losses} onDark={isOwn} />
      </Cells>
    </RowButton>
  )
})

const styles = StyleSheet.create({ name: { flexDirection: 'row', alignItems: 'center', minWidth: 0, flexShrink: 1 } })
