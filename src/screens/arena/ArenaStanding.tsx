import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, Panel, useLayout } from '../../kit'
import { Score } from '../../kit/tables/Score'
import { ArenaStage } from './ArenaStage'
import type { scoreOf } from './arenas'

const fromGame = props('username', 'curBeast')
type Own = { score: ReturnType<typeof scoreOf>; place: number; giftButton: ReactNode }

/** The player's beast in the light, and how far it has brought the player. */
export const ArenaStanding = withGame(fromGame, ({ score, place, giftButton, username, curBeast }: Own & Props<typeof fromGame>) => {
  const { u } = useLayout()
  const column = (title: string, value: ReactNode) => (
    <View style={styles.column}>
      <Label size={2.8} weight={800} color={look.mist} lines={1}>
        {title}
      </Label>
      <View style={[styles.value, { height: 9 * u }]}>{value}</View>
    </View>
  )
  const figure = (value?: number) => (
    <Label size={4.4} weight={900} color={look.gold} lines={1}>
      {value}
    </Label>
  )
  return (
    <View style={{ height: 32 * u, justifyContent: 'flex-end' }}>
      <Panel kind="night" style={{ marginLeft: 31 * u, height: 20.4 * u, paddingLeft: 4 * u, paddingRight: u, paddingTop: 1.2 * u }}>
        <Label size={4.6} weight={900} align="center" lines={1} verbatim>
          {username}
        </Label>
        <View style={[styles.row, { gap: 0.8 * u }]}>
          {column('Rank', figure(place))}
          {column('Rating', figure(score.rating))}
          {column('Record', <Score wins={score.wins} losses={score.losses} size={4.4} onDark />)}
          {column('Reward', giftButton)}
        </View>
      </Panel>
      <ArenaStage beast={curBeast.img} size={37 * u} style={{ position: 'absolute', left: 0, bottom: 0.6 * u }} />
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  column: { flexGrow: 1, alignItems: 'center' },
  value: { alignItems: 'center', justifyContent: 'center' },
})
