import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Scenery } from '../../kit'
import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { afterPicture } from '../../platform/afterPicture'
import { useAtOpening } from '../../platform/opening'
import { useRemote } from '../../platform/remote'
import { edge } from '../../platform/safeArea'
import { FIRST_SHOP_PRICE } from '../../rules/rewards/shops'
import { screenOpenerOf } from '../../rules/screenProps'
import { useFirstHelp } from '../shared/useFirstHelp'
import { PlayersShop } from './PlayersShop'
import { StreetChest } from './StreetChest'
import { Person, Stall, StreetThings } from './StreetThings'
import { type TownContent, TownDialog } from './TownDialog'
import { useStreet } from './useStreet'

const fromGame = props(
  'language',
  'grade',
  'lyssConversations',
  'liamConversations',
  'currentShop',
  'coins',
  'curBeast',
  'treasureTime',
  'chestMatchesWon',
  'unopenedChests',
  'chestMatchesNeeded',
  'gameScreenProps',
  'isTownModalVisible',
  'mute',
  'showModal',
  'setCustom',
  'passTutorialStage',
  'setTreasureTime',
  'setMatchesToZero',
)
type FromGame = Props<typeof fromGame>

/** Players with such a beast are ready for a shop of their own. */
const LEVEL_FOR_SHOP = 5
const MEETING_LIAM = 8

/** The town's street: the trader, Lyss and Liam, the player's shop and two chests. */
function Town(game: FromGame) {
  const { language, currentShop, coins, passTutorialStage, ...rest } = game
  const { width, height, sized } = useStreet()
  const { globalVolume } = useRemote()
  const [isModalVisible, setModalVisible] = useState(false)
  const [modalScreen, setModalScreen] = useState<TownContent>()
  const open = (content: TownContent) => {
    setModalScreen(content)
    setModalVisible(true)
  }
  const close = () => setModalVisible(false)
  useArrival(game, open)
  useFirstHelp('town', 'helpTown', isModalVisible)
  useClosing(game.isTownModalVisible, close)
  // She giggles whenever something changes while she is the last one whom the player has met.
  useEffect(() => {
    if (modalScreen === 'girl') soundPlayer.playGiggle(null, globalVolume)
  })

  const meetLiam = () => {
    passTutorialStage(MEETING_LIAM)
    open('guy')
  }
  const stall = sized(26.4)
  return (
    <View style={styles.fill}>
      <Scenery name="town" />
      <StreetThings level={currentShop.level}>
        <Stall size={stall} style={{ position: 'absolute', left: width * 0.31 - stall / 2, top: height * 0.735 - stall }} />
      </StreetThings>
      <PlayersShop shop={currentShop} onPress={() => open('business')} />
      <Person who="Lyss" at={61} onPress={() => open('girl')} />
      <Person who="Liam" at={43} onPress={meetLiam} />
      <Person who="Trader" at={19} onPress={() => open('trader')} />
      <StreetChest type="timed" {...rest} />
      <StreetChest type="normal" {...rest} />
      <TownDialog
        content={modalScreen}
        isVisible={isModalVisible}
        // Whoever can pay for a first shop leaves with one.
        isLocked={modalScreen === 'business' && currentShop.level === 0 && coins >= FIRST_SHOP_PRICE}
        onClose={close}
      />
    </View>
  )
}

export default withGame(fromGame, Town)

/** The music is low here. Once somebody can pay for it, a visit leads to the first shop. */
function useArrival({ gameScreenProps, currentShop, coins, curBeast, mute }: FromGame, open: (content: TownContent) => void) {
  useAtOpening(() => {
    mute('library')
    const { showHelp } = screenOpenerOf<'town'>(gameScreenProps)
    const isReady = currentShop.level === 0 && coins >= FIRST_SHOP_PRICE && curBeast.level >= LEVEL_FOR_SHOP
    // The town is seen before its first dialogue.
    const stop = afterPicture(() => !showHelp && isReady && open('business'))
    return () => {
      stop()
      mute('library')
    }
  })
}

/** A chest that was bought takes over the screen. */
function useClosing(isTownModalVisible: boolean, close: () => void) {
  const before = useRef(isTownModalVisible)
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change closes the dialogue.
  useEffect(() => {
    if (before.current && !isTownModalVisible) close()
    before.current = isTownModalVisible
  }, [isTownModalVisible])
}

const styles = StyleSheet.create({ fill: { flex: 1, ...edge } })
