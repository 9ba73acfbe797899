import { type ReactNode, useEffect, useState } from 'react'
import { Keyboard, Platform, type StyleProp, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { CornerButton, Label, Picture, Rays, Scenery, soundPlayer, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { useDrawn } from '../../kit/motion/useDrawn'
import { useKeyboard } from '../../platform/keyboard'
import { useRemote } from '../../platform/remote'
import { LogInForm } from './LogInForm'
import { UsernameForm } from './UsernameForm'

const fromGame = props('server', 'language', 'referral', 'usernameSubmitted', 'setUsername', 'setUserData', 'setCustom')

/** The first screen of a player who has no game on this device: a new name, or the log-in to an account. */
function StartMenu(game: Props<typeof fromGame>) {
  const { language, usernameSubmitted, setUsername } = game
  const { u } = useLayout()
  const [username, setName] = useState('')
  const [referrer, setReferrer] = useState('')
  const [showLogin, setShowLogin] = useState(false)
  const typing = useKeyboard()
  const isDrawn = useDrawn()

  useEffect(() => soundPlayer.stopMusic(), [])
  // The link that opened the game may be read while the screen is open.
  useEffect(() => {
    if (game.referral) setReferrer(game.referral)
  }, [game.referral])

  const create = () => {
    if (!usernameSubmitted) setUsername(username, referrer, language, 'isOriginal')
  }
  const back = () => {
    setShowLogin(false)
    setName('')
  }

  return (
    <DismissKeyboard style={{ flex: 1, alignItems: 'center', justifyContent: typing ? 'flex-start' : 'center', gap: 1.4 * u }}>
      <Scenery name="mainmenu" />
      {isDrawn && <Companions />}
      {showLogin ? (
        <>
          <LogInForm {...game} username={username} setUsername={setName} />
          <CornerButton sign="back" onPress={back} />
        </>
      ) : (
        <>
          {!(typing && Platform.OS === 'ios') && <Header />}
          <UsernameForm
            username={username}
            setUsername={setName}
            referrer={referrer}
            setReferrer={setReferrer}
            loading={usernameSubmitted}
            onCreate={create}
            onLogIn={() => setShowLogin(true)}
          />
        </>
      )}
    </DismissKeyboard>
  )
}

export default withGame(fromGame, StartMenu)

function Header() {
  const { u, width, height } = useLayout()
  // A tablet has room for a larger one.
  const logo = Math.min(33 * u + (height - 100 * u) / 2, 54 * u)
  const { create_user_subtext: subtext } = useRemote().store
  return (
    <>
      <View style={{ alignItems: 'center', justifyContent: 'center' }}>
        <View style={{ position: 'absolute', pointerEvents: 'none' }}>
          <Rays size={1.5 * width} color="#fff6d8" opacity={0.24} rising />
        </View>
        <Picture name="logo" label="Quillmere" style={{ width: logo * 1.85, height: logo }} />
      </View>
      {!!subtext && (
        <Label size="word" outline align="center" lines={1} style={{ marginBottom: 1.4 * u }}>
          {subtext}
        </Label>
      )}
    </>
  )
}

/** They stand on the grass beside the form, and look at it. */
function Companions() {
  const { u, width } = useLayout()
  const size = width * 0.175
  const place = { position: 'absolute', bottom: 4 * u, zIndex: 1 } as const
  return (
    <>
      <StandingBeast beast="wolf" size={size} reverse style={[place, { left: 0 }]} />
      <StandingBeast beast="tiger" size={size} style={[place, { right: 0 }]} />
    </>
  )
}

/** A tap beside the fields puts the keyboard away. */
function DismissKeyboard({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  return (
    <View
      style={style}
      onStartShouldSetResponder={() => {
        Keyboard.dismiss()
        return false
      }}
    >
      {children}
    </View>
  )
}
