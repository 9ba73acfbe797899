import { type ReactNode, useMemo } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Picture, Pulse, Sign, useLayout } from '../../kit'
import { RowButton } from '../../kit/buttons/RowButton'
import type { ClanWarRecord } from '../../rules/contests/clanRecords'
import { organizeWarLineups, type WarLineupRow, WINS } from '../../rules/contests/clanWars'
import { numberWithCommas } from '../../rules/texts/numberTexts'
import { Banner } from './Banner'

type Props = {
  war: ClanWarRecord
  /** The clan whose friends stand under the score. */
  clan?: string
  /** Their face beats until the pairing is decided. */
  username: string
}

/** Both clans, the score, and who of the friends has won. */
export function WarScore({ war, clan, username }: Props) {
  const { u } = useLayout()
  const rows = useMemo(() => organizeWarLineups(war), [war])
  const friends = war.clan_b === clan ? 'b' : 'a'
  const score = (side: 'a' | 'b') => (
    <View style={[styles.row, { gap: 0.8 * u }]}>
      <Label size={6.2} weight={900}>
        {war[`clan_${side}_wins`]}
      </Label>
      <Label size={3.1} weight={800} color={look.mist}>
        {`(${war[`clan_${side}_battles_won`]})`}
      </Label>
    </View>
  )
  return (
    <View style={[styles.row, { padding: 1.2 * u, borderRadius: 2.2 * u, backgroundColor: look.navy }]}>
      <Side war={war} side="a" isOwn={war.clan_a === clan} />
      <View style={{ alignItems: 'center', gap: 0.2 * u }}>
        <View style={[styles.row, { gap: 1.2 * u }]}>
          {score('a')}
          <Label size={5} weight={900}>
            -
          </Label>
          {score('b')}
        </View>
        <View style={[styles.row, { gap: 0.6 * u }]}>
          {rows.map(row => (
            <Friend key={row.key} row={row} side={friends} username={username} />
          ))}
        </View>
      </View>
      <Side war={war} side="b" isOwn={war.clan_b === clan} />
    </View>
  )
}

function Side({ war, side, isOwn }: { war: ClanWarRecord; side: 'a' | 'b'; isOwn: boolean }) {
  const { u } = useLayout()
  const align = side === 'a' ? 'left' : 'right'
  const record = `${war[`clan_${side}_war_wins`]}-${war[`clan_${side}_war_losses`]}-${war[`clan_${side}_war_ties`]}`
  return (
    <View style={[styles.row, styles.side, { flexDirection: side === 'a' ? 'row' : 'row-reverse', gap: 1.4 * u }]}>
      <Banner name={war[`clan_${side}`]} size={11.4 * u} />
      <View style={styles.side}>
        <Label size={3.8} weight={900} color={isOwn ? look.gold : look.white} align={align} lines={2} verbatim>
          {war[`clan_${side}`]}
        </Label>
        <Label size={3} weight={900} align={align}>
          {`(${war[`clan_${side}_rating`]})`}
        </Label>
        <Label size={2.9} color={look.mist} align={align}>
          {record}
        </Label>
      </View>
    </View>
  )
}

function Friend({ row, side, username }: { row: WarLineupRow; side: 'a' | 'b'; username: string }) {
  const { u } = useLayout()
  const other = side === 'a' ? 'b' : 'a'
  const isOwn = row[`${side}_username`] === username
  const [won, lost] = [row[`${side}_wins`] >= WINS, row[`${other}_wins`] >= WINS]
  const size = (isOwn ? 7.6 : 6) * u
  const ring: ViewStyle = {
    width: size,
    height: size,
    borderRadius: size,
    borderWidth: 0.5 * u,
    borderColor: won ? '#5fd052' : lost ? '#e5584f' : isOwn ? look.yellow : '#8d93ad',
    backgroundColor: won ? '#1c6b3a' : lost ? '#6b2545' : look.pill,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <Pulse active={isOwn && !won && !lost}>
      <View style={ring}>
        <Beast beast={row[`${side}_beast`].img ?? 'wolf'} type="face" size={size * 0.8} style={lost && { opacity: 0.55 }} />
        {(won || lost) && (
          <Sign
            name={won ? 'check' : 'cross'}
            size={2.6}
            color={won ? '#7de06f' : '#ff8a7a'}
            style={{ position: 'absolute', right: -0.8 * u, bottom: -0.6 * u }}
          />
        )}
      </View>
    </Pulse>
  )
}

/** "Match Victory Purse: 250". */
export function PurseLine({ reward }: { reward: number }) {
  const { u } = useLayout()
  return (
    <View style={[styles.row, { gap: 0.8 * u }]}>
      <Label size={3.1} color={look.mist} lines={1}>
        {'Match Victory Purse:'}
      </Label>
      <Label size={4} weight={900}>
        {numberWithCommas(reward)}
      </Label>
      <Picture name="icons/coins" size={5 * u} />
    </View>
  )
}

type PairingProps = { row: WarLineupRow; number: number; action: ReactNode; onPress: (side: 'a' | 'b') => void }

/** Two who meet, their wins, and what can be done about it. */
export function Pairing({ row, number, action, onPress }: PairingProps) {
  const { u } = useLayout()
  const box: ViewStyle = { height: 9.6 * u, marginBottom: u, paddingHorizontal: u, borderRadius: 2 * u, backgroundColor: look.deepBlue }
  return (
    <View style={[styles.row, box, { gap: 1.2 * u }]}>
      <Fighter row={row} side="a" number={number} onPress={onPress} />
      <Wins count={row.a_wins} />
      <View style={{ width: 22 * u }}>{action}</View>
      <Wins count={row.b_wins} />
      <Fighter row={row} side="b" number={number} onPress={onPress} />
    </View>
  )
}

function Wins({ count }: { count: number }) {
  const { u } = useLayout()
  const box: ViewStyle = {
    width: 6 * u,
    height: 6 * u,
    borderRadius: 1.4 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: count >= WINS ? '#43ad3b' : look.pill,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={box}>
      <Label size={4} weight={900} outline={count >= WINS}>
        {count}
      </Label>
    </View>
  )
}

/** "3.Ann (1)": the attacks that are left stand behind the name. */
export const fighterText = (row: WarLineupRow, side: 'a' | 'b', number: number): string =>
  `${number}.${row[`${side}_username`]}${row[`${side}_attacks`] ? ` (${row[`${side}_attacks`]})` : ''}`

function Fighter({ row, side, number, onPress }: Omit<PairingProps, 'action'> & { side: 'a' | 'b' }) {
  const { u } = useLayout()
  const won = row[`${side}_wins`] >= WINS
  return (
    <RowButton
      onPress={() => onPress(side)}
      style={[styles.row, styles.side, { flexDirection: side === 'a' ? 'row' : 'row-reverse', gap: 1.2 * u, height: '100%' }]}
    >
      <Beast beast={row[`${side}_beast`].img ?? 'wolf'} type="face" size={7.4 * u} />
      <Label
        size={3.4}
        weight={won ? 900 : 700}
        color={won ? look.white : look.mist}
        align={side === 'a' ? 'left' : 'right'}
        lines={1}
        verbatim
        style={styles.side}
      >
        {fighterText(row, side, number)}
      </Label>
    </RowButton>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, minWidth: 0 },
})
