import { useContext } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext } from '../../game/withGame'
import { Beast, Label, look, Panel, Rays, SpringWrapper, useLayout } from '../../kit'
import type { MatchRecord } from '../../rules/battles/battleRecords'
import { mayRead } from '../../rules/social/chatMessages'

type Props = {
  match: MatchRecord
  side: 'attacker' | 'defender'
  /** Of the beast, in u. */
  size: number
  /** Opens the player's profile. */
  onPress?: (username: string, img?: string) => void
  style?: ViewStyle
}

/** One side of a battle: who it was, what was won and how much life is left. Light falls on the winner. */
export function FighterColumn({ match, side, size, onPress, style }: Props) {
  const { u } = useLayout()
  const { state } = useContext(GameContext)
  const isAttacker = side === 'attacker'
  const [name, img, won, percent, message] = isAttacker
    ? [match.a_username, match.a_img, match.a_won, match.a_percent, match.a_message]
    : [match.d_username, match.d_img, match.d_won, match.d_percent, match.d_message]
  const hasWon = (match.winner === match.a_username) === isAttacker
  const color = hasWon ? '#7ff06a' : '#ff9084'
  const content = (
    <Panel style={[styles.column, { padding: 1.2 * u }]}>
      {hasWon && (
        <View style={[StyleSheet.absoluteFill, styles.light, { borderRadius: 2.6 * u }]}>
          <Rays size={130 * u} opacity={0.24} />
        </View>
      )}
      <Label size={3.5} outline align="center" lines={1} verbatim>
        {name}
        <Label size={4.4} outline color={color}>
          {` (${won ?? 0})`}
        </Label>
      </Label>
      <View style={styles.beast}>
        {img && <Beast beast={img} type="fullImage" resizeMode="contain" size={size * u} reverse={isAttacker} />}
      </View>
      <Label size={6.8} outline color={color} align="center" lines={1}>
        {`${Math.round((percent ?? 0) * 100) / 100}%`}
      </Label>
      {!!message && mayRead(state, 'chat', name) && (
        <Panel kind="paper" style={{ paddingHorizontal: 1.4 * u, paddingVertical: 0.8 * u, alignSelf: 'stretch' }}>
          <Label size={2.9} weight={800} color={look.ink} align="center" lines={2} verbatim>
            {`"${message}"`}
          </Label>
        </Panel>
      )}
    </Panel>
  )
  if (!onPress) return <View style={style}>{content}</View>
  return (
    <SpringWrapper onPress={() => onPress(name, img)} toValue={0.97} label={name} verbatim myStyle={style}>
      {content}
    </SpringWrapper>
  )
}

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', overflow: 'hidden' },
  light: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', pointerEvents: 'none' },
  beast: { flex: 1, minHeight: 0, alignItems: 'center', justifyContent: 'center' },
})
