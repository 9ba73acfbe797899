import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, CornerButton, Label, look, Picture, Sign, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { CellText, rowColors } from '../../kit/tables/columns'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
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
      <PaperTable
        rows={matches}
        columns={columnsFor(username, !!opening.a_username, u)}
        colorOf={match => colorOf(match, username, !!opening.a_username)}
        footOf={match => wordsOf(match, username)}
        onPress={open}
        empty={<Empty large text="No battles yet." />}
      />
      {!!back && <CornerButton sign="back" onPress={goBack} style={{ top: -9.6 * u, left: 0 }} />}
    </View>
  )
}

export default withGame(fromGame, ArenaMatchList)

function colorOf({ winner }: MatchRecord, username: string, isPair: boolean): string {
  if (isPair || !winner) return rowColors.open
  return winner === username ? rowColors.won : rowColors.lost
}

/** In a battle of two others the winner stands out, otherwise the player. */
function columnsFor(username: string, isPair: boolean, u: number): Column<MatchRecord>[] {
  const name = (name: string, winner?: string | null) => (
    <Label size={3.6} weight={name === (isPair ? winner : username) ? 900 : 700} color={look.ink} lines={1} verbatim>
      {name}
    </Label>
  )
  const pair = ({ winner, a_username, d_username }: MatchRecord, attacker: string, defender: string) => (
    <Label size={3.4} color={look.ink} align="center" lines={1}>
      <Label size={3.4} weight={winner === a_username ? 900 : 700} color={look.ink}>
        {attacker}
      </Label>
      {'-'}
      <Label size={3.4} weight={winner === d_username ? 900 : 700} color={look.ink}>
        {defender}
      </Label>
    </Label>
  )
  return [
    { name: 'attacker', title: 'Attacker', share: 2.3, isLeft: true, cell: ({ a_username, winner }) => name(a_username, winner) },
    { name: 'to', title: '', share: 0.3, cell: () => <Sign name="right" size={3} color={look.frame} outline={false} /> },
    { name: 'defender', title: 'Defender', share: 2.3, isLeft: true, cell: ({ d_username, winner }) => name(d_username, winner) },
    { name: 'status', title: 'Status', share: 1.9, cell: ({ status }) => <CellText isText>{interpretStatus(status)}</CellText> },
    { name: 'match', title: 'Match', share: 1, cell: match => pair(match, `${match.a_won ?? ''} `, ` ${match.d_won ?? ''}`) },
    {
      name: 'life',
      title: 'Life %',
      share: 1.3,
      cell: match => pair(match, shortPercent(match.a_percent), shortPercent(match.d_percent)),
    },
    {
      name: 'when',
      title: 'When',
      share: 1.5,
      cell: ({ updated }) => <CellText isText>{fromNow(Math.min(-1, updated * SECOND - now()))}</CellText>,
    },
    {
      name: 'points',
      title: '+/-',
      share: 0.8,
      cell: match =>
        isPair || match.clan_war ? (
          <Picture name="ui/home_page/clan-wars" size={6 * u} label="Clan war" />
        ) : (
          <Label size={4.2} weight={900} color={look.ink} lines={1}>
            {pointsOf(match, username)}
          </Label>
        ),
    },
  ]
}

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
    <View style={styles.row}>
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
  list: { flex: 1, minHeight: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
})
