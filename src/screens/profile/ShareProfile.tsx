import { useMemo, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { CornerButton, LayoutContext, Spinner, soundPlayer, useLayout } from '../../kit'
import { createLayout } from '../../kit/layout'
import { useRemote } from '../../platform/remote'
import { openerOf } from '../../rules/modalProps'
import { ProfileCard } from './ProfileCard'
import { useShareCard } from './useShareCard'

const fromGame = props('modalProps', 'language', 'canShareProfile', 'showModal', 'setRewards', 'setAchievements', 'setCustom')

const UNTIL_CAPTURE = 3300

/** A player's profile as a trading card. It shares itself, and the first one of a week brings coins. */
function ShareProfile(game: Props<typeof fromGame>) {
  const { modalProps, language, canShareProfile, showModal, setAchievements, setRewards, setCustom } = game
  const { u, height } = useLayout()
  const { globalVolume } = useRemote()
  const card = useRef<View>(null)
  const opener = openerOf<'shareProfile'>(modalProps)
  const { userData, back, originalBack, languageSelected } = opener

  useShareCard(card, !!userData, UNTIL_CAPTURE, () => {
    if (back) showModal(back, { ...modalProps, back: originalBack })
    setAchievements('timesShared')
    if (canShareProfile > 0) {
      setCustom('canShareProfile', 0)
      setRewards({ type: 'coins', amount: canShareProfile })
    } else soundPlayer.playPoint(null, globalVolume)
  })
  // The picture is the same on every device: only the height counts for it.
  const layout = useMemo(() => createLayout({ width: height * 2, height }), [height])
  if (!userData) {
    return (
      <View style={[styles.middle, { width: height * 0.7, height }]}>
        <Spinner size={14} />
        {back && <CornerButton sign="back" onPress={() => showModal(back, { ...modalProps })} style={{ left: u, top: u }} />}
      </View>
    )
  }
  return (
    <LayoutContext value={layout}>
      <ProfileCard
        ref={card}
        profile={userData}
        course={languageSelected ?? language}
        openClan={() => showModal('clanModal', { ...modalProps, data: { name: userData.clan ?? undefined }, startBack: 'userProfile' })}
      />
    </LayoutContext>
  )
}

export default withGame(fromGame, ShareProfile)

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } })
