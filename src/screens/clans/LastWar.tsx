import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Props as GameProps, props } from '../../game/withGame'
import { Button, Label, look, Picture, useLayout } from '../../kit'
import type { ClanWarRecord } from '../../rules/contests/clanRecords'
import { getWarAttacks, organizeWarLineups, WINS } from '../../rules/contests/clanWars'
import { Banner } from './Banner'

type Props = GameProps<ReturnType<typeof props<'username' | 'showModal'>>> & { lastWar: ClanWarRecord; clan: string }

/** How the clan's last war ended. The winner stands on the left. A purse that was won in its last moment waits in the details. */
export function LastWar({ lastWar, clan, username, showModal }: Props) {
  const { u } = useLayout()
  const [hasPurse, setPurse] = useState(() => {
    const { userWins, reward } = getWarAttacks(username, organizeWarLineups(lastWar))
    return userWins >= WINS && !!reward
  })
  const { clan_a, clan_b, winner, loser, clan_a_wins, clan_b_wins } = lastWar
  const isTie = winner === '-'
  const [left, right] = isTie ? [clan_a, clan_b] : [winner, loser]
  const scoreOf = (name: string) => (name === clan_a ? clan_a_wins : clan_b_wins)
  const score = (name: string, color: string) => (
    <Label size={7} outline color={isTie ? look.white : color}>
      {scoreOf(name)}
    </Label>
  )
  const side = (name: string, isLeft: boolean) => (
    <View style={[styles.side, { flexDirection: isLeft ? 'row' : 'row-reverse', gap: 1.4 * u }]}>
      <Banner name={name} size={11 * u} />
      <Label size={3.8} weight={900} align={isLeft ? 'left' : 'right'} lines={2} verbatim style={styles.name}>
        {name}
      </Label>
    </View>
  )
  const openDetails = () => {
    setPurse(false)
    showModal('warHistory', { lastWar, clan })
  }
  const button = (text: string, onPress: () => void, showBadge?: 'red' | false) => (
    <Button text={text} onPress={onPress} showBadge={showBadge} style={{ minHeight: 7.4 * u, paddingHorizontal: 0.8 * u }} />
  )
  return (
    <View style={[styles.box, { gap: 1.4 * u, padding: 1.2 * u, marginBottom: 1.2 * u, borderRadius: 2.2 * u }]}>
      <View style={styles.war}>
        <Label size={3} weight={900} color={look.gold} align="center">
          {'Last War'}
        </Label>
        <View style={[styles.side, { gap: 1.4 * u }]}>
          {side(left, true)}
          {score(left, '#5fe052')}
          <Picture name="ui/home_page/clan-wars" size={8.6 * u} />
          {score(right, '#ff8a7a')}
          {side(right, false)}
        </View>
      </View>
      <View style={{ width: 28 * u, gap: 0.8 * u }}>
        {button('War Details', openDetails, hasPurse && 'red')}
        {button('History', () => showModal('warHistory', { clan }))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', backgroundColor: look.navy },
  war: { flex: 1, minWidth: 0 },
  side: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, minWidth: 0 },
})
