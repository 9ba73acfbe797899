import { useEffect, useState } from 'react'
import { FlatList, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Beast, CornerButton, Label, look, Panel, Picture, Sign, Spinner, useLayout } from '../../kit'
import { RowButton } from '../../kit/buttons/RowButton'
import { Empty } from '../../kit/frames/Empty'
import { rowColors } from '../../kit/tables/columns'
import { useOwner } from '../../platform/owner'
import { getMatchList, getTournamentAttacksDefenses, getWarAttacksDefenses } from '../../requests/arenaTables'
import { interpretStatus, removeFutureMatches } from '../../rules/battles/arenaMatches'
import type { ArenaResultRow, MatchRecord } from '../../rules/battles/battleRecords'
import { now, SECOND } from '../../rules/clock'
import { parseList } from '../../rules/json'
import type { ModalKey } from '../../rules/screenKeys'
import { fromNow } from '../../rules/texts/timeTexts'
import { ArenaMatch } from './ArenaMatch'

const fromGame = props('username', 'server', 'language', 'class', 'whichModal', 'modalProps', 'unseenAttacks', 'showModal')
type Own = { evenArena?: boolean; classArena?: boolean; isAttackResults?: boolean }
/** What the openers hand over. A profile or a shared picture hands it back inside its own. */
type Handed = {
  war_id?: string | number
  war_key?: string
  tournament_key?: string
  a_username?: string
  back?: string
  modalProps?: Handed
}

/** Battles of the arena, a clan war or a tournament, and each of them question by question. */
function ArenaMatchList({ evenArena = false, classArena, isAttackResults, ...game }: Own & Props<typeof fromGame>) {
  const { username, whichModal, modalProps, showModal } = game
  const { u } = useLayout()
  const owner = useOwner()
  const handed: Handed = modalProps || {}
  const opening = handed.back === whichModal ? (handed.modalProps ?? {}) : handed
  const isUnseen = whichModal === 'arenaUnseenAttacks'
  // While the modal slides out, the state has forgotten them already.
  const [matches, setMatches] = useState<readonly MatchRecord[] | undefined>(isUnseen ? game.unseenAttacks : undefined)
  const [shown, setShown] = useState<{ match: MatchRecord; results: ArenaResultRow[] }>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each opening.
  useEffect(() => {
    if (isUnseen) return
    const { war_id, war_key = '', tournament_key } = opening
    const asker = { username, evenArena, isClass: !!classArena, className: game.class }
    const asked =
      isAttackResults && war_id !== undefined
        ? getWarAttacksDefenses(game, { war_id, war_key })
        : tournament_key
          ? getTournamentAttacksDefenses(game, tournament_key)
          : getMatchList(game, asker).then(removeFutureMatches)
    owner.reply(asked).then(setMatches, () => {
      setMatches([])
      alert('Unable to connect to server.')
    })
  }, [])

  if (shown) return <ArenaMatch {...shown} setShowMatch={() => setShown(undefined)} />
  const { back } = opening
  const goBack = () => showModal(back as ModalKey, { ...opening.modalProps, ...opening })
  const open = (match: MatchRecord) => {
    if (match.results) setShown({ match, results: parseList(match.results) })
  }
  const isPair = !!opening.a_username
  return (
    <View style={[styles.list, { marginTop: -0.6 * u }]}>
      {!matches ? (
        <View style={[styles.middle, { height: 50 * u }]}>
          <Spinner size={12} />
        </View>
      ) : matches.length === 0 ? (
        <View style={{ height: 56 * u }}>
          <Empty large text="No battles yet." />
        </View>
      ) : (
        <>
          <Titles />
          <FlatList
            data={matches}
            bounces={false}
            keyExtractor={(_, index) => String(index)}
            showsVerticalScrollIndicator={false}
            style={{ marginBottom: -3.8 * u }}
            contentContainerStyle={{ gap: 1.2 * u, paddingBottom: 3.8 * u }}
            renderItem={({ item }) => <MatchRow match={item} username={username} isPair={isPair} onPress={() => open(item)} />}
          />
        </>
      )}
      {!!back && <CornerButton sign="back" onPress={goBack} style={{ top: -9.8 * u, left: -0.4 * u }} />}
    </View>
  )
}

export default withGame(fromGame, ArenaMatchList)

function colorOf({ winner }: MatchRecord, username: string, isPair: boolean): string {
  if (isPair || !winner) return rowColors.open
  return winner === username ? rowColors.won : rowColors.lost
}

/** Share of the width, and title, of what stands in a row. */
const columns = {
  attacker: [2.5, 'Attacker'],
  to: [0.4, ''],
  defender: [2.5, 'Defender'],
  status: [1.3, 'Status'],
  match: [0.9, 'Match'],
  life: [1.05, 'Life %'],
  when: [1, 'When'],
  points: [0.85, '+/-'],
} as const
type ColumnName = keyof typeof columns
const isName = (name: ColumnName) => name === 'attacker' || name === 'defender'
const placeOf = (name: ColumnName): ViewStyle => ({
  flex: columns[name][0],
  minWidth: 0,
  alignItems: isName(name) ? 'flex-start' : 'center',
})

function Titles() {
  const { u } = useLayout()
  return (
    <Panel kind="night" style={[styles.row, { height: 5.6 * u, paddingHorizontal: 1.8 * u, marginBottom: 1.2 * u }]}>
      {(Object.keys(columns) as ColumnName[]).map(name => (
        <View key={name} style={placeOf(name)}>
          <Label size={2.9} weight={800} color={look.mist} lines={1}>
            {columns[name][1]}
          </Label>
        </View>
      ))}
    </Panel>
  )
}

type RowProps = { match: MatchRecord; username: string; isPair: boolean; onPress: () => void }

/** Both beasts face to face. In a battle of two others the winner stands out, otherwise the player. */
function MatchRow({ match, username, isPair, onPress }: RowProps) {
  const { u } = useLayout()
  const { winner, a_username, d_username, a_img, d_img } = match
  const words = wordsOf(match, username)
  const isOpen = !winner
  const card: ViewStyle = {
    borderRadius: 2.6 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: colorOf(match, username, isPair),
    boxShadow: `inset 0 ${-0.9 * u}px 0 rgba(59,29,110,.16)`,
    paddingHorizontal: 1.3 * u,
    paddingBottom: 0.9 * u,
  }
  const fighter = (name: string, img: string, side: 'attacker' | 'defender') => {
    const isBold = name === (isPair ? winner : username)
    const face: ViewStyle = {
      width: 9.6 * u,
      height: 9.6 * u,
      borderRadius: 2.2 * u,
      borderWidth: 0.45 * u,
      borderColor: look.ink,
      backgroundColor: isOpen ? '#ffd27a' : winner === name ? '#8fdc78' : '#c9c3da',
      alignItems: 'center',
      justifyContent: 'center',
    }
    return (
      <View style={[placeOf(side), styles.row, { gap: u }]}>
        <View style={face}>
          <Beast beast={img} type="face" size={8.3 * u} reverse={side === 'attacker'} />
        </View>
        <Label size={3.7} weight={isBold ? 900 : 700} color={look.ink} lines={1} verbatim style={styles.shrinks}>
          {name}
        </Label>
      </View>
    )
  }
  const pair = (attacker: string, defender: string) => (
    <Label size={3.7} color={attacker.trim() || defender.trim() ? look.ink : QUIET} align="center" lines={1}>
      <Label size={3.7} weight={winner === a_username ? 900 : 700} color={look.ink}>
        {attacker}
      </Label>
      {'-'}
      <Label size={3.7} weight={winner === d_username ? 900 : 700} color={look.ink}>
        {defender}
      </Label>
    </Label>
  )
  const points = pointsOf(match, username)
  const status: ViewStyle = isOpen
    ? {
        backgroundColor: '#f2a52e',
        borderRadius: 2 * u,
        borderWidth: 0.4 * u,
        borderColor: look.ink,
        paddingHorizontal: 1 * u,
        paddingVertical: 0.7 * u,
      }
    : {}
  return (
    <RowButton onPress={onPress} style={card}>
      <View style={[styles.row, { height: 12.6 * u }]}>
        {fighter(a_username, a_img, 'attacker')}
        <View style={placeOf('to')}>
          <View
            style={[
              styles.middle,
              {
                width: 5 * u,
                height: 5 * u,
                borderRadius: 5 * u,
                borderWidth: 0.45 * u,
                borderColor: look.ink,
                backgroundColor: '#e5483f',
              },
            ]}
          >
            <Sign name="right" size={2.6} outline={false} />
          </View>
        </View>
        <View style={{ width: 0 }} />
        {fighter(d_username, d_img, 'defender')}
        <View style={placeOf('status')}>
          <View style={status}>
            <Label size={3} weight={900} color={look.ink} align="center" lines={2}>
              {interpretStatus(match.status)}
            </Label>
          </View>
        </View>
        <View style={placeOf('match')}>{pair(`${match.a_won ?? ''} `, ` ${match.d_won ?? ''}`)}</View>
        <View style={placeOf('life')}>{pair(shortPercent(match.a_percent), shortPercent(match.d_percent))}</View>
        <View style={placeOf('when')}>
          <Label size={3} weight={700} color="#4a3d66" align="center" lines={2}>
            {fromNow(Math.min(-1, match.updated * SECOND - now()))}
          </Label>
        </View>
        <View style={placeOf('points')}>
          {isPair || match.clan_war ? (
            <Picture name="ui/home_page/clan-wars" size={7 * u} label="Clan war" />
          ) : (
            <Label size={5.2} weight={900} color={isOpen ? QUIET : winner === username ? '#1d7a2a' : '#c1271f'} lines={1}>
              {points}
            </Label>
          )}
        </View>
      </View>
      {words}
    </RowButton>
  )
}

/** Dashes where nothing has been decided yet. */
const QUIET = '#b3a58c'

const shortPercent = (percent?: number | null): string => (percent == null ? '' : String(Math.round(percent * 100) / 100))

/** What the battle has brought the player, or cost. */
function pointsOf({ winner, w_points, l_points }: MatchRecord, username: string): string {
  const [sign, points] = winner === username ? ['+', w_points] : ['-', l_points]
  return points === 0 ? '0' : sign + (points ?? '')
}

/** What the other side has said. */
function wordsOf({ a_username, d_username, a_message, d_message, winner }: MatchRecord, username: string) {
  const isAttacker = username === a_username
  const [speaker, message] = isAttacker ? [d_username, d_message] : [a_username, a_message]
  if (!message) return undefined
  const after = isAttacker ? (winner === d_username ? 'winning' : 'losing') : 'attacking'
  return (
    <View style={[styles.row, styles.words]}>
      <Label size={3.2} weight={900} color={look.ink} lines={1}>
        {`${speaker} said after ${after}: `}
      </Label>
      <Label size={3.2} color={look.ink} lines={1} verbatim>
        {`"${message}"`}
      </Label>
    </View>
  )
}

const styles = StyleSheet.create({
  list: { flexShrink: 1, minHeight: 0 },
  middle: { alignItems: 'center', justifyContent: 'center' },
  shrinks: { flexShrink: 1 },
  words: {
    backgroundColor: 'rgba(255,253,244,.75)',
    borderRadius: 8,
    paddingHorizontal: 8,
    paddingVertical: 3,
    alignSelf: 'flex-start',
    maxWidth: '100%',
  },
  row: { flexDirection: 'row', alignItems: 'center' },
})
