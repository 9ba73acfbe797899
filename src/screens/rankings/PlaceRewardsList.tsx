import { ScrollView, StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Frame, Label, Panel, Picture, useLayout } from '../../kit'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import type { RewardItem } from '../../rules/rewards/rewardRecords'
import { setCommas } from '../../rules/texts/numberTexts'

type PlaceReward = { name: string; rewards: Pick<RewardItem, 'amount' | 'type'> }
type Opener = { title?: string; rewards?: PlaceReward[]; arrayOfData?: unknown[] }

const fromGame = props('modalProps', 'hideModal')

/** What a class competition pays by place. Where only four compete, only four places count. */
export function placesOf({ rewards = [], arrayOfData }: Opener): PlaceReward[] {
  if (arrayOfData?.length !== 4) return rewards
  return rewards.slice(0, 4).map((reward, place) => (place === 3 ? { ...reward, name: '4th' } : reward))
}

function PlaceRewardsList({ modalProps, hideModal }: Props<typeof fromGame>) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const opener: Opener = modalProps || {}
  const places = placesOf(opener)
  return (
    <Frame title={opener.title} style={{ width: responsiveWidth(50), maxHeight: responsiveHeight(84) }} contentStyle={{ gap: 2 * u }}>
      <ScrollView style={styles.list} contentContainerStyle={{ gap: u }}>
        {places.map(({ name, rewards: { amount, type } }) => (
          <Panel key={name} style={[styles.row, { paddingVertical: 1.2 * u, paddingHorizontal: 2.4 * u }]}>
            <Label size={3.8}>{name}</Label>
            <View style={[styles.row, { gap: u }]}>
              <Label size="word" weight={900}>
                {setCommas(amount)}
              </Label>
              <Picture name={getImageSource(type)} size={6 * u} label={type} />
            </View>
          </Panel>
        ))}
      </ScrollView>
      <Button kind="green" text="Close" onPress={hideModal} style={{ alignSelf: 'center', width: 34 * u, height: 11 * u }} />
    </Frame>
  )
}

export default withGame(fromGame, PlaceRewardsList)

const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
