import { type ReactNode, type Ref, useMemo } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Picture, Rays, Sign, SpringWrapper, useLayout, useTexts } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { buttonKinds } from '../../kit/buttons/buttonLook'
import { GradeProgressBar } from '../../kit/progress/GradeProgressBar'
import { Captured } from '../../platform/captured'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import type { ProfileRecord } from '../../rules/contests/rankingRecords'
import { setCommas } from '../../rules/texts/numberTexts'
import { beganWhen, Fact } from './ProfileStatistics'
import { type Fighter, fightersOf, kindOf } from './readProfile'
import { EventBadges, RankBadges } from './UserProfileTrophies'

const BAND = '#2c58b9'
const PANEL = 'rgb(13, 34, 78)'

type Props = { ref: Ref<View>; profile: ProfileRecord; course: string; openClan: () => void }

/** All that makes a player proud, as high as the screen. */
export function ProfileCard({ ref, profile, course, openClan }: Props) {
  const { u } = useLayout()
  const kind = kindOf(profile)
  const card: ViewStyle = { width: 70 * u, height: 100 * u, borderRadius: 4 * u, borderWidth: 1.2 * u, borderColor: '#ffcf5a' }
  return (
    <Captured ref={ref} style={[styles.card, card]}>
      <View style={[styles.head, { height: 11.6 * u, gap: 1.4 * u, borderBottomWidth: 0.6 * u }]}>
        {kind && <Beast beast={kind} type="faceProfile" size={9.6 * u} />}
        <Label size={6.4} outline lines={1} verbatim>
          {profile.username}
        </Label>
      </View>
      <Sky profile={profile} course={course} />
      <View style={[styles.panels, { padding: 0.9 * u, gap: 0.9 * u, borderTopWidth: 0.6 * u }]}>
        <Facts profile={profile} openClan={openClan} />
        <Trophies profile={profile} />
      </View>
    </Captured>
  )
}

const stars: [left: number, top: number, size: number][] = [
  [6, 5, 0.5],
  [12, 15, 0.4],
  [9, 24, 0.6],
  [20, 3, 0.4],
  [52, 6, 0.6],
  [60, 3, 0.4],
  [63, 13, 0.6],
  [57, 20, 0.4],
]

/** The line-up in a row, the strongest before the others. */
function Sky({ profile, course }: { profile: ProfileRecord; course: string }) {
  const { u } = useLayout()
  const fighters = useMemo(() => fightersOf(profile), [profile])
  const hasMain = fighters.some(({ slot }) => slot === 0)
  return (
    <View style={[styles.sky, { height: 43 * u }]}>
      <View style={{ position: 'absolute', left: -21 * u, top: -30 * u }}>
        <Rays size={110 * u} color="#c9a6ff" opacity={0.2} />
      </View>
      {stars.map(([left, top, size]) => (
        <View
          key={left}
          style={[styles.star, { left: left * u, top: top * u, width: size * u, height: size * u, borderRadius: size * u }]}
        />
      ))}
      {hasMain && <View style={[styles.ground, { height: 8 * u }]} />}
      <Picture name="logo-text" style={{ position: 'absolute', left: 14 * u, top: 4 * u, width: 40 * u, height: 9.4 * u, opacity: 0.7 }} />
      <Label size={3.6} outline align="center" color="rgb(244, 193, 109)" style={[styles.course, { top: 1 * u }]}>
        {course}
      </Label>
      <View style={[styles.lineup, { paddingBottom: 1.2 * u }]}>
        {fighters.map(fighter => (
          <Standing key={fighter.slot} {...fighter} />
        ))}
      </View>
    </View>
  )
}

/** Of the card's height, by the place in the line-up: each beast is wider than its room, and covers those farther out. */
const sizes = [
  { high: 28, room: 21 },
  { high: 20, room: 13 },
  { high: 20, room: 13 },
  { high: 15, room: 10 },
  { high: 15, room: 10 },
]

function Standing({ beast: { img, level }, slot }: Fighter) {
  const { u } = useLayout()
  const texts = useTexts()
  const { high, room } = sizes[slot]!
  const isMain = slot === 0
  // Those on the right look outwards, so that no face is hidden.
  const isRight = slot === 2 || slot === 4
  const plate: ViewStyle = {
    marginTop: 1 * u,
    paddingHorizontal: 1.2 * u,
    borderRadius: 1.2 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: isMain ? buttonKinds.orange : buttonKinds.deepBlue,
  }
  return (
    <View style={[styles.standing, { zIndex: 5 - slot, width: room * u }]}>
      <StandingBeast beast={img} size={high * u} reverse={isRight} />
      <View style={plate}>
        <Label size={2.9} outline={isMain} weight={900}>
          {isMain ? `${level} ${texts(getBeastInfo('name', img))}` : level}
        </Label>
      </View>
    </View>
  )
}

function Facts({ profile, openClan }: Pick<Props, 'profile' | 'openClan'>) {
  const { u } = useLayout()
  const { clan } = profile
  const row = (left: ReactNode, right: ReactNode) => (
    <View style={styles.row}>
      {left}
      {right}
    </View>
  )
  return (
    <View style={[styles.panel, { borderRadius: 2 * u, padding: 1.1 * u, gap: 0.3 * u }]}>
      <GradeProgressBar grade={profile.grade} height={3.8 * u} textStyle={{ fontSize: 2.4 * u }} />
      {row(
        <Fact size={2.5} name="Total Correct:" value={setCommas(profile.questions_answered_correctly ?? 0)} />,
        <Fact size={2.5} name="Grade:" value={profile.grade ?? ''} />,
      )}
      {row(
        <Fact size={2.5} name="Likes:" value={setCommas(profile.likes ?? 0)} />,
        <Fact size={2.5} name="Beast Dex:" value={profile.beast_dex ?? 0} />,
      )}
      {row(
        clan ? (
          <SpringWrapper onPress={openClan} label={`Clan: ${clan}`} exact myStyle={[styles.link, { gap: 0.6 * u }]}>
            <Fact size={2.5} name="Clan:" value={clan} verbatim />
            <Sign name="share" size={2} color={look.gold} outline={false} />
          </SpringWrapper>
        ) : (
          <View />
        ),
        <Fact size={2.5} name="Mastered:" value={setCommas(profile.words_mastered ?? 0)} />,
      )}
      {row(
        <Fact size={2.5} name="Began:" value={beganWhen(profile)} />,
        <Fact size={2.5} name="Longest Streak:" value={profile.longest_streak ?? 0} />,
      )}
    </View>
  )
}

/** Their captions are smaller than any text on a screen may be: the picture is looked at by itself. */
function Trophies({ profile }: { profile: ProfileRecord }) {
  const { u } = useLayout()
  const { rating = '', wins = '', losses = '', cw_wins = '', cw_losses = '' } = profile
  const box: ViewStyle = { ...styles.box, gap: u, borderRadius: 1.2 * u, height: 4.7 * u }
  const score = (text: string, color?: string) => (
    <Label size={3.1} weight={900} color={color}>
      {text}
    </Label>
  )
  return (
    <View style={[styles.panel, styles.fill, { borderRadius: 2 * u }]}>
      <View style={[styles.trophies, { padding: 1.4 * u }]}>
        <View style={[styles.row, { gap: u }]}>
          <View style={box}>
            <Label size={3.1}>Arena</Label>
            {score(String(rating), look.gold)}
            {score(`${wins}-${losses}`)}
          </View>
          <View style={box}>
            <Label size={3.1}>Clan Wars</Label>
            {score(`${cw_wins}-${cw_losses}`)}
          </View>
        </View>
        <RankBadges userData={profile} size={2.6} />
        <EventBadges userData={profile} size={2.6} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', backgroundColor: BAND },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', borderColor: look.ink },
  sky: { overflow: 'hidden', backgroundColor: '#5d3fae' },
  star: { position: 'absolute', backgroundColor: look.white },
  ground: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: 'rgba(156, 156, 156, 0.7)' },
  course: { position: 'absolute', left: 0, right: 0 },
  lineup: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center' },
  standing: { alignItems: 'center' },
  panels: { flex: 1, borderColor: look.ink },
  panel: { backgroundColor: PANEL },
  fill: { flex: 1, overflow: 'hidden' },
  trophies: {
    position: 'absolute',
    width: '125%',
    height: '125%',
    transform: [{ scale: 0.8 }],
    transformOrigin: 'left top',
    justifyContent: 'space-between',
  },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  link: { flexDirection: 'row', alignItems: 'center' },
  box: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', backgroundColor: look.pill },
})
