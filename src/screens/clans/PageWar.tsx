import { useEffect, useRef } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { Badge, Button, Label, look, Picture, Scenery, useLayout, VectorAnimation } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { RowButton } from '../../kit/buttons/RowButton'
import { Empty } from '../../kit/frames/Empty'
import { Waiting } from '../../kit/frames/NoAnswer'
import { organizeWarLineups, type WarLineupRow, WINS } from '../../rules/contests/clanWars'
import { Lineup } from './Lineup'
import { PhaseEnd, type WarPageProps } from './PhaseEnd'
import { fighterText, Pairing, PurseLine, WarScore } from './WarScore'

/** The clan's war: its line-up, and then its pairings. */
export function PageWar(props: WarPageProps) {
  const { visit } = props
  const phase = visit.data?.phase?.number
  const load = useRef(visit.war.load)
  load.current = visit.war.load
  useEffect(() => {
    if (phase) load.current()
  }, [phase])
  if (phase === undefined) return null
  return phase === 0 ? <Lineup {...props} /> : <War {...props} />
}

function War(props: WarPageProps) {
  const { visit, username, showModal } = props
  const { u } = useLayout()
  const { data, clan } = visit
  const currentWar = visit.war.current
  const rows = organizeWarLineups(currentWar ?? undefined)
  const own = rows.findIndex(row => [row.a_username, row.b_username].includes(username))
  const openProfile = (row: WarLineupRow, side: 'a' | 'b') => {
    // Somebody who has left the game.
    if (!row[`${side}_username`]) return
    const beast = row[`${side}_beast`]
    const item = { ...row, current_beast: JSON.stringify(beast) }
    showModal('userProfile', { username: row[`${side}_username`], img: beast.img ?? 'wolf', item, tabSelected: 2 })
  }
  const openResults = (row: WarLineupRow) =>
    showModal('warAttacksDefenses', {
      war_id: currentWar?.war_id,
      war_key: row.key,
      clan: currentWar?.clan_a === clan ? 'a' : 'b',
      a_username: row.a_username,
      b_username: row.b_username,
    })
  return (
    <View style={{ flex: 1, minHeight: 0, gap: 1.2 * u }}>
      <View style={[styles.row, styles.apart, { gap: 1.4 * u, minHeight: 9 * u }]}>
        <Label size={4.8} outline lines={1}>
          {data?.phase?.number === 1 ? 'Attack Phase' : 'Defend Phase'}
        </Label>
        <PhaseEnd visit={visit} />
        {currentWar && <PurseLine reward={currentWar.reward} />}
        <Button text="History" onPress={() => showModal('warHistory', { clan })} style={{ minHeight: 8.4 * u, minWidth: 18 * u }} />
      </View>
      {currentWar === undefined ? (
        <Waiting tryAgain={visit.war.tryAgain} size={14} />
      ) : currentWar === null ? (
        <Empty large text="Your clan did not submit your lineup on time or not enough clans participated." />
      ) : (
        <ScrollView style={styles.scroll} showsVerticalScrollIndicator={false}>
          <WarScore war={currentWar} clan={clan} username={username} />
          {rows[own] && (
            <Duel row={rows[own]} number={own + 1} {...props} openResults={openResults} onPress={side => openProfile(rows[own]!, side)} />
          )}
          <View style={{ height: 1.2 * u }} />
          {rows.map(
            (row, place) =>
              place !== own && (
                <Pairing
                  key={row.key}
                  row={row}
                  number={place + 1}
                  onPress={side => openProfile(row, side)}
                  action={<Button text="Results" kind="pale" onPress={() => openResults(row)} style={{ minHeight: 7.4 * u }} />}
                />
              ),
          )}
        </ScrollView>
      )}
    </View>
  )
}

type DuelProps = WarPageProps & {
  row: WarLineupRow
  number: number
  openResults: (row: WarLineupRow) => void
  onPress: (side: 'a' | 'b') => void
}

/** The player's own pairing stands on a stage, with the one thing to do. */
function Duel({ row, number, visit: { war }, warDefenses, openResults, onPress, username }: DuelProps) {
  const { u } = useLayout()
  const own = row.a_username === username ? 'a' : 'b'
  const hasPurse = row[`${own}_wins`] >= WINS && war.canCollect
  const icon = (name: 'icons/swords' | 'icons/shield' | 'icons/coins') => <Picture name={name} size={8 * u} />
  const big = { kind: 'green', size: 'big', style: { width: 44 * u } } as const
  const action = war.canAttack ? (
    <Button {...big} text="Attack" iconFront={icon('icons/swords')} onPress={war.attack} />
  ) : warDefenses.length > 0 ? (
    <Button {...big} text="Defend" iconFront={icon('icons/shield')} onPress={war.defend} badge={<Badge />} />
  ) : hasPurse ? (
    <Button
      {...big}
      text={String(row.victory_reward)}
      label={`Collect ${row.victory_reward} coins`}
      icon={icon('icons/coins')}
      loading={war.isCollecting}
      onPress={() => void war.collect(row.key)}
    />
  ) : (
    <Button text="Results" kind="pale" onPress={() => openResults(row)} style={{ width: 30 * u }} />
  )
  const stage: ViewStyle = {
    height: 27 * u,
    marginTop: 1.2 * u,
    borderRadius: 2.2 * u,
    borderWidth: 0.5 * u,
    borderColor: look.next,
    overflow: 'hidden',
  }
  const side = (letter: 'a' | 'b') => {
    const won = row[`${letter}_wins`] >= WINS
    const lost = row[`${letter === 'a' ? 'b' : 'a'}_wins`] >= WINS
    return (
      <RowButton
        label={row[`${letter}_username`]}
        onPress={() => onPress(letter)}
        style={[styles.side, { [letter === 'a' ? 'left' : 'right']: 0 }]}
      >
        <StandingBeast
          beast={row[`${letter}_beast`].img ?? 'wolf'}
          size={21 * u}
          reverse={letter === 'a'}
          style={[{ position: 'absolute', bottom: 0.6 * u, [letter === 'a' ? 'left' : 'right']: 2 * u }, lost && { opacity: 0.55 }]}
        />
        <Label
          size={3.5}
          outline
          align="center"
          lines={1}
          verbatim
          style={{ position: 'absolute', top: 0.8 * u, width: '80%', [letter === 'a' ? 'left' : 'right']: '12%' }}
        >
          {fighterText(row, letter, number)}
        </Label>
        <Label
          size={8}
          outline
          color={won ? '#7de06f' : look.white}
          style={{ position: 'absolute', top: 11 * u, [letter === 'a' ? 'left' : 'right']: '50%' }}
        >
          {row[`${letter}_wins`]}
        </Label>
      </RowButton>
    )
  }
  return (
    <View style={stage}>
      <Scenery name="arena" style={{ top: -14 * u, bottom: -38 * u }} />
      {hasPurse && (
        <View style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}>
          <VectorAnimation name="confetti" loop />
        </View>
      )}
      {side('a')}
      {side('b')}
      <View style={[StyleSheet.absoluteFill, styles.center]}>{action}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  apart: { justifyContent: 'space-between' },
  // In the browser "box-none" works from a style sheet only.
  center: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  side: { position: 'absolute', top: 0, bottom: 0, width: '50%' },
  scroll: { flex: 1, minHeight: 0 },
})
