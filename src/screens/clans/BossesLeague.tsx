import { useEffect, useState } from 'react'
import { View } from 'react-native'
import type { Props as GameProps, props } from '../../game/withGame'
import { useLayout } from '../../kit'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import type { BossCategory, BossesClanRow } from '../../rules/contests/clanRecords'
import { Banner } from './Banner'
import { BossTable, TopBox, WeekSwitch } from './BossTable'
import { type Bosses, useTables } from './useBosses'

type Props = GameProps<ReturnType<typeof props<'showModal'>>> & { bosses: Bosses; clan?: string; onNewDay: () => void }

/** All clans, by what their members have taken from the week's bosses. */
export function BossesLeague({ bosses, clan, showModal, onNewDay }: Props) {
  const { u } = useLayout()
  const [sortedBy, sortBy] = useState<BossCategory>()
  const { weeks, leagueScreen, loadClans } = bosses
  const rows = bosses.clans[leagueScreen]
  const isMissing = weeks !== undefined && !rows
  useTables(bosses)
  useEffect(() => {
    if (isMissing) loadClans(leagueScreen)
  }, [isMissing, leagueScreen, loadClans])

  const week = weeks?.[leagueScreen]
  const nextDay = weeks?.current.record.next_day
  const renew = () => {
    bosses.reload()
    onNewDay()
  }
  const open = (row: BossesClanRow, index: number) =>
    showModal('viewBossesClan', { clan: row.clan, weeks, rank: index + 1, total: row.total, screen: leagueScreen })
  return (
    <View style={{ flex: 1, minHeight: 0 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 1.4 * u, padding: 1.2 * u, paddingBottom: 0 }}>
        <TopBox title={'League\nStandings'} />
        {leagueScreen === 'last' ? (
          <TopBox title="Winner" value={rows ? (rows[0]?.clan ?? 'n/a') : ''} />
        ) : (
          nextDay !== undefined && <TimeLeft key={String(nextDay)} until={Number(nextDay)} size={3.6} onEnd={renew} />
        )}
        <WeekSwitch screen={leagueScreen} onSwitch={bosses.setLeagueScreen} />
      </View>
      <BossTable
        isBare
        sortedBy={sortedBy}
        sortBy={sortBy}
        rows={rows?.length ? rows : undefined}
        tryAgain={bosses.askClansAgain}
        bosses={week?.bosses ?? []}
        today={weeks?.current.record.phase}
        title="Clan"
        nameOf={row => row.clan}
        face={row => <Banner name={row.clan} size={7.4 * u} />}
        isOwn={row => row.clan.toLowerCase() === clan?.toLowerCase()}
        onPress={open}
      />
    </View>
  )
}
