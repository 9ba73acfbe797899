import { useContext, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext } from '../../game/withGame'
import { Label, look, useLayout } from '../../kit'
import { SpeechBubble } from '../../kit/frames/SpeechBubble'
import { useTold } from '../../kit/texts/useTold'
import { useOwner } from '../../platform/owner'
import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import { mayRead } from '../../rules/social/chatMessages'
import { spellRight } from '../../rules/texts/spelling'

const SHOWN_FROM = 2150
const SHOWN_UNTIL = 6500

/** What an attacker has to say to the defender. */
export function OpponentsMessage({ gameScreen, gameScreenProps }: { gameScreen: string; gameScreenProps: BattleLaunch }) {
  const owner = useOwner()
  const { u, responsiveHeight } = useLayout()
  const { state } = useContext(GameContext)
  const { a_username, a_message } = gameScreenProps
  const [message] = useState(gameScreen === 'arenaBattleDefend' && mayRead(state, 'chat', a_username) && a_message)
  const [shown, setShown] = useState(false)
  useEffect(() => {
    if (!message) return
    owner.after(SHOWN_FROM, () => setShown(true))
    owner.after(SHOWN_UNTIL, () => setShown(false))
  }, [message, owner])
  const text = spellRight(message || '')
  useTold(shown ? text : '')
  if (!shown) return null
  return (
    <View style={[styles.between, { top: responsiveHeight(18) }]}>
      <SpeechBubble side="right" style={{ maxWidth: 30 * u }}>
        <View style={{ minHeight: 9 * u, justifyContent: 'center' }}>
          <Label verbatim size={3.3} weight={800} color={look.ink} align="center" lines={2}>
            {text}
          </Label>
        </View>
      </SpeechBubble>
    </View>
  )
}

// Beside the beast that says it, whose face would be hidden otherwise.
const styles = StyleSheet.create({
  between: { position: 'absolute', left: 0, right: 0, alignItems: 'center', zIndex: 8, pointerEvents: 'none' },
})
