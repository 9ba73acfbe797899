import { type ReactNode, useContext, useEffect, useRef } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { inviteFriends, shareOnFacebook } from '../../game/inviteFriends'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { alert, Label, look, Picture, Sign, SpringWrapper, soundPlayer, useLayout } from '../../kit'
import { OwnBeastContext } from '../../kit/beasts/ownBeast'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { SpeechBubble } from '../../kit/frames/SpeechBubble'
import type { SignName } from '../../kit/pictures/signs'
import { copyText } from '../../platform/shareText'

const fromGame = props('whichModal', 'username', 'language', 'referralLink', 'achievements', 'setAchievements', 'setCustom')

/** The network's page has to open before the game sounds again. */
const UNTIL_BACK = 8000

/** Invites friends, and tells the world about the game. */
function ShareModal(view: Props<typeof fromGame>) {
  const { whichModal, referralLink, achievements, setAchievements } = view
  const game = useContext(GameContext)
  const beast = useContext(OwnBeastContext)
  const { u } = useLayout()

  const count = (key: 'friendsInvited' | 'shareToFacebook', ms: number) => {
    setAchievements(key)
    game.after(ms, () => {
      game.update({})
      soundPlayer.playPoint(null, game.remote.value.globalVolume)
    })
  }
  const invite = async () => {
    if (await inviteFriends(view)) count('friendsInvited', 300)
  }
  const share = async () => {
    if (await shareOnFacebook(view)) count('shareToFacebook', UNTIL_BACK)
  }
  const begin = useRef({ shareWithFriend: invite, shareToFacebook: share })
  useEffect(() => {
    if (whichModal === 'shareWithFriend' || whichModal === 'shareToFacebook') void begin.current[whichModal]()
  }, [whichModal])

  const copy = () => copyText(referralLink).then(() => alert('Copied.'))
  return (
    <View style={[styles.page, { gap: 3 * u }]}>
      <View style={[styles.speech, { gap: 5 * u, marginBottom: -2 * u }]}>
        <StandingBeast beast={beast} size={25 * u} reverse />
        <SpeechBubble side="left" style={styles.shrinks}>
          <View style={styles.line}>
            <Label size={4.2} weight={900} color={look.ink}>
              {'Help '}
            </Label>
            <Label size={4.2} weight={900} color={look.frame} verbatim>
              Quillmere
            </Label>
            <Label size={4.2} weight={900} color={look.ink}>
              {' grow and receive great rewards!'}
            </Label>
          </View>
          {!!referralLink && (
            <View style={[styles.line, { gap: u, marginTop: u }]}>
              <Label size={3.4} color={look.soft}>
                {'Referral Link: '}
              </Label>
              <SpringWrapper onPress={copy} toValue={0.95} label={`Copy ${referralLink}`} myStyle={{ ...styles.link, ...linkBox(u) }}>
                <Label size={3.6} weight={800} color="#1764c4" verbatim lines={1}>
                  {referralLink}
                </Label>
                <Picture name="icons/notepad" size={5 * u} />
              </SpringWrapper>
            </View>
          )}
        </SpeechBubble>
      </View>
      <View style={[styles.boxes, { gap: 3 * u }]}>
        <ShareBox picture="icons/people" title="Invite Friends: " count={achievements.friendsInvited} ways={friendly} onPress={invite}>
          <Label size={3.3} color={look.mist}>
            Counted By Each Time Sent
          </Label>
        </ShareBox>
        <ShareBox picture="icons/globe" title="Share: " count={achievements.shareToFacebook} ways={worldly} onPress={share} />
      </View>
    </View>
  )
}

export default withGame(fromGame, ShareModal)

type Way = readonly [sign: SignName, color: string]
/** Signs of the game's own for the ways in which friends write to each other. */
const friendly: readonly Way[] = [
  ['phone', '#2fae4e'],
  ['spark', '#7b55ee'],
  ['camera', '#e0568f'],
  ['talk', '#2f8fe0'],
]
const worldly: readonly Way[] = [['thumb', '#2f6fdc']]

type BoxProps = {
  picture: PictureName
  title: string
  count?: number
  ways: readonly Way[]
  onPress: () => void
  children?: ReactNode
}

function ShareBox({ picture, title, count = 0, ways, onPress, children }: BoxProps) {
  const { u } = useLayout()
  const box: ViewStyle = {
    ...buttonFace(buttonKinds.deepBlue, u),
    ...styles.box,
    width: 80 * u,
    padding: 2.4 * u,
    paddingBottom: 3.2 * u,
    gap: 2.4 * u,
  }
  return (
    <SpringWrapper onPress={onPress} toValue={0.95} label={`${title}${count}`} myStyle={[box, { borderRadius: 3.4 * u }]}>
      <View style={[styles.head, { gap: 2.4 * u }]}>
        <Picture name={picture} size={15 * u} />
        <View style={styles.shrinks}>
          <View style={[styles.line, styles.left, { gap: 1.2 * u }]}>
            <Label size={5.2} outline>
              {title}
            </Label>
            <Label size={5.2} outline color={look.gold}>
              {count}
            </Label>
          </View>
          {children}
        </View>
      </View>
      {/* One plate: together they are one button. */}
      <View style={[styles.plate, { gap: 3 * u, padding: 1.2 * u, borderRadius: 2.2 * u }]}>
        {ways.map(([name, color]) => (
          <View key={name} style={[styles.way, { width: 8 * u, height: 8 * u, borderRadius: 5 * u, backgroundColor: color }]}>
            <Sign name={name} size={5.4} outline={false} />
          </View>
        ))}
      </View>
    </SpringWrapper>
  )
}

const linkBox = (u: number): ViewStyle => ({
  gap: 1.4 * u,
  paddingHorizontal: 2.4 * u,
  minHeight: 8 * u,
  borderRadius: 2.4 * u,
  borderWidth: 0.5 * u,
  borderColor: look.ink,
})

const styles = StyleSheet.create({
  page: { alignItems: 'center' },
  speech: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  shrinks: { flexShrink: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  link: { flexDirection: 'row', alignItems: 'center', backgroundColor: look.white, maxWidth: '100%' },
  boxes: { flexDirection: 'row', justifyContent: 'center' },
  left: { justifyContent: 'flex-start' },
  box: { flexShrink: 1, justifyContent: 'space-between' },
  head: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  plate: { flexDirection: 'row', justifyContent: 'center', backgroundColor: look.pill },
  way: { alignItems: 'center', justifyContent: 'center' },
})
