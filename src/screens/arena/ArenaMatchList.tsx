import { useEffect, useState } from 'react'
import { FlatList, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, CornerButton, Label, look, Picture, Sign, Spinner, SpringWrapper, useLayout } from '../../kit'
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
  return (
    <View style={styles.list}>
      <View style={[styles.row, { height: 6 * u, paddingHorizontal: 1.6 * u }]}>
        {columns.map(({ title, flex, left }, column) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the columns stay.
          <Label key={column} size={3} weight={800} color={look.mist} align={left ? 'left' : 'center'} lines={1} style={{ flex }}>
            {title}
          </Label>
        ))}
      </View>
      {matches ? (
        <FlatList
          data={matches}
          bounces={false}
          keyExtractor={({ id }) => id}
          contentContainerStyle={{ gap: 1.2 * u, paddingBottom: u }}
          ListEmptyComponent={
            <Label size={3.6} color={look.mist} align="center" style={{ marginTop: 16 * u }}>
              {'No battles yet.'}
            </Label>
          }
          renderItem={({ item }) => <Match match={item} username={username} isPair={!!opening.a_username} onPress={open} />}
        />
      ) : (
        <View style={styles.waiting}>
          <Spinner size={14} />
        </View>
      )}
      {!!back && <CornerButton sign="back" onPress={goBack} style={{ top: -9.6 * u, left: 0 }} />}
    </View>
  )
}

export default withGame(fromGame, ArenaMatchList)

const columns: readonly { title: string; flex: number; left?: true }[] = [
  { title: 'Attacker', flex: 2.3, left: true },
  { title: '', flex: 0.3 },
  { title: 'Defender', flex: 2.3, left: true },
  { title: 'Status', flex: 1.9 },
  { title: 'Match', flex: 1 },
  { title: 'Life %', flex: 1.3 },
  { title: 'When', flex: 1.5 },
  { title: '+/-', flex: 0.8 },
]

const colors = { won: '#2c8a40', lost: '#b3363c', open: '#4079c9' }

type MatchProps = { match: MatchRecord; username: string; isPair: boolean; onPress: (match: MatchRecord) => void }

function Match({ match, username, isPair, onPress }: MatchProps) {
  const { u } = useLayout()
  const { a_username, d_username, winner, status, a_won, d_won, a_percent, d_percent, updated, clan_war } = match
  const isBold = (name: string) => (isPair ? name === winner : name === username)
  const color = isPair || !winner ? colors.open : winner === username ? colors.won : colors.lost
  const box: ViewStyle = {
    backgroundColor: color,
    borderRadius: 2 * u,
    paddingHorizontal: 1.6 * u,
    paddingVertical: 1.4 * u,
    boxShadow: `inset 0 ${0.35 * u}px 0 rgba(255,255,255,.22), inset 0 ${-0.6 * u}px 0 rgba(20,10,50,.28)`,
  }
  const name = (text: string) => (
    <Label size={3.6} weight={isBold(text) ? 900 : 700} lines={1} verbatim>
      {text}
    </Label>
  )
  const pair = (attacker: string, defender: string) => (
    <Label size={3.4} weight={700} align="center" lines={1}>
      <Label size={3.4} weight={winner === a_username ? 900 : 700}>
        {attacker}
      </Label>
      {'-'}
      <Label size={3.4} weight={winner === d_username ? 900 : 700}>
        {defender}
      </Label>
    </Label>
  )
  const cells = [
    name(a_username),
    <Sign key="to" name="right" size={3.4} outline={false} />,
    name(d_username),
    <Label key="status" size={3.2} weight={800} align="center" lines={1}>
      {interpretStatus(status)}
    </Label>,
    pair(`${a_won ?? ''} `, ` ${d_won ?? ''}`),
    pair(shortPercent(a_percent), shortPercent(d_percent)),
    <Label key="when" size={3.2} weight={800} align="center" lines={1}>
      {fromNow(Math.min(-1, updated * SECOND - now()))}
    </Label>,
    isPair || clan_war ? (
      <Picture key="war" name="ui/home_page/clan-wars" size={6 * u} label="Clan war" />
    ) : (
      <Label key="points" size={4.2} weight={900} lines={1}>
        {pointsOf(match, username)}
      </Label>
    ),
  ]
  return (
    <SpringWrapper onPress={() => onPress(match)} toValue={0.98} myStyle={box}>
      <View style={[styles.row, { minHeight: 6.4 * u }]}>
        {columns.map(({ flex, left }, column) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the columns stay.
          <View key={column} style={[styles.cell, { flex }, left && styles.left]}>
            {cells[column]}
          </View>
        ))}
      </View>
      <Words match={match} username={username} />
    </SpringWrapper>
  )
}

const shortPercent = (percent?: number | null): string => (percent == null ? '' : String(Math.round(percent * 100) / 100))

/** What the battle has brought the player, or cost. */
function pointsOf({ winner, w_points, l_points }: MatchRecord, username: string): string {
  const [sign, points] = winner === username ? ['+', w_points] : ['-', l_points]
  return points === 0 ? '0' : sign + (points ?? '')
}

/** What the other side has said. */
function Words({ match, username }: { match: MatchRecord; username: string }) {
  const { a_username, d_username, a_message, d_message, winner } = match
  const isAttacker = username === a_username
  const [speaker, message] = isAttacker ? [d_username, d_message] : [a_username, a_message]
  if (!message) return null
  const after = isAttacker ? (winner === d_username ? 'winning' : 'losing') : 'attacking'
  return (
    <View style={styles.row}>
      <Label size={3.4} weight={900} lines={1}>
        {`${speaker} said after ${after}: `}
      </Label>
      <Label size={3.4} lines={1} verbatim>
        {`"${message}"`}
      </Label>
    </View>
  )
}

const styles = StyleSheet.create({
  list: { flex: 1, minHeight: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  cell: { alignItems: 'center', minWidth: 0 },
  left: { alignItems: 'flex-start' },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
