import { useContext, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { inviteFriends } from '../../game/inviteFriends'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Picture, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { OnboardingLayout } from '../../kit/frames/OnboardingLayout'
import { getImageSource } from '../../rules/rewards/rewardIcons'

const fromGame = props('language', 'username', 'referralLink', 'curBeast', 'setScreen', 'setCustom', 'setAchievements', 'setRewards')

const REWARDS = 4
const UNTIL_REWARD = 2500

/** Asks once to bring friends along, with a point for each of the first ones. */
function FirstInviteFriend(view: Props<typeof fromGame>) {
  const { language, curBeast, setScreen, setCustom, setAchievements, setRewards } = view
  const game = useContext(GameContext)
  const { u, height, responsiveWidth, responsiveHeight } = useLayout()
  const left = useRef(REWARDS)
  const [rewards, setLeft] = useState(REWARDS)

  const invite = async () => {
    if (!(await inviteFriends(view))) return
    game.after(UNTIL_REWARD, () => {
      setCustom('showAlert', 'Success!')
      setAchievements('friendsInvited')
      if (left.current === 0) return
      setRewards({ type: 'points', amount: 1 }, true, 'firstInviteFriendCollected')
      setLeft(--left.current)
    })
  }
  const cancel = () => {
    setScreen('mainMenu')
    setCustom('completedFirstInviteFriend', true)
  }
  const size = Math.min(responsiveHeight(48), responsiveWidth(20))
  // Tablets have room above the beasts.
  const scale = Math.min(1.2, height / (100 * u))
  const page: ViewStyle = { borderRadius: 2.6 * u, borderWidth: 0.6 * u, borderColor: look.ink }
  return (
    <OnboardingLayout title="Compete with Friends & Family" buttonText="Cancel" buttonKind="pale" pressHandler={cancel} ownPanel isAlone>
      <View style={[styles.page, page]}>
        <Picture name="arena" fit="cover" style={StyleSheet.absoluteFill} />
        <StandingBeast beast="direwolf" size={size} reverse style={styles.beast} />
        <View style={[styles.middle, { gap: 2 * u, transform: [{ scale }] }]}>
          <Panel kind="paper" style={[styles.line, { padding: 2 * u, gap: 2 * u, maxWidth: 98 * u }]}>
            <Picture name="icons/swords" size={10 * u} />
            <Label size={3.8} color={look.ink} style={styles.text}>
              {'You are '}
              <Label size={3.8} weight={900} color={look.ink}>
                3 times more likely to learn
              </Label>
              {` ${language} if you play Quillmere with friends or classmates.`}
            </Label>
          </Panel>
          <Label size={4} outline align="center" lines={1}>
            Get unlimited battles with anybody you invite.
          </Label>
          <Button kind="green" size="big" text="Invite Friends" onPress={invite} style={{ width: 60 * u }} />
          <Panel kind="pill" style={{ gap: 1.2 * u, paddingHorizontal: 3 * u, height: 8.4 * u, opacity: rewards ? 1 : 0.4 }}>
            <Label size={4.2}>{'Rewards: '}</Label>
            <Label size={5.4} weight={900}>
              {rewards}
            </Label>
            <Picture name={getImageSource('points')} isCounted size={5.4 * u} />
          </Panel>
        </View>
        <StandingBeast beast={curBeast.img} size={size} style={styles.beast} />
      </View>
    </OnboardingLayout>
  )
}

export default withGame(fromGame, FirstInviteFriend)

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', justifyContent: 'space-between', overflow: 'hidden' },
  middle: { flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
  beast: { alignSelf: 'flex-end', marginBottom: '4%' },
})
