import { useRef, useState } from 'react'
import { FlatList, View, type ViewStyle } from 'react-native'
import { courseValues } from '../../game/courseValues'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Picture, Star, useLayout } from '../../kit'
import { useReach } from '../../kit/frames/Frame'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { now, SECOND } from '../../rules/clock'
import { openerOf } from '../../rules/modalProps'
import type { StarReward } from '../../rules/school/schoolRecords'
import { createStarsObj } from '../../rules/school/starCounts'
import { loc } from '../../rules/texts/loc'
import { GraduationNotice } from '../shared/GraduationNotice'
import { boxOfReward, CountdownToGift, RewardCaption } from './CountdownToGift'
import { secondsUntilReset } from './dailyReset'
import { RewardBox } from './RewardBox'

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
/** The next reward's part of the road shows a beginning already. */
const HEAD_START = 15
const STARS_A_LEVEL = 10
/** What stands above and below the cards, in u. */
const OTHERS = 67

/** The rewards for the stars won in Play and Learn: one for every ten. */
function StarRewards({ starRewards, useLetters, ...game }: Props<typeof fromGame> & { useLetters: boolean }) {
  const { u, height } = useLayout()
  const { aside } = useReach()
  const { stars = 0, isBW } = openerOf<'playAndLearnRewards'>(game.modalProps)
  const [{ index, percent }] = useState(() => createStarsObj(stars))
  const list = useRef<FlatList>(null)
  const owner = useOwner()
  const cardHeight = Math.min(height - OTHERS * u, 58 * u)
  const card = { width: Math.min(cardHeight * 0.77, 36 * u), height: cardHeight }
  const width = card.width + 1.4 * u
  useAtOpening(() => void owner.after(UNTIL_SCROLL, () => list.current?.scrollToOffset({ offset: Math.max(0, index - 1) * width })))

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
  const missing = (index + 1) * STARS_A_LEVEL - stars
  /** How far the road has come from the marker before this level. */
  const wayTo = (level: number) => (level <= index ? 100 : level === index + 1 ? Math.min(100, percent + HEAD_START) : 0)
  return (
    <View style={{ flex: 1, justifyContent: 'space-evenly', gap: u }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 2 * u }}>
        <Panel kind="pill" style={{ flexDirection: 'row', alignItems: 'center', gap: u, height: 8 * u, paddingHorizontal: 2.4 * u }}>
          <Star height={5.6 * u} />
          <Label size={5} weight={900}>
            {stars}
          </Label>
        </Panel>
        <View style={{ flex: 1, minWidth: 0 }}>
          {index < rows.length && (
            <Label size={3.6} color={look.mist} lines={1}>
              {missing === 1 ? '1 more star for the next prize' : `${missing} more stars for the next prize`}
            </Label>
          )}
        </View>
        <PromisedRewards language={game.language} isBW={isBW} />
      </View>
      <FlatList
        ref={list}
        horizontal
        data={rows}
        keyExtractor={({ level }) => String(level)}
        getItemLayout={(_, place) => ({ length: width, offset: width * place, index: place })}
        initialNumToRender={7}
        maxToRenderPerBatch={4}
        windowSize={3}
        showsHorizontalScrollIndicator={false}
        style={[{ flexGrow: 0, flexShrink: 0 }, aside.style]}
        contentContainerStyle={aside.contentStyle}
        renderItem={({ item }) => (
          <View style={{ width, alignItems: 'center', gap: 0.8 * u, paddingTop: u }}>
            <RewardBox
              item={item}
              isReached={item.level <= index}
              missing={item.level === index + 1 ? missing : undefined}
              pulse={item === waiting}
              {...card}
              onPress={() => press(item)}
            />
            <Milestone
              tokens={item.tokens}
              before={wayTo(item.level) * 2 - 100}
              after={item === rows.at(-1) ? 0 : wayTo(item.level + 1) * 2}
              isReached={item.level <= index}
            />
          </View>
        )}
      />
      <OtherRewards {...game} />
    </View>
  )
}

export default withGame(fromGame, StarRewards, game => ({ useLetters: courseValues(game).useLetters }))

type MilestoneProps = { tokens: number; before: number; after: number; isReached: boolean }

/** The stars that reach a reward, on a road that the stars won so far turn to gold: in percent of its way before and after. */
function Milestone({ tokens, before, after, isReached }: MilestoneProps) {
  const { u } = useLayout()
  const road: ViewStyle = { flex: 1, height: 1.8 * u, borderTopWidth: 0.35 * u, borderBottomWidth: 0.35 * u, borderColor: look.ink }
  const marker: ViewStyle = {
    position: 'absolute',
    alignSelf: 'center',
    height: 6 * u,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 0.4 * u,
    paddingHorizontal: 1.4 * u,
    borderRadius: 3 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: isReached ? look.yellow : look.navy,
  }
  return (
    <View style={{ alignSelf: 'stretch', height: 6 * u, justifyContent: 'center' }}>
      <View style={{ flexDirection: 'row' }}>
        {[before, after].map((percent, half) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the half before the marker, and the one after it.
          <View key={half} style={[road, { backgroundColor: look.pill }]}>
            <View style={{ height: '100%', width: `${Math.max(0, Math.min(100, percent))}%`, backgroundColor: look.yellow }} />
          </View>
        ))}
      </View>
      <View style={marker}>
        <Label size={3.5} weight={900} color={isReached ? look.ink : look.white}>
          {tokens}
        </Label>
        <Star height={3.8 * u} />
      </View>
    </View>
  )
}

/** What the Director promises. */
function PromisedRewards({ isBW, language }: { isBW?: boolean; language: string }) {
  const { u } = useLayout()
  const [isShown, setShown] = useState(false)
  return (
    <>
      <Button
        text={loc(isBW ? 'Speech Institute Rewards' : 'Graduation Rewards', language)}
        icon={<Picture name={isBW ? 'icons/microphone' : 'icons/chest'} size={5.6 * u} />}
        onPress={() => setShown(true)}
        style={{ minHeight: 9 * u, maxWidth: '45%', paddingHorizontal: 2 * u }}
      />
      <GraduationNotice isModalVisible={isShown} _hideModal={() => setShown(false)} voiceSwitch={isBW} />
    </>
  )
}

type OtherProps = Pick<
  Props<typeof fromGame>,
  'modalProps' | 'language' | 'countdownPrizesObj' | 'collectCountdownReward' | 'showModal' | 'setCustom'
>

/** Whatever else there is to gain: the countdown gift and the daily quests. */
function OtherRewards({ modalProps, language, showModal, ...game }: OtherProps) {
  const { u } = useLayout()
  const [reset] = useState(() => now() + secondsUntilReset() * SECOND)
  const opener = openerOf<'playAndLearnRewards'>(modalProps)
  return (
    <View style={{ flexDirection: 'row', gap: 1.6 * u }}>
      <CountdownToGift {...game} />
      <Panel style={boxOfReward(u)}>
        <Picture name="ui/home_page/quest" size={9.6 * u} />
        <RewardCaption name={loc('Daily Quests', language)} state="new ones in" />
        <TimeLeft until={reset} />
        <Button
          text="Go"
          label={loc('Daily Quests', language)}
          onPress={() => showModal('dailyQuests', { ...opener, back: 'playAndLearnRewards' })}
          showBadge={opener.isDailyQuestsPending && 'red'}
          style={{ minWidth: 13 * u }}
        />
      </Panel>
    </View>
  )
}
