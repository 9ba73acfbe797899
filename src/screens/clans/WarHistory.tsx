import { type ReactNode, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { CornerButton, Label, look, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { Waiting } from '../../kit/frames/NoAnswer'
import { CellText, rowColors } from '../../kit/tables/columns'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { useAsking } from '../../platform/asking'
import { getAllClanWars, getSpecificClanWar } from '../../requests/clanWars'
import type { ClanWarRecord } from '../../rules/contests/clanRecords'
import { ago, getPhase } from '../../rules/contests/clanWars'
import { openerOf } from '../../rules/modalProps'
import { Banner } from './Banner'
import { WarDetails } from './WarDetails'

const fromGame = props('modalProps', 'language', 'server', 'username', 'showModal', 'collectWarPurse')

/** A clan's wars, and the details of one. */
function WarHistory(game: Props<typeof fromGame>) {
  const { modalProps, language, server, showModal } = game
  const { u } = useLayout()
  const { ask, drop, tryAgain } = useAsking()
  const opener = openerOf<'warHistory'>(modalProps)
  const { clan, memberRankings } = opener
  const [wars, setWars] = useState(opener.clanWars)
  const [war, setWar] = useState(opener.currentWar ?? opener.lastWar)
  const [isOpening, setOpening] = useState(false)
  const isSingle = !!(opener.lastWar || opener.getWar)

  const first = useRef({ opener, war, wars })
  const open = useRef((id: string) => {
    setOpening(true)
    ask(
      () => getSpecificClanWar({ language, server }, id),
      found => {
        setWar(found)
        setOpening(false)
      },
    )
  }).current
  useEffect(() => {
    const { opener, war, wars } = first.current
    const { clan } = opener
    if (war || wars) return
    if (opener.getWar) open(opener.getWar)
    else if (clan) ask(() => getAllClanWars({ language, server }, clan), setWars)
  }, [ask, language, server, open])

  const leaveWar = () => {
    drop()
    setWar(undefined)
    setOpening(false)
  }
  const back = (leave: () => void) => <CornerButton sign="back" onPress={leave} style={{ left: 0.4 * u, top: -10.2 * u }} />
  /** Below the way back. */
  const lower = { marginTop: 3.6 * u }
  if (war || isOpening) {
    return (
      <View style={[styles.all, !isSingle && lower]}>
        {war ? <WarDetails {...game} war={war} wars={wars} /> : <Waiting tryAgain={tryAgain} />}
        {!isSingle && back(leaveWar)}
      </View>
    )
  }
  // The profile that was opened on the way has left its own way back here.
  const toCard = () =>
    showModal('clanModal', {
      ...opener,
      back: undefined,
      currentWar: undefined,
      clanWars: undefined,
      data: opener.modalProps?.data,
      memberRankings,
    })
  return (
    <View style={[styles.all, memberRankings && lower]}>
      <PaperTable
        columns={columnsFor(clan, u)}
        rows={wars}
        tryAgain={tryAgain}
        colorOf={war => (isUndecided(war) ? rowColors.open : war.winner === clan ? rowColors.won : rowColors.lost)}
        onPress={({ war_id }) => open(war_id)}
        height={8.8}
        empty={<Empty large text="This clan has not fought a war yet." />}
      />
      {memberRankings && back(toCard)}
    </View>
  )
}

export default withGame(fromGame, WarHistory)

const isUndecided = ({ winner }: ClanWarRecord) => !winner || winner === '-'

function columnsFor(clan: string | undefined, u: number): Column<ClanWarRecord>[] {
  const name = (name: string) => (
    <View style={[styles.row, { gap: 1.2 * u }]}>
      <Banner name={name} size={7.4 * u} />
      <Label size={3.6} weight={name === clan ? 900 : 700} color={look.ink} lines={2} verbatim style={{ flexShrink: 1 }}>
        {name}
      </Label>
    </View>
  )
  const word = (text: string) => <CellText isText>{text}</CellText>
  /** The clan's own figure leads. */
  const score = (war: ClanWarRecord, a: ReactNode, b: ReactNode) => (
    <Label size={3.6} weight={700} color={look.soft} lines={1} verbatim>
      <Heavy isHeavy={war.clan_a === clan}>{a}</Heavy>
      {' - '}
      <Heavy isHeavy={war.clan_b === clan}>{b}</Heavy>
    </Label>
  )
  return [
    { name: 'a', title: 'Clan A', share: 3, isLeft: true, cell: war => name(war.clan_a) },
    { name: 'vs', share: 0.5, cell: () => word('vs') },
    { name: 'b', title: 'Clan B', share: 3, isLeft: true, cell: war => name(war.clan_b) },
    { name: 'status', title: 'Status', share: 1.6, cell: war => word(getPhase(war.phase, war.winner === clan, isUndecided(war))) },
    { name: 'match', title: 'Match', share: 0.9, cell: war => score(war, war.clan_a_wins, war.clan_b_wins) },
    { name: 'battles', title: 'Battles', share: 1.1, cell: war => score(war, war.clan_a_battles_won, war.clan_b_battles_won) },
    { name: 'when', title: 'When', share: 1.6, cell: war => word(ago(war.date)) },
    { name: 'points', title: '+/-', share: 0.8, cell: war => <Points war={war} won={war.winner === clan} /> },
  ]
}

const Heavy = ({ isHeavy, children }: { isHeavy: boolean; children: ReactNode }) => (
  <Label size={isHeavy ? 4.2 : 3.6} weight={isHeavy ? 900 : 700} color={isHeavy ? look.ink : look.soft} verbatim>
    {children}
  </Label>
)

function Points({ war, won }: { war: ClanWarRecord; won: boolean }) {
  const points = won ? war.w_points : war.l_points
  const text = points === undefined ? '-' : points === 0 ? '0' : `${won ? '+' : '-'}${points}`
  return (
    <Label size={3.8} weight={900} color={look.ink}>
      {text}
    </Label>
  )
}

const styles = StyleSheet.create({
  all: { flex: 1, minHeight: 0 },
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
})
