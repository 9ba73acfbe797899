import { StyleSheet, View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Beast, Frame, Label, look, Panel, Picture, PopUp, useLayout } from '../../kit'
import { Character } from '../../kit/pictures/Character'

type Entry = { title: string; line?: string }

const graduation = {
  points: '5',
  traps: '4',
  coins: '2,000',
  entries: [
    { title: 'Brightway Road Unlockable' },
    { title: '6000+ Words Unlockable' },
    { title: '1 Beasts Tier Guide (Book)', line: 'Find out what the most powerful beasts are in Quillmere' },
    { title: '1 Question for The Director' },
  ] as Entry[],
}
const speechGraduation: typeof graduation = {
  points: '50',
  traps: '20',
  coins: '10,000',
  entries: [
    { title: '1 Level 70 Legendary Sky Phoenix' },
    { title: 'Requirements', line: 'Defeat 3 teachers for each grade (including Brightway Road).' },
  ],
}

type Props = {
  isModalVisible: boolean
  _hideModal: () => void
  /** What finishing the Speech Institute brings, in place of graduating from the Institution. */
  voiceSwitch?: boolean
}

/** The Director tells what graduation brings. */
export function GraduationNotice({ isModalVisible, _hideModal, voiceSwitch }: Props) {
  return (
    <PopUp isVisible={isModalVisible} onBackdropPress={_hideModal} animationOut="slideOutUp">
      <Card {...(voiceSwitch ? speechGraduation : graduation)} isSpeech={!!voiceSwitch} onClose={_hideModal} />
    </PopUp>
  )
}

function Card({ points, traps, coins, entries, isSpeech, onClose }: typeof graduation & { isSpeech: boolean; onClose: () => void }) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const phoenix = Math.min(responsiveHeight(21), 21 * u)
  return (
    <Frame
      title="The Director of The Institution"
      ground="examHall"
      onClose={onClose}
      style={{ width: responsiveWidth(87), height: responsiveHeight(86), marginTop: 5 * u }}
      contentStyle={[styles.columns, { gap: 2 * u }]}
    >
      <Character which="The Director" style={[styles.column, { transform: [{ scaleX: -1 }] }]} />
      <Panel style={[styles.rewards, { gap: 1.8 * u, paddingHorizontal: 3 * u }]}>
        <Label size={5} outline align="center">
          {'Graduation Rewards   '}
        </Label>
        <View style={{ flexDirection: 'row', justifyContent: 'center', gap: 5 * u }}>
          <Amount picture="icons/point" amount={points} />
          <Amount picture="icons/coins" amount={coins} />
          <Amount picture="icons/trap" amount={traps} />
        </View>
        {entries.map(({ title, line }, place) => (
          <View key={title}>
            <View style={{ flexDirection: 'row', alignItems: 'center', gap: u }}>
              <Picture name="icons/check" size={5 * u} />
              <Label size={3.9} weight={900} lines={1}>
                {title}
              </Label>
            </View>
            {!!line && (
              <Label size={3.3} color={look.mist} style={{ marginLeft: 6 * u }}>
                {`• ${line}`}
              </Label>
            )}
            {isSpeech && place === 0 && (
              <View style={{ alignItems: 'center' }}>
                <Beast beast="skyphoenix" type="idle" size={phoenix} />
              </View>
            )}
          </View>
        ))}
      </Panel>
    </Frame>
  )
}

function Amount({ picture, amount }: { picture: PictureName; amount: string }) {
  const { u } = useLayout()
  return (
    <View style={{ alignItems: 'center' }}>
      <Picture name={picture} isCounted size={9 * u} />
      <Label size={4.2} weight={900}>{`x${amount}`}</Label>
    </View>
  )
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row' },
  column: { flex: 1, minWidth: 0 },
  rewards: { flex: 1.1, minWidth: 0, justifyContent: 'center' },
})
