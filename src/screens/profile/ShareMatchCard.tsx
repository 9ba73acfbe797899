import { useRef } from 'react'
import { StyleSheet, type View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Spinner, soundPlayer, useLayout } from '../../kit'
import { Captured } from '../../platform/captured'
import { useRemote } from '../../platform/remote'
import { openerOf } from '../../rules/modalProps'
import { useShareCard } from './useShareCard'

const fromGame = props('modalProps', 'showModal', 'setAchievements')

const UNTIL_CAPTURE = 2300

/** A match of the arena as a card that shares itself. */
function ShareMatchCard({ modalProps, showModal, setAchievements }: Props<typeof fromGame>) {
  const { height } = useLayout()
  const { globalVolume } = useRemote()
  const card = useRef<View>(null)
  const { view, back } = openerOf<'shareMatch'>(modalProps)
  useShareCard(card, !!view, UNTIL_CAPTURE, () => {
    if (back) showModal(back, { ...modalProps })
    setAchievements('timesShared')
    soundPlayer.playPoint(null, globalVolume)
  })
  return (
    <Captured ref={card} style={[styles.card, { width: height * 0.7, height }]}>
      {view ?? <Spinner size={14} />}
    </Captured>
  )
}

export default withGame(fromGame, ShareMatchCard)

const styles = StyleSheet.create({
  card: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgb(227, 203, 166)' },
})
