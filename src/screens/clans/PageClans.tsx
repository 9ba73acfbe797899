import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Props as GameProps, props } from '../../game/withGame'
import { Label, look, Sign, useLayout } from '../../kit'
import { alert } from '../../kit/frames/alerts'
import { inOrder } from '../../kit/tables/columns'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import { RowAction } from '../../kit/tables/RowAction'
import type { ClanRecord } from '../../rules/contests/clanRecords'
import { hasFought } from '../../rules/contests/clanWars'
import { CLAN_WARS_JOIN_LVL } from '../../rules/levelGates'
import { Banner } from './Banner'
import type { Clan } from './useClan'

/** What can be joined. */
const OPEN = '#1a7029'

type Props = GameProps<ReturnType<typeof props<'curBeast' | 'showModal' | 'setCustom'>>> & { visit: Clan }

/** All clans of the course. Whoever has none asks to join one. */
export function PageClans({ visit, curBeast, showModal, setCustom }: Props) {
  const { u } = useLayout()
  const { clan, lists, requestedToJoin } = visit
  const [asked, setAsked] = useState<readonly string[]>([])
  const openCard = (data: ClanRecord) => showModal('clanModal', { data })

  const join = async (name: string) => {
    setAsked(names => [...names, name])
    if (!(await visit.requestToJoin(name))) setAsked(names => names.filter(other => other !== name))
  }
  const ask = ({ name = '' }: ClanRecord) => {
    if (curBeast.level < CLAN_WARS_JOIN_LVL) {
      setCustom('showAlert', `To join a clan, your main beast must be level ${CLAN_WARS_JOIN_LVL}.`)
      return
    }
    alert(`Request to join ${name}?`, 'Are you sure you want to request to join this clan? You can only request so many times each day.', [
      { text: 'REQUEST TO JOIN', onPress: () => void join(name) },
      { text: 'CANCEL', cancels: true, kind: 'blue' },
    ])
  }
  const isOpen = ({ name = '', count = 0, max_count = 0 }: ClanRecord) => !clan && count < max_count && !requestedToJoin.includes(name)

  const columns: Column<ClanRecord>[] = [
    {
      name: 'name',
      title: 'Clan Name',
      share: 4,
      isLeft: true,
      cell: (row, index, isOwn) => (
        <View style={[styles.row, { gap: 1.2 * u }]}>
          <PlaceMedal place={index + 1} color={isOwn ? look.gold : look.ink} />
          <Banner name={row.name} size={8 * u} />
          <View style={styles.name}>
            <Label size={3.8} weight={900} color={isOwn ? look.gold : look.ink} lines={1} verbatim>
              {row.name}
            </Label>
            {!asked.includes(row.name ?? '') && isOpen(row) && (
              <Label size={3.5} weight={900} color={OPEN} lines={1}>
                {'- Request to join'}
              </Label>
            )}
          </View>
          {asked.includes(row.name ?? '') && <Sign name="check" size={4} color="#1a8029" />}
        </View>
      ),
    },
    { name: 'rating', title: 'Rating', share: 0.9, cell: row => (hasFought(row) ? (row.rating ?? 0) : '-') },
    { name: 'wars', title: 'Wins-Loss-Tie', share: 1.7, cell: ({ wins = 0, losses = 0, ties = 0 }) => `${wins}-${losses}-${ties}` },
    { name: 'bosses', title: 'Boss Wins', share: 1.2, cell: ({ bosses_wins = 0 }) => bosses_wins },
    {
      name: 'members',
      title: 'Members',
      share: 1.3,
      cell: (row, _, isOwn) => {
        const members = `${row.count ?? 0}/${row.max_count ?? 0}`
        if (isOwn || clan) return members
        return (
          <Label size={3.5} weight={900} color={isOpen(row) ? OPEN : look.nothing} lines={1} verbatim>
            {members}
          </Label>
        )
      },
    },
    {
      name: 'info',
      isButton: true,
      share: 1.2,
      cell: row => <RowAction text="Info" onPress={() => openCard(row)} />,
    },
  ]
  return (
    <PaperTable
      columns={columns}
      rows={lists.rankings}
      tryAgain={lists.askRankingsAgain}
      isOwn={({ name }) => !!clan && name === clan}
      onPress={clan ? openCard : ask}
      height={10.4}
      placeOf={inOrder}
      isBare
    />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  name: { flexShrink: 1, minWidth: 0 },
})
