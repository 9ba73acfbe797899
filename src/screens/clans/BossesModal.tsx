import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { useLayout, useTexts } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { useAsking } from '../../platform/asking'
import { getBossesMembers, getBossesPhaseAndMembers } from '../../requests/clanBosses'
import { kindIn } from '../../rules/beasts/beastTexts'
import type { BossesMemberRow, BossesView } from '../../rules/contests/clanRecords'
import { openerOf } from '../../rules/modalProps'
import { addSuffix } from '../../rules/texts/numberTexts'
import { MemberTable, TopBox, WeekSwitch } from './BossTable'
import { readWeek } from './useBosses'

const fromGame = props('modalProps', 'language', 'server', 'username', 'showModal')
/** What the members of any clan have taken from the bosses. */
function BossesModal({ modalProps, language, server, username, showModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const { ask: askForWeeks, tryAgain: askWeeksAgain } = useAsking()
  const { ask: askForMembers, tryAgain: askMembersAgain } = useAsking()
  const opener = openerOf<'viewBossesClan'>(modalProps)
  const [view, setView] = useState<BossesView>(() => opener.state ?? opener)
  const { clan, weeks, rank, total, screen = 'current', members = {}, sortedBy = {} } = view
  const week = weeks?.[screen]
  const rows = members[screen]
  const timestamp = week?.record.timestamp
  const isMissing = !rows?.length
  const hasWeeks = weeks !== undefined
  useEffect(() => {
    if (hasWeeks) return
    askForWeeks(
      () => getBossesPhaseAndMembers({ language, server }, clan),
      ({ currentWeek, lastWeek }) => setView(view => ({ ...view, weeks: { current: readWeek(currentWeek), last: readWeek(lastWeek) } })),
    )
  }, [hasWeeks, askForWeeks, language, server, clan])
  useEffect(() => {
    if (!isMissing || timestamp === undefined) return
    const show = (rows: BossesMemberRow[]) => setView(view => ({ ...view, members: { ...view.members, [screen]: rows } }))
    askForMembers(() => getBossesMembers({ language, server }, timestamp, clan), show)
  }, [isMissing, askForMembers, language, server, timestamp, clan, screen])

  const openProfile = ({ username, beast }: BossesMemberRow) =>
    showModal('userProfile', {
      back: 'viewBossesClan',
      username,
      img: kindIn(beast) ?? 'wolf',
      item: { username, current_beast: beast },
      clan,
      state: view,
    })
  const texts = useTexts()
  const even = week?.record.even_beasts ? ' - Even' : ''
  return (
    <View style={[styles.all, { gap: 1.2 * u }]}>
      <View style={[styles.row, { gap: 1.4 * u }]}>
        <TopBox picture="icons/podium" title={`Rank${even}`} value={rank === undefined ? '-' : texts(addSuffix(rank))} />
        <TopBox picture="icons/target" title={`Total${even}`} value={total === undefined ? '-' : `${total}%`} />
        <WeekSwitch screen={screen} onSwitch={screen => setView(view => ({ ...view, screen }))} />
      </View>
      <MemberTable
        rows={rows}
        tryAgain={askWeeksAgain ?? askMembersAgain}
        bosses={week?.bosses ?? []}
        today={screen === 'current' ? week?.record.phase : undefined}
        username={username}
        empty={<Empty text="Nobody has scored yet." />}
        onPress={openProfile}
        sortedBy={sortedBy[screen]}
        sortBy={category => setView(view => ({ ...view, sortedBy: { ...view.sortedBy, [screen]: category } }))}
      />
    </View>
  )
}

export default withGame(fromGame, BossesModal)

const styles = StyleSheet.create({
  all: { flex: 1, minHeight: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
})
