import { memo, useState } from 'react'
import { Animated, View, type ViewStyle } from 'react-native'
import { Button, Finger, Label, look, Picture, Pulse, Sign, SpringWrapper, Star, useLayout } from '../../kit'
import { trapPrices } from '../../rules/beasts/trapping'
import type { Trap } from './fight'
import { useFade } from './motion'
import { TrapBars } from './TrapBars'

type Props = {
  /** The beast is weak enough. */
  isPossible: boolean
  isReady: boolean
  isForbidden: boolean
  traps: number
  /** The player hasn't trapped any beast yet. */
  isFirst: boolean
  onTrap: () => void
  onUpgrade: () => void
}

/** Below the header: sets a trap once the beast is weak. */
export function TrapControls({ isPossible, isReady, isForbidden, traps, isFirst, onTrap, onUpgrade }: Props) {
  const { u } = useLayout()
  const canUpgrade = isReady && traps >= trapPrices[2]
  const column: ViewStyle = { position: 'absolute', left: '1.2%', top: '17%', alignItems: 'center', gap: 0.6 * u, zIndex: 5 }
  return (
    <Pulse active={isReady} growsTo={1.1} style={column}>
      <Button kind="deepBlue" text="Upgrade" disabled={!canUpgrade} onPress={onUpgrade} style={{ minHeight: 7.6 * u }} />
      <SpringWrapper onPress={onTrap} label="Set a trap" myStyle={{ alignItems: 'center', opacity: isPossible ? 1 : 0.75 }}>
        <Picture name={isReady ? 'icons/trap' : 'icons/trap_grey'} size={13 * u} />
        {traps > 0 && (
          <Label size="word" outline style={{ marginTop: -2 * u }}>
            {traps}
          </Label>
        )}
      </SpringWrapper>
      {isForbidden && (
        <View style={{ position: 'absolute', bottom: 2 * u, pointerEvents: 'none' }}>
          <Sign name="cross" size={14} color={look.red} outline />
        </View>
      )}
      {isPossible && isFirst && (
        <View style={{ position: 'absolute', left: '100%', top: '46%', marginLeft: 8 * u, pointerEvents: 'none' }}>
          <Finger type="bottomRight" right={-1} />
        </View>
      )}
    </Pulse>
  )
}

const upgrades = { 1: undefined, 2: { name: 'Rare ', color: '#8be07f' }, 3: { name: 'Legendary ', color: '#ffc766' } }

type OverlayProps = { trap?: Trap; besidePotion: boolean; isDecided: boolean; isPaused: boolean }

/** The trap that has been set, over the fight. */
export const TrapOverlay = memo(({ trap, besidePotion, isDecided, isPaused }: OverlayProps) => {
  const { u } = useLayout()
  const opacity = useFade(Boolean(trap), trap ? 400 : 200)
  const [last, setLast] = useState(trap)
  if (trap && trap !== last) setLast(trap)
  const upgrade = last && upgrades[last.stars as 1 | 2 | 3]
  const box: ViewStyle = {
    position: 'absolute',
    alignSelf: 'center',
    top: '21.5%',
    alignItems: 'center',
    gap: 0.8 * u,
    pointerEvents: 'none',
  }
  return (
    <Animated.View style={[box, { opacity, zIndex: 4 }]}>
      <Picture name="icons/trap" size={13 * u} style={besidePotion && { marginRight: 17 * u }} />
      {upgrade && last && (
        <View style={{ flexDirection: 'row', alignItems: 'center' }}>
          <Label size="text" outline color={upgrade.color}>
            {upgrade.name}
          </Label>
          {Array.from({ length: last.stars }, (_, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they differ in nothing but their place.
            <Star key={place} height={4 * u} />
          ))}
        </View>
      )}
      {trap && !isDecided && <TrapBars trapInfo={trap} amount={trap.answered} isPaused={isPaused} />}
    </Animated.View>
  )
})
