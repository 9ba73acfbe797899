import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Button, Label, look, Panel, Picture, useLayout } from '../../kit'
import { SpeechBubble } from '../../kit/frames/SpeechBubble'
import { Character } from '../../kit/pictures/Character'
import { analytics } from '../../platform/analytics'
import { askForRating } from '../../platform/rating'

const lines = {
  begin: 'Are you enjoying the app?\nYour opinion means the world to me! \n\n- Director',
  rate: 'Awesome! 😍 Could you please take a moment to rate us? I read every review and sharing your opinion will help Quillmere grow.',
  feedback: 'Sorry to hear that. Your feedback is vital to make improvements. Could you tell us what went wrong so we can fix it? 🙏',
}

const fromGame = props('showModal', 'setAchievements', 'hideModal', 'setCustom')

/** The Director asks how the player likes the game. */
function RateApp({ showModal, setAchievements, hideModal, setCustom }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const [screen, setScreen] = useState<keyof typeof lines>('begin')
  useEffect(() => setCustom('showRateApp', false, 'saveGame'), [setCustom])

  const answer = (enjoyingApp: 'yes' | 'no') => () => {
    setScreen(enjoyingApp === 'yes' ? 'rate' : 'feedback')
    analytics.logEvent(`enjoying_app_${enjoyingApp}`)
    setCustom('enjoyingApp', enjoyingApp, 'saveGame')
  }
  const rateHandler = async () => {
    const isAsked = await askForRating()
    if (isAsked === undefined) return alert('Quillmere is in no store yet, so nobody can rate it there. Thank you for wanting to!')
    if (!isAsked) return
    setAchievements('ratedApp')
    hideModal()
  }
  const write = () => {
    setAchievements('ratedApp')
    showModal('contactUs')
  }
  return (
    <View style={[styles.middle, { gap: 5 * u }]}>
      <Character
        which="Director"
        style={{ width: 60 * u, height: 76 * u, marginHorizontal: -12 * u, marginVertical: -10 * u, transform: [{ scaleX: -1 }] }}
      />
      <SpeechBubble side="left" speaker="Director" style={{ width: 64 * u }}>
        <Label size={3.9} color={look.ink}>
          {lines[screen]}
        </Label>
      </SpeechBubble>
      <View style={{ width: 58 * u, gap: 3 * u, alignItems: 'center' }}>
        {screen === 'begin' && <Question text="Are you enjoying Quillmere?" onNo={answer('no')} onYes={answer('yes')} />}
        {screen === 'feedback' && <Question text="Would you leave feedback to help improve Quillmere?" onNo={hideModal} onYes={write} />}
        {screen === 'rate' && (
          <>
            <Text>{'Help others discover the game and support our goal of making language learning fun!'}</Text>
            <Picture name="logo" size={22 * u} />
            <Button kind="green" size="big" text="Rate Us!" onPress={rateHandler} style={styles.wide} />
            <Label outline>{'Please Leave a Review'}</Label>
          </>
        )}
      </View>
    </View>
  )
}

export default withGame(fromGame, RateApp)

function Text({ children }: { children: ReactNode }) {
  const { u } = useLayout()
  return (
    <Panel kind="night" style={{ paddingHorizontal: 2 * u, paddingVertical: u }}>
      <Label size={3.2} weight={800} align="center">
        {children}
      </Label>
    </Panel>
  )
}

function Question({ text, onNo, onYes }: { text: string; onNo: () => void; onYes: () => void }) {
  const { u } = useLayout()
  const button = { size: 'big', style: { flex: 1 } } as const
  return (
    <>
      <Text>{text}</Text>
      <View style={[styles.row, { gap: 3 * u }]}>
        <Button {...button} kind="blue" text="NO" onPress={onNo} />
        <Button {...button} kind="green" text="YES" onPress={onYes} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  middle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignSelf: 'stretch' },
  wide: { alignSelf: 'stretch' },
})
