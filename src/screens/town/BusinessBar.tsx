import { useContext, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { GameContext, type GameView } from '../../game/withGame'
import { Bar, Button, Label, Pulse, useLayout } from '../../kit'
import { Coin } from '../../kit/pictures/smallPictures'
import { getServerTime } from '../../requests/serverTime'
import type { CurrentShop } from '../../rules/rewards/rewardRecords'
import { getShopIncome } from '../../rules/rewards/shopHours'

type Props = { shop: CurrentShop } & ({ which: 'mainMenu' } | { which: 'business'; collectCoins: GameView['collectCoins'] })

/** What the shop has earned: over its roof on the street, and in its window with the button that collects it. */
export function BusinessBar(props: Props) {
  const { shop } = props
  const { u, responsiveWidth } = useLayout()
  const { earned, max, percent } = getShopIncome(shop)
  const isFull = earned >= max
  const bar = (width: number, text: string) => (
    <View style={{ width, marginTop: 0.8 * u }}>
      <Bar percent={percent} kind="gold" height={5} text={earned > 0 ? text : undefined} />
      {earned > 0 && <Coin height={7 * u} style={{ position: 'absolute', left: -2.6 * u, top: -u }} />}
    </View>
  )
  if (props.which === 'business') {
    return (
      <View style={{ alignItems: 'center', gap: 0.8 * u }}>
        {bar(responsiveWidth(27), `${earned}/${max}`)}
        <View style={{ height: 11 * u }}>
          {earned > 0 && <Collect earned={earned} isFull={isFull} collectCoins={props.collectCoins} />}
        </View>
      </View>
    )
  }
  return (
    <Pulse active={isFull} style={{ alignItems: 'center' }}>
      <Label size={4} outline>
        {shop.name}
      </Label>
      {bar(responsiveWidth(17), String(earned))}
    </Pulse>
  )
}

type CollectProps = { earned: number; isFull: boolean; collectCoins: GameView['collectCoins'] }

function Collect({ earned, isFull, collectCoins }: CollectProps) {
  const { u } = useLayout()
  const game = useContext(GameContext)
  const [collectPressed, setCollectPressed] = useState(false)
  const collect = async () => {
    setCollectPressed(true)
    try {
      await game.reply(getServerTime())
      await collectCoins(earned, true)
    } catch {
      // The player has been told why.
    }
    setCollectPressed(false)
  }
  const size: ViewStyle = { width: 34 * u, height: 10.6 * u }
  return (
    <Pulse active={isFull}>
      <Button kind="green" text="Collect" textStyle={{ fontSize: 4.6 * u }} loading={collectPressed} onPress={collect} style={size} />
    </Pulse>
  )
}
