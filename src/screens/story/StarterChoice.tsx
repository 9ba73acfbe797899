import { View } from 'react-native'
import { Label, SpringWrapper, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { Reveal } from '../../kit/motion/Reveal'
import type { NewBeast } from '../../rules/beasts/beastRecords'

export type Starter = 'wolf' | 'tiger' | 'bear'

const starters: Record<Starter, { name: string; img: string; caption: string }> = {
  wolf: { name: 'Infant Wolf', img: 'wolf', caption: 'Lvl 1 Infant Wolf' },
  tiger: { name: 'Infant Tiger', img: 'tiger', caption: 'Lvl 1 Infant Tiger' },
  bear: { name: 'Infant GrizzlyBear', img: 'grizzlybear', caption: 'Lvl 1 Infant Bear' },
}
const kinds = Object.keys(starters) as Starter[]

/** The first beast of a player. */
export const starterOf = (kind: Starter): NewBeast => ({
  name: starters[kind].name,
  img: starters[kind].img,
  level: 1,
  attack: 7,
  speed: 0,
  life: 30,
  loyalty: 0,
  attributesUsed: { attack: 0, speed: 0, life: 0 },
  pointsOfFive: 5,
  height: 100,
  width: 100,
  id: 0,
  isFirst: true,
})

/** Three young beasts to choose from. */
export function StarterChoice({ onChoose }: { onChoose: (kind: Starter) => void }) {
  const { u } = useLayout()
  return (
    <View style={{ flexDirection: 'row', justifyContent: 'space-evenly', alignItems: 'flex-end', flex: 1 }}>
      {kinds.map((kind, place) => (
        <SpringWrapper key={kind} onPress={() => onChoose(kind)} toValue={0.92} myStyle={{ alignItems: 'center' }}>
          <Reveal at={500 + 250 * place} duration={600} style={{ transformOrigin: 'bottom' }}>
            <StandingBeast beast={starters[kind].img} size={33 * u} />
          </Reveal>
          <View
            style={[
              buttonFace(buttonKinds.orange, u),
              { borderRadius: 2.6 * u, paddingHorizontal: 2 * u, paddingTop: 1.2 * u, paddingBottom: 2 * u, minWidth: 38 * u },
            ]}
          >
            <Label size="text" outline align="center" lines={1}>
              {starters[kind].caption}
            </Label>
          </View>
        </SpringWrapper>
      ))}
    </View>
  )
}
