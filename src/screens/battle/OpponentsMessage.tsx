import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Label, look, Picture, useLayout } from '../../kit'
import { useOwner } from '../../platform/owner'
import type { BattleLaunch } from '../../rules/battles/battleLaunch'

const SHOWN_FROM = 2150
const SHOWN_UNTIL = 6500

/** What an attacker has to say to the defender. */
export function OpponentsMessage({ gameScreen, gameScreenProps }: { gameScreen: string; gameScreenProps: BattleLaunch }) {
  const owner = useOwner()
  const { responsiveWidth, responsiveHeight } = useLayout()
  const [message] = useState(gameScreen === 'arenaBattleDefend' && gameScreenProps.a_message)
  const [shown, setShown] = useState(false)
  useEffect(() => {
    if (!message) return
    owner.after(SHOWN_FROM, () => setShown(true))
    owner.after(SHOWN_UNTIL, () => setShown(false))
  }, [message, owner])
  if (!shown) return null
  const height = responsiveHeight(20)
  return (
    <View style={[styles.bubble, { right: responsiveWidth(17), top: responsiveHeight(15), height, width: height * 1.7 }]}>
      <Picture name="quote" fit="fill" style={StyleSheet.absoluteFill} />
      <View style={styles.text}>
        <Label verbatim size={3.3} weight={800} color={look.ink} align="center" lines={2}>
          {message}
        </Label>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bubble: { position: 'absolute', zIndex: 8, pointerEvents: 'none' },
  text: { position: 'absolute', left: '10%', right: '10%', top: '8%', bottom: '30%', alignItems: 'center', justifyContent: 'center' },
})
