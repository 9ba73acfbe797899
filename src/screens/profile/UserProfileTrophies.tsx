import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors, Label, look, Picture, useLayout } from '../../kit'
import { LeagueBadge } from '../../kit/pictures/LeagueBadge'
import { CustomCircle } from '../../kit/pictures/smallPictures'
import type { ProfileRecord } from '../../rules/contests/rankingRecords'
import { getWinsLosses, organizeSeasons } from '../../rules/contests/seasons'

type Props = { userData: Partial<ProfileRecord>; style?: StyleProp<ViewStyle> }

/** Quieter than the figure that it names. */
const CAPTION = '#b4bfee'

/** What the player has won, and the places held. */
export function UserProfileTrophies({ userData, style }: Props) {
  const { u } = useLayout()
  const { wins = 0, losses = 0, rating, tourny_league, cw_wins = '', cw_losses = '' } = userData
  const allTime = getWinsLosses(organizeSeasons(userData.season_finishes))
  const hasFought = wins + losses + allTime.wins + allTime.losses > 0
  const medals = [
    ['icons/medal-gold', userData.gold_medals],
    ['icons/medal-silver', userData.silver_medals],
    ['icons/medal-bronze', userData.bronze_medals],
  ] as const
  return (
    <View style={[styles.block, { gap: 0.4 * u }, style]}>
      <View style={[styles.boxes, { gap: 0.6 * u }]}>
        <Box title="Arena" flex={2.2} isMain={hasFought}>
          {!hasFought && <Label weight={900}>{'-'}</Label>}
          {(wins > 0 || losses > 0) && <Score title={rating ?? ''} wins={wins} losses={losses} isLarge />}
          {(allTime.wins > 0 || allTime.losses > 0) && <Score title="All Time" {...allTime} />}
        </Box>
        <Box title="Medals" flex={1.1}>
          {medals.map(([picture, count]) => (
            <View key={picture} style={[styles.stack, !count && styles.none]}>
              <Picture name={picture} size={4.2 * u} />
              <Label size={3.1} weight={900}>
                {count ?? 0}
              </Label>
            </View>
          ))}
        </Box>
        <Box title="Tourny League" wide={14}>
          <View style={styles.stack}>
            <LeagueBadge league={tourny_league} size={4.6 * u} />
            <Label size={3.1} weight={900} lines={1}>
              {tourny_league ?? ''}
            </Label>
          </View>
        </Box>
        <Box title="Clan Wars" wide={12.4}>
          <Label size={3.4} weight={900} lines={1}>{`${cw_wins}-${cw_losses}`}</Label>
        </Box>
      </View>
      <RankBadges userData={userData} />
      <EventBadges userData={userData} />
    </View>
  )
}

type BoxProps = {
  title: string
  flex?: number
  wide?: number /** The others stand beside it without a box. */
  isMain?: boolean
  children?: ReactNode
}

function Box({ title, flex = 1, wide, isMain, children }: BoxProps) {
  const { u } = useLayout()
  return (
    <View
      style={[
        styles.box,
        isMain && styles.main,
        {
          maxWidth: wide && wide * u,
          flexShrink: wide ? 1 : 0,
          flexGrow: flex,
          borderRadius: 2 * u,
          paddingHorizontal: 0.6 * u,
          paddingTop: 0.5 * u,
          paddingBottom: isMain ? 0.6 * u : 0,
        },
      ]}
    >
      <View style={[styles.caption, { height: 5.4 * u }]}>
        <Label size={2.7} weight={isMain ? 800 : 700} color={isMain ? look.white : CAPTION} align="center">
          {title}
        </Label>
      </View>
      <View style={[styles.inBox, { gap: 0.8 * u }]}>{children}</View>
    </View>
  )
}

const Score = ({ title, wins, losses, isLarge }: { title: string | number; wins: number; losses: number; isLarge?: boolean }) => (
  <View style={[styles.stack, styles.shrinks]}>
    <Label size={isLarge ? 5.4 : 3} weight={900} color={isLarge ? look.gold : look.mist} lines={1}>
      {title}
    </Label>
    <Label size={3} weight={900} lines={1}>{`${wins}-${losses}`}</Label>
  </View>
)

type BadgesProps = { userData: Partial<ProfileRecord>; size?: number }

const ranks = [
  { title: 'Top 100 Rank', letters: '100', color: colors.royalRed, field: 'global_rank' },
  { title: 'Arena Rank', letters: 'AR', color: colors.darkGreen, field: 'arena_rank' },
  { title: 'Class Rank', letters: 'CR', color: colors.buttonColor, field: 'class_rank' },
  { title: 'Login Streak', letters: 'LS', color: colors.darkBlue, field: 'login_streak' },
] as const

/** Whether there is anything to show below the scores. */
export const hasBadges = (userData: Partial<ProfileRecord>) => [...ranks, ...events].some(({ field }) => !!userData[field])

/** The places that the player holds. */
export const RankBadges = ({ userData, size = 2.7 }: BadgesProps) => (
  <View style={[styles.line, styles.spread]}>
    {ranks.map(
      ({ field, letters, ...badge }) =>
        !!userData[field] && (
          <Plate
            key={field}
            {...badge}
            sign={letters}
            value={userData[field]}
            size={size}
            isTop={field !== 'login_streak' && Number(userData[field]) <= 3}
          />
        ),
    )}
  </View>
)

const events = [
  { title: 'Monthly', field: 'monthly_event_wins' },
  { title: 'Weekly', field: 'weekly_event_wins' },
  { title: 'Exams', field: 'exam_wins' },
  { title: 'The League', field: 'league_wins' },
] as const

/** How often the player has won each kind of event. */
export function EventBadges({ userData, size = 2.7 }: BadgesProps) {
  const won = events.filter(({ field }) => !!userData[field])
  if (won.length === 0) return null
  return (
    <View style={[styles.line, styles.spread]}>
      {won.map(({ title, field }) => (
        <Plate key={field} title={title} value={userData[field]!} size={size} />
      ))}
    </View>
  )
}

type PlateProps = {
  title: string
  value: number | string
  size: number
  /** Of the caption. */
  lines?: number
  /** Without letters a trophy stands there. */
  sign?: string
  /** A place among the first three. */
  isTop?: boolean
  color?: string
}

/** A number on a dark plate, with its sign at the left end and a caption above. */
export function Plate({ title, value, size, lines = 1, sign, isTop, color = look.red }: PlateProps) {
  const { u } = useLayout()
  const height = size * 1.8 * u
  const plate: ViewStyle = {
    height: height * 0.8,
    minWidth: height * 2,
    marginLeft: -height * 0.4,
    paddingLeft: height * 0.55,
    paddingRight: 1.2 * u,
    borderRadius: 1.6 * u,
    backgroundColor: look.well,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={[styles.stack, styles.quarter]}>
      <Label size={size} weight={700} color={CAPTION} lines={lines} align="center">
        {title}
      </Label>
      <View style={[styles.line, { height }]}>
        <View style={styles.sign}>
          {sign ? <CustomCircle height={height} text={sign} color={color} /> : <Picture name="ui/trophy" size={height} />}
        </View>
        <View style={plate}>
          <Label size={size * 1.1} weight={900} color={isTop ? look.gold : look.white} lines={1}>
            {value}
          </Label>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { justifyContent: 'space-between' },
  line: { flexDirection: 'row', alignItems: 'center' },
  // Without badges below them they share the height.
  boxes: { flexDirection: 'row', flexGrow: 1 },
  spread: { justifyContent: 'space-around', alignItems: 'flex-end' },
  stack: { alignItems: 'center' },
  none: { opacity: 0.5 },
  shrinks: { flexShrink: 1, minWidth: 0 },
  quarter: { flex: 1, minWidth: 0 },
  sign: { zIndex: 1 },
  // As wide as its figures need: the others share what is left.
  box: { minWidth: 0, alignItems: 'center' },
  main: { backgroundColor: '#38428c' },
  caption: { justifyContent: 'center' },
  inBox: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
})
