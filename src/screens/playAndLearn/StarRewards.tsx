import { useEffect, useRef, useState } from 'react'
import { FlatList, View, type ViewStyle } from 'react-native'
import { courseValues } from '../../game/courseValues'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Picture, Star, useLayout } from '../../kit'
import { Fill } from '../../kit/progress/Bar'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { useOwner } from '../../platform/owner'
import { wheelSideways } from '../../platform/wheelSideways'
import { now, SECOND } from '../../rules/clock'
import type { StarReward } from '../../rules/school/schoolRecords'
import { createStarsObj } from '../../rules/school/starCounts'
import { loc } from '../../rules/texts/loc'
import { GraduationNotice } from '../shared/GraduationNotice'
import { CountdownToGift } from './CountdownToGift'
import { secondsUntilReset } from './dailyReset'
import { RewardBox } from './RewardBox'

type Opener = { stars?: number; isDailyQuestsPending?: boolean; isBW?: boolean }

const fromGame = props(
  'modalProps',
  'starRewards',
  'language',
  'countdownPrizesObj',
  'collectCountdownReward',
  'showModal',
  'setRewards',
  'showArrival',
  'setCustom',
)

/** Without letters there are no stars for the rows behind it. */
const LAST_WITHOUT_LETTERS = 78
const UNTIL_SCROLL = 800
/** The next reward's part of the bar shows a beginning already. */
const HEAD_START = 15

/** The rewards for the stars won in Play and Learn: one for every ten. */
function StarRewards({ starRewards, useLetters, ...game }: Props<typeof fromGame> & { useLetters: boolean }) {
  const { u, responsiveHeight } = useLayout()
  const { stars = 0, isBW }: Opener = game.modalProps || {}
  const [{ index, percent }] = useState(() => createStarsObj(stars))
  const list = useRef<FlatList>(null)
  const [wheel] = useState(() => wheelSideways(() => list.current))
  const owner = useOwner()
  const side = Math.min(responsiveHeight(35), 41 * u)
  const width = side + responsiveHeight(1)
  // biome-ignore lint/correctness/useExhaustiveDependencies: it goes to the player's place once, when it opens.
  useEffect(() => void owner.after(UNTIL_SCROLL, () => list.current?.scrollToOffset({ offset: Math.max(0, index - 1) * width })), [])

  const rows = starRewards.filter(({ reward }) => reward).slice(0, useLetters ? undefined : LAST_WITHOUT_LETTERS)
  const waiting = rows.find(({ level, reward }) => level <= index && !reward.collected)
  const press = ({ level, reward }: StarReward) => {
    if (level > index) {
      game.setCustom('showModalAlert', loc("You haven't unlocked this reward yet.", game.language))
      return
    }
    // It counts as collected before it is given, so that one save holds both.
    const collected = { ...reward, collected: true }
    game.setCustom(
      'starRewards',
      starRewards.map(row => (row.level === level ? { ...row, reward: collected } : row)),
    )
    game.setRewards(reward, false, 'brightway')
    if (reward.type === 'beast') game.showArrival()
  }
  return (
    <View style={{ flex: 1, flexDirection: 'row', gap: 2 * u }}>
      <SidePanel {...game} isBW={isBW} />
      <View style={{ flex: 1, minWidth: 0, justifyContent: 'space-evenly' }} {...wheel}>
        <View style={{ flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', gap: 0.8 * u }}>
          <Label size={5} outline>
            {stars}
          </Label>
          <Star height={6 * u} />
        </View>
        <FlatList
          ref={list}
          horizontal
          data={rows}
          keyExtractor={({ level }) => String(level)}
          getItemLayout={(_, place) => ({ length: width, offset: width * place, index: place })}
          initialNumToRender={5}
          maxToRenderPerBatch={4}
          windowSize={3}
          style={{ flexGrow: 0 }}
          renderItem={({ item }) => (
            <View style={{ width, alignItems: 'center', gap: 1.6 * u, paddingVertical: u }}>
              <RewardBox item={item} isReached={item.level <= index} pulse={item === waiting} height={side} onPress={() => press(item)} />
              <Segment
                tokens={item.tokens}
                percent={item.level <= index ? 100 : item.level === index + 1 ? percent + HEAD_START : 0}
                isReached={item.level <= index}
              />
            </View>
          )}
        />
      </View>
    </View>
  )
}

export default withGame(fromGame, StarRewards, game => ({ useLetters: courseValues(game).useLetters }))

/** The bar below a reward, and the stars that reach it. */
function Segment({ tokens, percent, isReached }: { tokens: number; percent: number; isReached: boolean }) {
  const { u } = useLayout()
  const bar: ViewStyle = {
    height: 4 * u,
    borderTopWidth: 0.4 * u,
    borderBottomWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
  }
  const marker: ViewStyle = {
    position: 'absolute',
    right: 0,
    top: -1.6 * u,
    height: 7.2 * u,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 0.4 * u,
    paddingHorizontal: 1.2 * u,
    borderRadius: 4 * u,
    borderWidth: 0.45 * u,
    borderColor: look.ink,
    backgroundColor: isReached ? look.yellow : '#4a4f68',
  }
  return (
    <View style={{ alignSelf: 'stretch', paddingVertical: 1.6 * u }}>
      <View style={[bar, { overflow: 'hidden' }]}>
        <Fill value={percent} kind="gold" full={percent >= 100} />
      </View>
      <View style={marker}>
        <Label size={3.6} weight={900} color={isReached ? look.ink : look.white}>
          {tokens}
        </Label>
        <Star height={4 * u} won={isReached} />
      </View>
    </View>
  )
}

type SideProps = Pick<
  Props<typeof fromGame>,
  'modalProps' | 'language' | 'countdownPrizesObj' | 'collectCountdownReward' | 'showModal' | 'setCustom'
> & { isBW?: boolean }

/** Whatever else there is to gain: the Director's promises, the daily quests and the countdown gift. */
function SidePanel({ isBW, modalProps, language, showModal, ...game }: SideProps) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const [isModalVisible, setModalVisible] = useState(false)
  const [reset] = useState(() => now() + secondsUntilReset() * SECOND)
  const { isDailyQuestsPending }: Opener = modalProps || {}
  return (
    <View style={{ width: responsiveWidth(25), gap: 1.4 * u }}>
      <Button
        kind="deepBlue"
        text={loc(isBW ? 'Speech Institute Rewards' : 'Graduation Rewards', language)}
        icon={<Picture name={isBW ? 'icons/microphone' : 'icons/chest'} size={5.6 * u} />}
        onPress={() => setModalVisible(true)}
        textStyle={{ fontSize: 2.9 * u }}
        style={{ paddingHorizontal: u }}
      />
      <Panel style={{ flex: 1, maxHeight: responsiveHeight(60), alignItems: 'center', justifyContent: 'space-evenly', padding: 1.4 * u }}>
        <Button
          text={loc('Daily Quests', language)}
          onPress={() => showModal('dailyQuests', { ...(modalProps || {}), back: 'playAndLearnRewards' })}
          showBadge={isDailyQuestsPending && 'red'}
          style={{ alignSelf: 'stretch' }}
        />
        <TimeLeft until={reset} />
        <CountdownToGift {...game} size={responsiveHeight(20)} />
      </Panel>
      <GraduationNotice isModalVisible={isModalVisible} _hideModal={() => setModalVisible(false)} voiceSwitch={isBW} />
    </View>
  )
}
