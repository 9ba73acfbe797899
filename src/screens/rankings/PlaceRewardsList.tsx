import { ScrollView, StyleSheet } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Frame, Picture, useLayout } from '../../kit'
import { PrizeLine } from '../../kit/tables/PrizeLine'
import { type ModalProps, openerOf } from '../../rules/modalProps'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import type { PlaceRewardRow } from '../../rules/rewards/rewardRecords'
import { withCommas } from '../../rules/texts/numberTexts'

const fromGame = props('modalProps', 'hideModal')

/** What a class competition pays by place. Where only four compete, only four places count. */
export function placesOf({ rewards = [], arrayOfData }: Partial<ModalProps['checkRewards']>): readonly PlaceRewardRow[] {
  if (arrayOfData?.length !== 4) return rewards
  return rewards.slice(0, 4).map((reward, place) => (place === 3 ? { ...reward, name: '4th' } : reward))
}

function PlaceRewardsList({ modalProps, hideModal }: Props<typeof fromGame>) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const opener = openerOf<'checkRewards'>(modalProps)
  const places = placesOf(opener)
  return (
    <Frame
      title={opener.title}
      ground={{ light: '#4b2f9e' }}
      style={{ width: responsiveWidth(50), maxHeight: responsiveHeight(84) }}
      contentStyle={{ gap: 2 * u }}
    >
      <ScrollView style={styles.list} contentContainerStyle={{ gap: u }}>
        {places.map(({ name, rewards: { amount, type } }, index) => (
          <PrizeLine
            key={name}
            place={index + 1}
            name={name}
            amount={withCommas(amount)}
            picture={<Picture name={getImageSource(type)} size={Math.max(5, 8.4 - 1.2 * index) * u} isCounted />}
            height={9}
          />
        ))}
      </ScrollView>
      <Button kind="green" text="Close" onPress={hideModal} style={{ alignSelf: 'center', width: 34 * u, height: 11 * u }} />
    </Frame>
  )
}

export default withGame(fromGame, PlaceRewardsList)

const styles = StyleSheet.create({ list: { flexGrow: 0, flexShrink: 1 } })
