import { StyleSheet, View } from 'react-native'
import type { Props as GameProps, props } from '../../game/withGame'
import { Label, look, Picture, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { RowAction } from '../../kit/tables/RowAction'
import type { ClanWarRecord } from '../../rules/contests/clanRecords'
import { leadingSide } from '../../rules/contests/clanWars'
import { Banner } from './Banner'

type Props = GameProps<ReturnType<typeof props<'showModal'>>> & { wars?: readonly ClanWarRecord[]; tryAgain?: () => void; clan?: string }

/** Every war that is being fought. The clan that is ahead stands out. */
export function PageCurrentWars({ wars, tryAgain, clan, showModal }: Props) {
  const { u } = useLayout()
  const open = ({ war_id }: ClanWarRecord) => showModal('warHistory', { getWar: war_id })
  const name = (war: ClanWarRecord, side: 'a' | 'b', isOwn: boolean) => {
    const leads = leadingSide(war) === side
    return (
      <View
        style={[
          styles.row,
          { flexDirection: side === 'a' ? 'row-reverse' : 'row', gap: 1.2 * u, alignSelf: side === 'a' ? 'flex-end' : 'flex-start' },
        ]}
      >
        <Banner name={war[`clan_${side}`]} size={7.6 * u} />
        <Label size={3.6} weight={leads ? 900 : 700} color={isOwn ? look.gold : look.ink} lines={2} verbatim style={styles.name}>
          {war[`clan_${side}`]}
        </Label>
      </View>
    )
  }
  const columns: Column<ClanWarRecord>[] = [
    { name: 'a', title: 'Name', share: 3, cell: (war, _, isOwn) => name(war, 'a', isOwn) },
    { name: 'vs', title: 'VS', share: 0.8, cell: () => <Picture name="ui/home_page/clan-wars" size={6 * u} /> },
    { name: 'b', title: 'Name', share: 3, cell: (war, _, isOwn) => name(war, 'b', isOwn) },
    { name: 'match', title: 'Match', share: 1, cell: war => `${war.clan_a_wins} - ${war.clan_b_wins}` },
    { name: 'battles', title: 'Battles', share: 1.1, cell: war => `${war.clan_a_battles_won} - ${war.clan_b_battles_won}` },
    {
      name: 'info',
      share: 1.3,
      cell: war => <RowAction text="Info" onPress={() => open(war)} />,
    },
  ]
  return (
    <PaperTable
      isBare
      columns={columns}
      rows={wars}
      tryAgain={tryAgain}
      isOwn={war => !!clan && [war.clan_a, war.clan_b].includes(clan)}
      onPress={open}
      height={9}
      empty={
        <Empty large beast="bear" text="No wars are being fought right now. They begin as soon as the clans have set their lineups." />
      }
    />
  )
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', maxWidth: '100%' },
  name: { flexShrink: 1, minWidth: 0 },
})
