import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Button, Label, Picture, useLayout, useReducedMotion } from '../../kit'
import { NextStep } from '../../kit/frames/titleId'
import { Moving } from '../../platform/moving'
import { loc } from '../../rules/texts/loc'
import { bouncing } from './motion'

type Grow = { children: ReactNode; style: ViewStyle }

const slams = { poses: bouncing(size => ({ scaleX: size, scaleY: size })), duration: 500 }

/** Slams down as soon as it is shown, after both beasts. */
function Slam({ children, style }: Grow) {
  const still = useReducedMotion()
  return (
    <Moving motion={still ? undefined : slams} style={[{ position: 'absolute', zIndex: 5 }, style]}>
      {children}
    </Moving>
  )
}

type BeginProps = { voiceSwitch: boolean; language: string; onPress: () => void; children?: ReactNode }

export function BeginPanel({ voiceSwitch, language, onPress, children }: BeginProps) {
  const { u } = useLayout()
  return (
    <Slam style={{ alignSelf: 'center', top: children ? '36%' : '41%', alignItems: 'center', gap: 0.6 * u }}>
      <NextStep>
        <Button
          kind={voiceSwitch ? 'orange' : 'green'}
          size="big"
          text={loc('Begin!', language)}
          onPress={onPress}
          style={{ width: 46 * u, height: 14.5 * u }}
        />
      </NextStep>
      {children}
    </Slam>
  )
}

type TrainingProps = { badge: string | null; onTraining: (handsFree?: 'handsFree') => void; onHelp: () => void }

/** The ways to practise without an opponent. */
export function TrainingButtons({ badge, onTraining, onHelp }: TrainingProps) {
  const { u } = useLayout()
  const button: ViewStyle = { width: 27 * u, height: 11 * u }
  return (
    <Slam style={{ right: '1.6%', bottom: '2.5%' }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 1.6 * u }}>
        <Button
          kind="purple"
          text="Hands"
          textLineTwo="Free"
          icon={<Picture name="icons/microphone" size={6 * u} />}
          showBadge={badge}
          onPress={() => onTraining('handsFree')}
          style={button}
        />
        <Button kind="purple" text="Training" showBadge={badge} onPress={() => onTraining()} style={button} />
        <Button
          kind="red"
          label="About training"
          customText={
            <Label size="word" outline>
              {'!'}
            </Label>
          }
          onPress={onHelp}
          style={{ width: 9.6 * u, height: 9.6 * u, borderRadius: 9.6 * u, paddingHorizontal: 0 }}
        />
      </View>
    </Slam>
  )
}
