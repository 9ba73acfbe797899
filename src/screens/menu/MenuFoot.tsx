import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import type { Game } from '../../game/game'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Button, Label, look, Picture, SpringWrapper, useLayout, useReducedMotion } from '../../kit'
import { NoticeBadge } from '../../kit/buttons/NoticeBadge'
import { PointerFromAbove } from '../../kit/buttons/Pointer'
import { useNativeDriver } from '../../kit/motion/easing'
import { useWindowPlace } from '../../platform/safeArea'
import { getCollarImage } from '../../rules/beasts/collars'
import type { SpecialOffer } from '../../rules/rewards/rewardRecords'
import { loc } from '../../rules/texts/loc'
import { notices, pointers } from '../../state/notices'
import { SeasonButton } from '../shared/SeasonButton'

type Entry = {
  text: string
  picture: PictureName
  kind?: 'red' | 'gold'
  /** Its badge calls: something can be collected there. */
  collects?: true
  hasNews: (game: Game) => boolean
  isPointed?: (state: Game['state']) => boolean
  open: (game: Game) => void
}
const shown = props('language')

/** A picture with its name under it. */
const entry = ({ text, picture, kind = 'red', collects, hasNews, isPointed, open }: Entry) =>
  withGame(
    shown,
    ({ language, game, isNew, pointed }: Props<typeof shown> & { game: Game; isNew: boolean; pointed: boolean }) => {
      const { u, responsiveWidth } = useLayout()
      return (
        <SpringWrapper onPress={() => open(game)} myStyle={{ width: responsiveWidth(8.8), alignItems: 'center' }}>
          <Picture name={picture} size={8.6 * u} />
          {/* A long name reaches beyond its picture: on the smallest phones it would be cut. */}
          <Label size={3} weight={800} outline lines={1} align="center" style={{ marginTop: -0.7 * u, maxWidth: responsiveWidth(10.8) }}>
            {loc(text, language)}
          </Label>
          {isNew && (
            <NoticeBadge kind={kind} isQuiet={!collects} style={{ right: (collects ? 1.6 : 2.2) * u, top: (collects ? 0 : 0.8) * u }} />
          )}
          {pointed && <PointerFromAbove />}
        </SpringWrapper>
      )
    },
    game => ({ game, isNew: hasNews(game), pointed: isPointed?.(game.state) ?? false }),
  )

const ToChat = entry({
  text: 'Chat',
  picture: 'ui/home_page/chat',
  hasNews: ({ state }) => notices.chat(state),
  open: game => game.showModal('chat'),
})
const ToTown = entry({
  text: 'Town',
  picture: 'ui/home_page/town',
  collects: true,
  hasNews: ({ state }) => notices.town(state),
  open: game => game.setScreen('town'),
})
const ToMap = entry({
  text: 'Map',
  picture: 'ui/home_page/map',
  kind: 'gold',
  hasNews: ({ state }) => notices.map(state),
  open: game => {
    game.setScreen('trapBeast')
    game.setTutorial(10, 'tutorialFirst')
  },
})
const ToStore = entry({
  text: 'Store',
  picture: 'ui/home_page/shop',
  hasNews: ({ state }) => notices.store(state),
  open: game => game.showModal('store'),
})
const ToRankings = entry({
  text: 'Rankings',
  picture: 'ui/home_page/rankings-icon-2',
  hasNews: ({ state }) => notices.rankings(state),
  isPointed: pointers.rankings,
  open: game => {
    game.setScreen('rankings')
    game.setCustom('animateRankings', false)
    game.setTutorial(10.5, 'tutorialFirst')
  },
})
const ToQuests = entry({
  text: 'Quests',
  picture: 'ui/home_page/quest',
  collects: true,
  hasNews: game => game.questsPending(),
  open: game => {
    game.showModal('dailyQuests')
    game.setCustom('animateQuests', false)
  },
})

const toSeason = props('brightwaySeason', 'brightwayPoints', 'language', 'setScreen')
const Season = withGame(toSeason, ({ setScreen, ...season }: Props<typeof toSeason>) => {
  const { u, responsiveWidth } = useLayout()
  return (
    <SpringWrapper
      onPress={() => setScreen('brightway')}
      toValue={0.92}
      label="Brightway"
      myStyle={{ width: responsiveWidth(18), height: 12 * u }}
    >
      <SeasonButton {...season} />
    </SpringWrapper>
  )
})

const toMessages = props('showModal')
const Messages = withGame(
  toMessages,
  ({ showModal, isNew }: Props<typeof toMessages> & { isNew: boolean }) => {
    const { u, responsiveWidth } = useLayout()
    return (
      <Button
        onPress={() => showModal('messages')}
        label="Messages"
        customText={<Picture name="ui/home_page/messages" size={7.6 * u} />}
        badge={isNew && <NoticeBadge isQuiet />}
        style={{ width: responsiveWidth(9.4), height: 10.4 * u }}
      />
    )
  },
  ({ state }) => ({ isNew: notices.messages(state) }),
)

const toOffer = props('showModal')
const PackageButton = withGame(
  toOffer,
  ({ offer, showModal }: Props<typeof toOffer> & { offer?: SpecialOffer }) =>
    offer && <OfferButton offer={offer} onPress={() => showModal('showOffer', { offer, small: true })} />,
  ({ state }) => ({ offer: state.currentOffers[0] }),
)

/** Bounces in from the right. */
function OfferButton({ offer, onPress }: { offer: SpecialOffer; onPress: () => void }) {
  const { u, responsiveWidth } = useLayout()
  const still = useReducedMotion()
  const [place] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const coming = Animated.timing(place, { toValue: 1, duration: still ? 0 : 2_000, easing: Easing.bounce, useNativeDriver })
    coming.start()
    return () => coming.stop()
  }, [place, still])
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [responsiveWidth(14), 0] })
  return (
    <Animated.View style={{ transform: [{ translateX }], marginTop: -9 * u }}>
      <Button
        kind="orange"
        onPress={onPress}
        customText={
          <>
            {offer.type === 'collar' ? (
              <Picture name={getCollarImage(offer.details.name)} size={10 * u} />
            ) : (
              <Beast beast={offer.details.img} type="face" size={11 * u} style={{ marginTop: -1.6 * u }} />
            )}
            <Label size={2.5} outline lines={2} align="center">
              {offer.title}
            </Label>
          </>
        }
        style={{
          flexDirection: 'column',
          gap: 0,
          width: responsiveWidth(9.4),
          height: 19 * u,
          borderRadius: 3.2 * u,
          paddingHorizontal: 0.6 * u,
        }}
      />
    </Animated.View>
  )
}

/** The lower bar: what is visited now and then. */
export function MenuFoot() {
  const { u, responsiveWidth } = useLayout()
  const window = useWindowPlace()
  const bar: ViewStyle = {
    ...window,
    top: undefined,
    height: 11.5 * u - window.bottom,
    backgroundColor: look.navy,
    borderTopWidth: 0.5 * u,
    borderColor: look.ink,
  }
  const row: ViewStyle = {
    position: 'absolute',
    left: responsiveWidth(1),
    right: responsiveWidth(1),
    bottom: 0.8 * u,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 1.6 * u,
    pointerEvents: 'box-none',
  }
  return (
    <>
      <View style={bar} />
      <View style={row}>
        <View style={styles.side}>
          <Messages />
          <ToChat />
          <ToTown />
          <ToMap />
        </View>
        <Season />
        <View style={styles.side}>
          <ToStore />
          <ToRankings />
          <ToQuests />
          <PackageButton />
        </View>
      </View>
    </>
  )
}

// The season stays in the middle. The distances are the same on both sides, whether there is an offer or not.
const styles = StyleSheet.create({
  side: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    columnGap: '3%',
    pointerEvents: 'box-none',
  },
})
