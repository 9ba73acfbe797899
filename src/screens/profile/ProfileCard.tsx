import { type Ref, useMemo } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Picture, Rays, Sign, SpringWrapper, useLayout, useTexts } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { buttonKinds } from '../../kit/buttons/buttonLook'
import { GradeProgressBar } from '../../kit/progress/GradeProgressBar'
import { Captured } from '../../platform/captured'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import type { ProfileRecord } from '../../rules/contests/rankingRecords'
import { withCommas } from '../../rules/texts/numberTexts'
import { beganWhen, Count, Fact } from './ProfileStatistics'
import { type Fighter, fightersOf, mainKindOf } from './readProfile'
import { EventBadges, hasBadges, RankBadges } from './UserProfileTrophies'

const BAND = '#2c58b9'

type Props = { ref: Ref<View>; profile: Partial<ProfileRecord>; course: string; openClan: () => void }

/** All that makes a player proud, as high as the screen. */
export function ProfileCard({ ref, profile, course, openClan }: Props) {
  const { u } = useLayout()
  const kind = mainKindOf(profile)
  const card: ViewStyle = { width: 70 * u, height: 100 * u, borderRadius: 4 * u, borderWidth: 1.2 * u, borderColor: '#ffcf5a' }
  return (
    <Captured ref={ref} style={[styles.card, card]}>
      <View style={[styles.head, { height: 10.6 * u, gap: 1.4 * u, borderBottomWidth: 0.6 * u }]}>
        {kind && <Beast beast={kind} type="faceProfile" size={8.8 * u} />}
        <Label size={6.4} outline lines={1} verbatim>
          {profile.username}
        </Label>
      </View>
      <Sky profile={profile} course={course} />
      <View style={[styles.panels, hasBadges(profile) && styles.grow, { padding: 0.9 * u, gap: 0.9 * u, borderTopWidth: 0.6 * u }]}>
        <Facts profile={profile} openClan={openClan} />
        <Trophies profile={profile} />
      </View>
    </Captured>
  )
}

/** The line-up in a row, the strongest before the others. */
function Sky({ profile, course }: { profile: Partial<ProfileRecord>; course: string }) {
  const { u } = useLayout()
  const fighters = useMemo(() => fightersOf(profile), [profile])
  return (
    <View style={[styles.sky, hasBadges(profile) ? { height: 36.4 * u } : styles.grow]}>
      <Picture name="meadow" fit="cover" style={StyleSheet.absoluteFill} />
      <View style={{ position: 'absolute', left: -21 * u, top: -32 * u }}>
        <Rays size={110 * u} color="#fffbe0" opacity={0.34} />
      </View>
      <Picture name="logo-text" style={{ position: 'absolute', left: 13 * u, top: 2.7 * u, width: 42 * u, height: 9.8 * u }} />
      <Label size={3.8} outline align="center" color="rgb(244, 193, 109)" style={[styles.course, { top: 0.1 * u }]}>
        {course}
      </Label>
      <View style={[styles.lineup, { paddingBottom: u }]}>
        {fighters.map(fighter => (
          <Standing key={fighter.slot} {...fighter} isLarge={!hasBadges(profile) && fighters.length === 1} />
        ))}
      </View>
    </View>
  )
}

/** Of the card's height, by the place in the line-up: each beast is wider than its room, and covers those farther out. */
const sizes = [
  { high: 23.4, room: 21 },
  { high: 18.5, room: 13 },
  { high: 18.5, room: 13 },
  { high: 14, room: 10 },
  { high: 14, room: 10 },
]

function Standing({ beast: { img, level }, slot, isLarge }: Fighter & { isLarge: boolean }) {
  const { u } = useLayout()
  const texts = useTexts()
  const { high, room } = sizes[slot]!
  const isMain = slot === 0
  const size = high * (isLarge ? 1.4 : 1)
  // Those on the right look outwards, so that no face is hidden.
  const isRight = slot === 2 || slot === 4
  const plate: ViewStyle = {
    marginTop: u,
    paddingHorizontal: 1.2 * u,
    borderRadius: 1.2 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: isMain ? buttonKinds.orange : buttonKinds.deepBlue,
  }
  return (
    <View style={[styles.standing, { zIndex: 5 - slot, width: room * u }]}>
      <StandingBeast beast={img} size={size * u} reverse={isRight} />
      <View style={plate}>
        <Label size={2.9} outline={isMain} weight={900}>
          {isMain ? `${level} ${texts(getBeastInfo('name', img))}` : level}
        </Label>
      </View>
    </View>
  )
}

/** Three large numbers, the rest quiet. */
function Facts({ profile, openClan }: Pick<Props, 'profile' | 'openClan'>) {
  const { u } = useLayout()
  const { clan } = profile
  const fact = { size: 2.6 }
  const paper: ViewStyle = {
    borderRadius: 2 * u,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: look.paper,
    padding: 1.1 * u,
    gap: 0.9 * u,
  }
  return (
    <View style={paper}>
      <View style={[styles.link, { gap: 1.2 * u }]}>
        <GradeProgressBar grade={profile.grade} height={4.6 * u} textStyle={{ fontSize: 2.9 * u }} style={styles.grow} />
        <Fact size={3.2} name="Grade:" value={profile.grade ?? ''} />
      </View>
      <View style={[styles.row, { gap: 0.9 * u }]}>
        <Count name="Total Correct" value={withCommas(profile.questions_answered_correctly ?? 0)} color="#d8caff" size={5} share={1.1} />
        <Count name="Mastered" value={withCommas(profile.words_mastered ?? 0)} color="#c2ecad" size={5} />
        <Count name="Longest Streak" value={profile.longest_streak ?? 0} color="#ffdc94" size={5} share={1.25} />
      </View>
      <View style={{ gap: 0.2 * u }}>
        <View style={styles.row}>
          <Fact {...fact} name="Likes:" value={withCommas(profile.likes ?? 0)} />
          {!!clan && (
            <SpringWrapper onPress={openClan} label={`Clan: ${clan}`} exact myStyle={[styles.link, { gap: 0.6 * u }]}>
              <Fact {...fact} name="Clan:" value={clan} verbatim />
              <Sign name="share" size={2} color="#b0641a" outline={false} />
            </SpringWrapper>
          )}
        </View>
        <View style={styles.row}>
          <Fact {...fact} name="Began:" value={beganWhen(profile)} />
          <Fact {...fact} name="Beast Dex:" value={profile.beast_dex ?? 0} />
        </View>
      </View>
    </View>
  )
}

/** Their captions are smaller than any text on a screen may be: the picture is looked at by itself. */
function Trophies({ profile }: { profile: Partial<ProfileRecord> }) {
  const { u } = useLayout()
  const { rating = '', wins = '', losses = '', cw_wins = '', cw_losses = '' } = profile
  const box: ViewStyle = { ...styles.box, gap: u, borderRadius: 1.2 * u, height: 4.7 * u }
  const score = (text: string, color?: string) => (
    <Label size={3.1} weight={900} color={color}>
      {text}
    </Label>
  )
  return (
    <View style={[styles.panel, hasBadges(profile) ? styles.fill : { height: 7.2 * u }, { borderRadius: 2 * u }]}>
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
  sky: { overflow: 'hidden', backgroundColor: '#8fcbef' },
  grow: { flex: 1 },
  course: { position: 'absolute', left: 0, right: 0 },
  lineup: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center' },
  standing: { alignItems: 'center' },
  panels: { borderColor: look.ink },
  panel: { backgroundColor: look.navy },
  fill: { flex: 1, overflow: 'hidden' },
  trophies: {
    position: 'absolute',
    width: '116.3%',
    height: '116.3%',
    transform: [{ scale: 0.86 }],
    transformOrigin: 'left top',
    justifyContent: 'space-between',
  },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  link: { flexDirection: 'row', alignItems: 'center' },
  box: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', backgroundColor: '#38428c' },
})
