import { useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { Props as GameProps, props } from '../../game/withGame'
import { Badge, Beast, Button, Label, look, Picture, Pulse, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { kindIn } from '../../rules/beasts/beastTexts'
import type { BossCategory, BossesMemberRow } from '../../rules/contests/clanRecords'
import { ALL_BOSSES_PRIZE, checkIfCanAttack, didCompleteAllAttacks, numberKeyMatch, numberTitleMatch } from '../../rules/contests/clanWars'
import { MemberTable, TopBox, WeekSwitch } from './BossTable'
import { type Bosses, useTables } from './useBosses'

type Given = GameProps<
  ReturnType<
    typeof props<'username' | 'usedBossesTry' | 'collectedBossesAllAttacks' | 'setScreen' | 'setCustom' | 'setRewards' | 'showModal'>
  >
>
type Props = Given & { bosses: Bosses }

/** The week's seven bosses, one a day, and what the clan's members have taken from them. */
export function BossesClan({ bosses, username, usedBossesTry, collectedBossesAllAttacks, ...game }: Props) {
  const { setScreen, setCustom, setRewards, showModal } = game
  const { u } = useLayout()
  const [sortedBy, sortBy] = useState<BossCategory>()
  const { weeks, screen } = bosses
  useTables(bosses)
  const rows = bosses.members[screen]
  const isSmall = bosses.members.current?.length === 0
  useEffect(() => {
    if (isSmall && !usedBossesTry) setCustom('usedBossesTry', true)
  }, [isSmall, usedBossesTry, setCustom])

  const week = weeks?.[screen]
  const today = weeks?.current.record.phase ?? 0
  const isCurrent = screen === 'current'
  const boss = week?.bosses[today]
  const canAttack = isCurrent && checkIfCanAttack(rows ?? [], username, today)
  const attack = () => {
    setCustom('usedBossesTry', true)
    const { timestamp, even_beasts } = week!.record
    setScreen('clanBossesBattle', { boss, attackName: numberKeyMatch(today), timestamp_key: timestamp, even_beasts })
  }
  const openProfile = ({ username, beast }: BossesMemberRow) =>
    showModal('userProfile', { username, img: kindIn(beast) ?? 'wolf', item: { username, current_beast: beast }, tabSelected: 0 })
  const even = week?.record.even_beasts
  const top: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 1.4 * u, padding: 1.2 * u, paddingBottom: 0 }
  return (
    <View style={{ flex: 1, minHeight: 0 }}>
      {week && rows && (
        <View style={top}>
          {isCurrent ? (
            <>
              <View style={[styles.today, { height: 11 * u, borderRadius: 2.2 * u, paddingRight: 0.8 * u, gap: u }]}>
                <Beast beast={boss?.img.toLowerCase()} type="faceProfile" size={11 * u} />
                <Label size={4.6} weight={900} lines={2} align="center" style={{ flex: 1 }}>
                  {`${numberTitleMatch(today)}${even ? ' Even' : ''}`}
                </Label>
                {canAttack ? (
                  <Button
                    text="Attack"
                    kind="green"
                    size="big"
                    onPress={attack}
                    badge={<Badge />}
                    textStyle={{ fontSize: 5 * u }}
                    style={{ minHeight: 9.6 * u, width: 28 * u }}
                  />
                ) : (
                  <Bonus
                    isDue={didCompleteAllAttacks(rows, username, today) && !collectedBossesAllAttacks}
                    collect={() => void setRewards({ type: 'coins', amount: ALL_BOSSES_PRIZE }, true, 'collectedBossesAllAttacks')}
                  />
                )}
              </View>
              <TimeLeft key={String(week.record.next_day)} until={Number(week.record.next_day)} size={3.6} onEnd={bosses.reload} />
            </>
          ) : (
            <>
              <TopBox title={`1st${even ? ' - Even' : ''}`} value={rows[0]?.username ?? 'n/a'} />
              <TopBox title={`Total${even ? ' - Even' : ''}`} value={rows[0]?.total ?? 'n/a'} />
            </>
          )}
          <WeekSwitch screen={screen} onSwitch={bosses.setScreen} />
        </View>
      )}
      {isSmall && isCurrent ? (
        <TooSmall />
      ) : (
        <MemberTable
          isBare
          sortedBy={sortedBy}
          sortBy={sortBy}
          rows={rows}
          tryAgain={bosses.askMembersAgain}
          bosses={week?.bosses ?? []}
          today={isCurrent && week ? today : undefined}
          username={username}
          missing={canAttack ? numberKeyMatch(today) : undefined}
          onPress={openProfile}
        />
      )}
    </View>
  )
}

function Bonus({ isDue, collect }: { isDue: boolean; collect: () => void }) {
  const { u } = useLayout()
  return (
    <View style={{ alignItems: 'center', minWidth: 27 * u }}>
      <Label size={3.2} weight={900} lines={1}>
        {'7 Attack Bonus'}
      </Label>
      {isDue ? (
        <Pulse active>
          <Button text="Collect" kind="green" onPress={collect} badge={<Badge />} style={{ width: 24 * u, minHeight: 7 * u }} />
        </Pulse>
      ) : (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 0.8 * u }}>
          <Label size={4.6} weight={900} color={look.gold}>
            {ALL_BOSSES_PRIZE}
          </Label>
          <Picture name="icons/coins" size={5.6 * u} />
        </View>
      )}
    </View>
  )
}

const TooSmall = () => <Empty large beast="bear" text="Your clan must have at least 3 members to compete in this event." />

const styles = StyleSheet.create({
  today: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', backgroundColor: '#6b2545' },
})
