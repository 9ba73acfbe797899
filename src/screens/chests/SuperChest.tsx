import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { Game } from '../../game/game'
import { type Props, props, withGame } from '../../game/withGame'
import { BeastHeader, Button, Label, look, Panel, Picture, Rays, Scenery, useLayout, useReducedMotion, VectorAnimation } from '../../kit'
import { BeastRarityLabel } from '../../kit/beasts/BeastRarityLabel'
import { Empty } from '../../kit/frames/Empty'
import { ease, useNativeDriver } from '../../kit/motion/easing'
import { goOnIn } from '../../platform/focus'
import { edge, useWindowPlace } from '../../platform/safeArea'
import type { PossibleReward } from '../../requests/superChests'
import type { BeastRecord, CollarRecord } from '../../rules/beasts/beastRecords'
import { screenOpenerOf } from '../../rules/screenProps'
import { loc } from '../../rules/texts/loc'
import { ChestPrize } from './ChestPrize'
import { SuperChestOpening } from './SuperChestOpening'
import { TenRewards } from './TenRewards'
import { useSuperChest } from './useSuperChest'

const IN_BULK = 10
const NOT_NOW = '#5f5a85'

const fromGame = props('superChests', 'language', 'gameScreenProps', 'setScreen', 'setCustom', 'showModal')

/** The richest chests of the game, opened one by one or ten at once. */
function SuperChest({ game, superChests, language, gameScreenProps, ...operations }: Props<typeof fromGame> & { game: Game }) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const { view, fetchChests, open } = useSuperChest(game)
  const { rewards, possible, isBulk, isLoading, isOpened, hasConfetti, showsNext, showsFinish, newcomer } = view
  const reward = isBulk ? undefined : rewards?.[0]
  const leave = () => {
    const { isExplore, type } = screenOpenerOf<'superChest'>(gameScreenProps)
    operations.setScreen(isExplore ? 'adventure' : type === 'playAndLearn' ? 'playAndLearn' : 'mainMenu')
    operations.setCustom('ignoreSuperChests', true)
  }
  const floor: ViewStyle = { position: 'absolute', left: 0, right: 0, alignItems: 'center' }
  const button: ViewStyle = { height: 11 * u }
  const canOpen = !isOpened && (!!rewards || isLoading)
  const hasMany = superChests >= IN_BULK
  const isMissing = superChests === 0 && !canOpen && !rewards
  const screen = useRef<View>(null)
  useEffect(() => {
    if (showsFinish) goOnIn(screen.current)
  }, [showsFinish])
  return (
    <View ref={screen} style={styles.screen}>
      <Scenery name="cabin" dim />
      <View style={[StyleSheet.absoluteFill, styles.middle]}>
        <View style={[useWindowPlace(), styles.night]} />
        {!isMissing && <Rays size={responsiveWidth(125)} color="#ffe9a0" opacity={0.16} turning />}
      </View>
      {isBulk ? (
        <View style={[floor, { top: Math.max(responsiveHeight(7), responsiveHeight(42) - 35.5 * u) }]}>
          <TenRewards
            rewards={rewards}
            isOpened={isOpened}
            showSpirit={details => operations.showModal('nftSpirit', { small: true, details })}
          />
        </View>
      ) : (
        <View style={[floor, isMissing && styles.beside, { bottom: responsiveHeight(22) - 7.5 * u }]}>
          {isMissing && (
            <View style={{ width: 118 * u, marginBottom: 3.6 * u, marginRight: -13 * u, zIndex: 1 }}>
              <Empty large text="No super chests left. Daily quests and new grades bring more." />
            </View>
          )}
          <SuperChestOpening key={view.round} reward={reward} isOpened={isOpened} isMissing={isMissing} />
        </View>
      )}
      {hasConfetti && (
        <View style={[StyleSheet.absoluteFill, styles.still]}>
          <VectorAnimation name="confetti-cannons" />
        </View>
      )}
      {canOpen && !isBulk && possible.length > 0 && <PossibleRewards rewards={possible} title={loc('Possible Rewards', language)} />}
      {newcomer && <Newcomer beast={newcomer} />}
      {showsNext && reward?.type === 'collar' && reward.collar && <NewCollar collar={reward.collar} />}
      {canOpen && (
        <View style={[floor, { bottom: responsiveHeight(3.4) }]}>
          <Button
            kind="green"
            size="big"
            text={isLoading ? 'Loading' : loc(isBulk ? 'Open Chests' : 'Open Chest', language)}
            onPress={open}
            style={{ width: 66 * u, height: 13 * u }}
          />
        </View>
      )}
      {showsFinish && (
        <Button
          kind={isMissing ? 'green' : 'blue'}
          size="big"
          text={loc('Finish', language)}
          onPress={leave}
          style={[button, styles.foot, { left: responsiveWidth(3), width: 38 * u, bottom: responsiveHeight(3.4) }]}
        />
      )}
      {showsNext && !canOpen && (
        <View style={[styles.foot, styles.row, { right: responsiveWidth(3), bottom: responsiveHeight(3.4), gap: 2 * u }]}>
          <View style={[styles.centred, { gap: 1.4 * u }]}>
            <Label size={3.2} color={look.mist}>
              {loc('Bulk Open Chests', language)}
            </Label>
            <Button
              kind="purple"
              color={hasMany ? undefined : NOT_NOW}
              text={loc('Open 10', language)}
              textStyle={{ color: hasMany ? look.gold : look.white, fontSize: 4.6 * u }}
              onPress={() => hasMany && fetchChests(10)}
              style={[button, { width: 29 * u }]}
            />
          </View>
          <View style={[styles.centred, { gap: 1.4 * u }]}>
            <Panel kind="pill" style={{ gap: u, paddingHorizontal: 2 * u, height: 7 * u }}>
              <Picture name="icons/super_chest" size={5.6 * u} />
              <Label size={3.2} weight={900}>{`${loc('Super Chests', language)}: ${superChests}`}</Label>
            </Panel>
            {superChests > 0 && (
              <Button
                kind="green"
                size="big"
                text={loc('Next Chest', language)}
                textStyle={{ fontSize: 5 * u }}
                onPress={() => fetchChests(1)}
                style={[button, { width: 38 * u }]}
              />
            )}
          </View>
        </View>
      )}
    </View>
  )
}

export default withGame(fromGame, SuperChest, game => ({ game }))

function PossibleRewards({ rewards, title }: { rewards: readonly PossibleReward[]; title: string }) {
  const { u, responsiveHeight } = useLayout()
  return (
    <FadeUp style={{ position: 'absolute', top: responsiveHeight(3), alignSelf: 'center' }}>
      <Panel kind="night" style={[styles.centred, { paddingHorizontal: 4.4 * u, paddingVertical: 1.6 * u, gap: u }]}>
        <Label size={3.4} weight={900} color={look.gold}>
          {title}
        </Label>
        <View style={[styles.row, { alignItems: 'center', gap: 4.4 * u }]}>
          {rewards.map(reward => (
            <ChestPrize key={reward.type} reward={reward} size={(reward.type === 'beast' ? 11.5 : 9) * u} inLine />
          ))}
        </View>
      </Panel>
    </FadeUp>
  )
}

function Newcomer({ beast }: { beast: BeastRecord }) {
  const layout = useLayout()
  return (
    <Beside>
      <BeastHeader curBeast={beast} points={0} layout={layout} rarityIcon />
      <BeastRarityLabel img={beast.img} />
    </Beside>
  )
}

const NewCollar = ({ collar }: { collar: CollarRecord }) => {
  const { u } = useLayout()
  return (
    <Beside>
      <Panel kind="night" style={[styles.centred, { padding: 2.4 * u, gap: 0.8 * u }]}>
        <Label size={4.4} weight={900} align="center" lines={2}>
          {collar.name}
        </Label>
        <Label size={3.6}>{`Attack: +${collar.attack}`}</Label>
        <Label size={3.6}>{`Life: +${collar.life}`}</Label>
      </Panel>
    </Beside>
  )
}

/** Tells about the reward, on its left. */
function Beside({ children }: { children: React.ReactNode }) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  return (
    <FadeUp
      style={[styles.centred, { position: 'absolute', left: responsiveWidth(3), top: responsiveHeight(26), width: 50 * u, gap: 2 * u }]}
    >
      {children}
    </FadeUp>
  )
}

/** Appears once and comes up a little. */
function FadeUp({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { u } = useLayout()
  const still = useReducedMotion()
  const [shown] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const coming = Animated.timing(shown, { toValue: 1, duration: 500, easing: ease, useNativeDriver })
    coming.start()
    return () => coming.stop()
  }, [shown])
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [still ? 0 : 6 * u, 0] })
  return <Animated.View style={[style, { opacity: shown, transform: [{ translateY }] }]}>{children}</Animated.View>
}

const styles = StyleSheet.create({
  screen: { flex: 1, ...edge },
  still: { pointerEvents: 'none' },
  beside: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center' },
  middle: { alignItems: 'center', justifyContent: 'center', ...edge, pointerEvents: 'none' },
  night: { backgroundColor: '#3a1c78', opacity: 0.5 },
  centred: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  foot: { position: 'absolute' },
})
