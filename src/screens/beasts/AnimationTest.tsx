/*
 * Puts one beast on the screen twice, to compare its strike with its idling. The stepper walks
 * through the catalogue, the button starts a strike, and both copies follow the same `img`.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, type MovingType } from '../../kit/beasts/Beast'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { Button } from '../../kit/buttons/Button'
import { Stepper } from '../../kit/buttons/Stepper'
import { useLayout } from '../../kit/layout'
import { Label } from '../../kit/texts/Label'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import { beasts } from '../../rules/beasts/beastKinds'

const fromGame = props('curBeast', 'attackSpeed')

const kinds = Object.keys(beasts)

/** For developers: any beast of the catalogue, striking on the left while it idles on the right. */
function AnimationTest({ curBeast, attackSpeed }: Props<typeof fromGame>) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const [img, setImg] = useState(curBeast.img)
  // The striking beast gets the setter as well, so it can change this itself, and the button sets
  // "attack".
  const [type, setType] = useState<MovingType>('attackWait')
  const size = getBeastInfo('size', img)
  // A strike needs room to leap, also on a tablet.
  const height = Math.min(responsiveHeight(55), responsiveWidth(27))
  // Goes round at both ends. Adding the length keeps the number from falling below zero: with 10
  // kinds, one step left of the first is (0 - 1 + 10) % 10 = 9, the last.
  const go = (by: number) => setImg(kinds[(kinds.indexOf(img) + by + kinds.length) % kinds.length] ?? 'wolf')
  // Moves the beast according to its size. A size of 1 gives no offset, and 1.2 gives 2 % of the
  // width on the right and 0.8 % of the height at the top.
  const striking = { position: 'absolute', left: 0, right: responsiveWidth(size * 10 - 10), top: responsiveHeight(size * 4 - 4) } as const
  return (
    <View style={{ flex: 1, alignSelf: 'stretch', justifyContent: 'space-between' }}>
      <View style={{ height, left: -16 * u }}>
        <Beast beast={img} type={type} size={height} reverse attackSpeed={attackSpeed} setAttack={setType} style={striking} />
        <View style={{ position: 'absolute', right: 6 * u, bottom: 0 }}>
          <StandingBeast key={img} beast={img} size={0.7 * height} />
        </View>
      </View>
      <View style={{ flexDirection: 'row', justifyContent: 'center', gap: 3 * u }}>
        <Stepper label="Beast" signs={['left', 'right']} onLess={() => go(-1)} onMore={() => go(1)} style={{ width: 70 * u }}>
          <Label weight={800} lines={1}>
            {getBeastInfo('name', img)}
          </Label>
        </Stepper>
        <Button text="Attack" onPress={() => setType('attack')} style={{ width: 30 * u }} />
      </View>
    </View>
  )
}

export default withGame(fromGame, AnimationTest)
