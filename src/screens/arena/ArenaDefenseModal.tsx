import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, LevelBox, look, Panel, Pulse, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { defenseDeadline } from '../../rules/battles/arenaMatches'
import { openerOf } from '../../rules/modalProps'

const fromGame = props('modalProps', 'setScreen')

/** Reminds of an attack shortly before its deadline. */
function ArenaDefenseModal({ modalProps, setScreen }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const { defense } = openerOf<'arenaDefenseModal'>(modalProps)
  if (!defense) {
    return (
      <Label size="word" outline align="center" style={{ marginTop: 8 * u }}>
        {'Error loading defense.'}
      </Label>
    )
  }
  const { a_img, a_level, a_username, a_rating, d_img, d_level, d_username, d_rating } = defense
  return (
    <View style={styles.row}>
      <Fighter isOwn side="left" img={d_img} level={d_level} name={d_username} rating={d_rating} />
      <View style={[styles.middle, { gap: 3 * u }]}>
        <Label size={13} outline color="#ff6f61">
          {' VS '}
        </Label>
        <Pulse>
          <Button
            kind="green"
            size="big"
            text="Defend Attack"
            onPress={() => setScreen('arenaBattleDefend', { ...defense })}
            style={{ width: 46 * u, height: 14 * u }}
          />
        </Pulse>
        <TimeLeft until={defenseDeadline(defense)} size={4.4} />
      </View>
      <Fighter side="right" img={a_img} level={a_level} name={a_username} rating={a_rating} />
    </View>
  )
}

export default withGame(fromGame, ArenaDefenseModal)

type FighterProps = { isOwn?: boolean; side: 'left' | 'right'; img: string; level: number; name: string; rating?: number }

function Fighter({ isOwn, side, img, level, name, rating }: FighterProps) {
  const { u } = useLayout()
  const plate: ViewStyle = {
    alignItems: 'center',
    paddingHorizontal: 2.4 * u,
    paddingVertical: 0.8 * u,
    borderWidth: 0.7 * u,
    // As in every table.
    borderColor: isOwn ? look.yellow : look.ink,
  }
  const badge: ViewStyle = { position: 'absolute', bottom: 0, [side]: -5 * u }
  return (
    <View style={[styles.fighter, { paddingTop: 2 * u, paddingBottom: 3 * u }]}>
      <Panel kind="night" style={plate}>
        <Label size={4} weight={900} lines={1} verbatim>
          {name}
        </Label>
        <Label size={3.4} weight={900} color={look.gold}>
          {rating}
        </Label>
      </Panel>
      <View>
        <StandingBeast beast={img} size={50 * u} reverse={side === 'left'} />
        <View style={badge}>
          <LevelBox level={level} />
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  fighter: { flex: 1.1, alignItems: 'center', justifyContent: 'space-between' },
})
