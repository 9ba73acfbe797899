import { memo, useCallback, useRef, useState } from 'react'
import { FlatList, type ListRenderItem, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import type { GameView } from '../../game/withGame'
import { Label, look, Picture, useLayout } from '../../kit'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { useDrawn } from '../../kit/motion/useDrawn'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import type { PassLevel, SeasonRecord, SeasonRow } from '../../rules/rewards/rewardRecords'
import { isSpecial, levelIn } from '../../rules/rewards/seasonLevel'
import { ExtraRewards } from './ExtraRewards'
import { type BoxState, SeasonRewardBox } from './SeasonRewardBox'
import { Road, roadHeight, roadLine, WalkingBeast, walkerSize } from './SeasonRoad'

type Props = { season: SeasonRecord; points: number /** The player's, by its kind. */; beast: string } & Pick<
  GameView,
  'collectSeasonReward' | 'collectExtraReward' | 'setCustom'
>

const UNTIL_SCROLL = 800
/** The list opens so many rows before the player's place, and then scrolls there. */
const RUN_UP = 4
const HEAD_START = 15
/** The beast covers the number of no stone: between two of them it has this much of the way to move. */
const NEAR_STONES = 0.4
type Side = 'paid' | 'free'
const sides: readonly Side[] = ['paid', 'free']

/** A road with a reward above and below each of its stones. The player's beast stands where the points have led. */
export function SeasonRewardTrack({
  season,
  points,
  beast,
  collectSeasonReward,
  collectExtraReward: extraRewardsPressHandler,
  setCustom,
}: Props) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const owner = useOwner()
  const list = useRef<FlatList>(null)
  const rows = season.rewards
  const level = levelIn(season, points)
  const size = Math.min(responsiveHeight(25), 36 * u)
  const width = size + 2.4 * u
  const names = responsiveWidth(15)
  /** The beast sets out here. */
  const start = names + 0.6 * walkerSize(u)
  const isDrawn = useDrawn()
  const [firstRow] = useState(() => Math.max(0, Math.min(level.index, rows?.length ?? 0) - 1 - RUN_UP))

  useAtOpening(() => {
    owner.after(UNTIL_SCROLL, () => list.current?.scrollToOffset({ offset: Math.max(0, level.index - 1) * width }))
  })

  const collect = useCallback(
    (row: number, side: Side) => {
      if (!collectSeasonReward(row, side)) setCustom('showAlert', "You haven't unlocked this reward yet.")
    },
    [collectSeasonReward, setCustom],
  )

  if (!rows) return null
  const waiting = (side: Side) => rows.find(row => row.level <= level.index && row[side] && !row[side].collected)?.level
  const first = { paid: waiting('paid'), free: waiting('free') }
  const draw: ListRenderItem<SeasonRow> = ({ item, index }) => (
    <Column
      row={item}
      place={index}
      reached={level.index}
      before={shareOf(level, index)}
      after={index + 1 < rows.length ? shareOf(level, index + 1) : Number(level.index >= rows.length)}
      pulses={first.paid === item.level ? (first.free === item.level ? 'both' : 'paid') : first.free === item.level ? 'free' : undefined}
      beast={index === level.index ? beast : undefined}
      size={size}
      width={width}
      collect={collect}
    />
  )
  return (
    <View style={styles.fill}>
      <FlatList
        ref={list}
        horizontal
        data={rows}
        keyExtractor={row => String(row.level)}
        renderItem={draw}
        extraData={level.index}
        getItemLayout={(_, index) => ({ length: width, offset: start + width * index, index })}
        initialScrollIndex={firstRow}
        initialNumToRender={Math.ceil(responsiveWidth(85) / width)}
        maxToRenderPerBatch={6}
        windowSize={5}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ paddingLeft: start, paddingRight: 2 * u }}
        ListFooterComponent={
          // It stands at the end of a long way.
          isDrawn ? (
            <ExtraRewards
              season={season}
              level={level}
              beast={level.index >= rows.length ? beast : undefined}
              size={size}
              width={width}
              onPress={extraRewardsPressHandler}
            />
          ) : null
        }
        ListFooterComponentStyle={styles.footer}
      />
      <View style={[styles.names, { width: names, height: 2 * size + roadHeight(u) }]}>
        <BandName text="BRIGHTWAY" picture="ui/home_page/scroll-icon" color={buttonKinds.purple} height={size} />
        <BandName text="FREE" picture="icons/gift" color="#3f84e8" height={size} />
      </View>
    </View>
  )
}

/** How much of the road to a row is golden, from 0 to 1. */
function shareOf({ index, percent }: PassLevel, place: number): number {
  if (place !== index) return Number(place < index)
  return Math.min(1, (percent + HEAD_START) / 100)
}

type ColumnProps = {
  row: SeasonRow
  place: number
  reached: number
  /** Golden shares of the road to this row, and of the road from it to the next one. */
  before: number
  after: number
  pulses?: Side | 'both'
  /** Stands on the way to this row. */
  beast?: string
  size: number
  width: number
  collect: (level: number, side: Side) => void
}

const Column = memo(({ row, place, reached, before, after, pulses, beast, size, width, collect }: ColumnProps) => {
  const { u } = useLayout()
  const stateOf = (side: Side): BoxState => {
    if (row[side]?.collected) return 'collected'
    if (row.level <= reached) return 'waiting'
    return place === reached ? 'next' : 'locked'
  }
  const [above, below] = sides.map(side => {
    const reward = row[side]
    return (
      <View key={side} style={{ height: size, alignItems: 'center' }}>
        {reward && (
          <SeasonRewardBox
            reward={reward}
            side={side}
            state={stateOf(side)}
            isTreasure={isSpecial(place)}
            pulses={pulses === side || pulses === 'both'}
            size={size}
            onPress={() => collect(row.level, side)}
          />
        )}
      </View>
    )
  })
  const isNext = place === reached
  const stone = (isNext ? 9.4 : 7.4) * u
  const circle: ViewStyle = {
    position: 'absolute',
    top: roadLine(u) - stone / 2,
    width: stone,
    height: stone,
    borderRadius: stone,
    borderWidth: (isNext ? 0.9 : 0.55) * u,
    borderColor: isNext ? '#ffe7b0' : look.ink,
    backgroundColor: place < reached ? look.yellow : '#3b2f8c',
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={[styles.column, { width }]}>
      {above}
      <View style={[styles.road, { height: roadHeight(u), zIndex: 1 }]}>
        <Road
          share={place ? Math.max(0, before * 2 - 1) : before}
          begins={!place}
          style={{ left: place ? 0 : -0.6 * walkerSize(u), right: width / 2 }}
        />
        <Road share={Math.min(1, after * 2)} style={{ left: width / 2, right: 0 }} />
        <View style={circle}>
          <Label size={isNext ? 4.2 : 3.6} weight={900} color={place < reached ? look.ink : look.white}>
            {place + 1}
          </Label>
        </View>
        {beast && <WalkingBeast beast={beast} middle={(Math.min(Math.max(before, NEAR_STONES), 1 - NEAR_STONES) - 0.5) * width} />}
      </View>
      {below}
    </View>
  )
})

function BandName({ text, picture, color, height }: { text: string; picture: PictureName; color: string; height: number }) {
  const { u } = useLayout()
  const face: ViewStyle = {
    ...buttonFace(color, u),
    height,
    paddingHorizontal: 1.4 * u,
    borderLeftWidth: 0,
    borderTopRightRadius: 2.6 * u,
    borderBottomRightRadius: 2.6 * u,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={face}>
      <Picture name={picture} size={height * 0.5} />
      <Label size={4.2} outline lines={1}>
        {text}
      </Label>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, justifyContent: 'center' },
  column: { justifyContent: 'center' },
  road: { alignItems: 'center', pointerEvents: 'none' },
  names: { position: 'absolute', left: 0, justifyContent: 'space-between', pointerEvents: 'none' },
  footer: { justifyContent: 'center' },
})
