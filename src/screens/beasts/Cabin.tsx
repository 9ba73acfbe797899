import { useContext, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { CornerButton, Scenery, Sign, SpringWrapper } from '../../kit'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { LevelUpAnimation } from '../../kit/motion/LevelUpAnimation'
import { UpgradeAnimation } from '../../kit/motion/UpgradeAnimation'
import { edge } from '../../platform/safeArea'
import { beastFields, collarFields, lineupPlaces } from '../../rules/beasts/lineupPlaces'
import { openerOf } from '../../rules/modalProps'
import { screenOpenerOf } from '../../rules/screenProps'
import AllBeasts from './AllBeasts'
import BeastCare from './BeastCare'
import { CabinBeast } from './CabinBeast'
import { CabinLineup } from './CabinLineup'
import { useCare } from './cabinCare'
import { HeartAnimation } from './HeartAnimation'
import { stepThrough } from './lineupChanges'
import { useCabinRoom } from './useCabinRoom'

const fromGame = props(
  ...beastFields,
  ...collarFields,
  'foodTimer',
  'grade',
  'petting',
  'gameScreen',
  'gameScreenProps',
  'whichModal',
  'modalProps',
  'setScreen',
  'showModal',
  'setCustom',
  'setShowWalkthrough',
)
type FromGame = Props<typeof fromGame>

/** The beasts' home: the line-up and its care, or the list of all that the player owns. */
function Cabin({ isModal, ...game }: FromGame & { isModal?: boolean }) {
  const { grade, petting, gameScreen, whichModal, modalProps, setScreen, showModal, setCustom } = game
  const { slots } = useCabinRoom()
  const [chosen, setIndex] = useState(0)
  const [hideAnimation, setHideAnimation] = useState(false)
  const orderedBeasts = lineupPlaces.map(({ title, beast: key, collar, gradeNeeded }) => ({
    title,
    key,
    gradeNeeded,
    beast: game[key] || undefined,
    collar: game[collar],
  }))
  // Its place may have been emptied from the list.
  const indexSelected = orderedBeasts[chosen]?.beast ? chosen : 0
  const { beast = game.curBeast, collar = game.collarSelected } = orderedBeasts[indexSelected] ?? {}
  const { texts, levels, loyaltyAnimation, hasGrown, ...care } = useCare(useContext(GameContext), indexSelected)
  useOpening(game, isModal)

  // biome-ignore lint/correctness/useExhaustiveDependencies: the next beast appears once the last one is gone.
  useEffect(() => setHideAnimation(false), [indexSelected])
  const moveIndex = (way: 1 | -1) => {
    const next = stepThrough(
      orderedBeasts.map(place => !!place.beast),
      indexSelected,
      way,
    )
    if (next === indexSelected) return
    setHideAnimation(true)
    setIndex(next)
  }
  const openList = () =>
    isModal ? showModal('allBeasts', { ...openerOf<'home'>(modalProps), small: true }) : setScreen('allBeasts', { previousScreen: 'home' })

  const isList = (isModal ? whichModal : gameScreen) === 'allBeasts'
  return (
    <View style={styles.fill}>
      <Room isDim={isList} />
      {isList ? (
        <AllBeasts isModal={isModal} />
      ) : (
        <>
          <CabinBeast curBeast={beast} hideAnimation={hideAnimation} happy={petting || hasGrown} />
          <BeastCare
            curBeast={beast}
            indexSelected={indexSelected}
            collarSelected={collar}
            isModal={isModal}
            openList={openList}
            {...care}
          />
          {grade !== 0 && (
            <>
              <MoveArrow side="left" onPress={() => moveIndex(-1)} />
              <MoveArrow side="right" onPress={() => moveIndex(1)} />
            </>
          )}
          <View style={[styles.middle, { bottom: slots.bottom }]}>
            <CabinLineup
              orderedBeasts={orderedBeasts}
              grade={grade}
              indexSelected={indexSelected}
              setIndex={setIndex}
              setScreen={openList}
              setCustom={setCustom}
            />
          </View>
        </>
      )}
      {texts.map(({ id, text }) => (
        <UpgradeAnimation key={id} text={text} distance={12} hasPlate />
      ))}
      {levels.map(({ id, text }) => (
        <LevelUpAnimation key={id} text={text} />
      ))}
      <HeartAnimation loyaltyAnimation={loyaltyAnimation} />
      {isModal && <BackButton {...game} />}
    </View>
  )
}

export default withGame(fromGame, Cabin)

/** What an opener may ask of the screen. A modal lies over another screen, whose properties these are. */
function useOpening({ gameScreenProps, setScreen, setShowWalkthrough }: FromGame, isModal?: boolean) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening asks once.
  useEffect(() => {
    if (isModal) return
    const { which, showHelp } = screenOpenerOf<'home'>(gameScreenProps)
    if (which === 'beasts') setScreen('allBeasts', { sort: 'recent' })
    if (showHelp) setShowWalkthrough('cabin')
  }, [gameScreenProps])
}

/** The room is drawn a little higher than the screen, so that the rug lies under the beast's feet. */
function Room({ isDim }: { isDim: boolean }) {
  const { responsiveHeight } = useCabinRoom()
  return <Scenery name="cabin" dim={isDim && 0.12} style={{ top: -responsiveHeight(14) }} />
}

function MoveArrow({ side, onPress }: { side: 'left' | 'right'; onPress: () => void }) {
  const { u, left, slots, width } = useCabinRoom()
  const size = 9 * u
  const beside = Math.max(left.left + left.width + u, width / 2 - 46 * u)
  return (
    <SpringWrapper
      onPress={onPress}
      label={side === 'left' ? 'Previous beast' : 'Next beast'}
      myStyle={[
        buttonFace(buttonKinds.blue, u),
        styles.arrow,
        { [side]: beside, bottom: slots.bottom + slots.height + 3 * u, width: size, height: size, borderRadius: size },
      ]}
    >
      <Sign name={side === 'left' ? 'back' : 'forward'} size={5} />
    </SpringWrapper>
  )
}

/** From the list back to the cabin, and from there to the modal that opened it. */
function BackButton({ whichModal, modalProps, showModal }: Pick<FromGame, 'whichModal' | 'modalProps' | 'showModal'>) {
  const opener = openerOf<'home' | 'allBeasts'>(modalProps)
  const { back } = opener
  if (whichModal === 'allBeasts') return <CornerButton sign="back" onPress={() => showModal('home', { ...opener, small: true })} />
  if (whichModal !== 'home' || !back) return null
  return <CornerButton sign="back" onPress={() => showModal(back, { ...opener, small: false })} />
}

const styles = StyleSheet.create({
  fill: { flex: 1, ...edge },
  middle: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
  arrow: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
})
