import type { Ref } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { BeastHeader, colors, Label, look, Picture, Rays, useLayout, VectorAnimation } from '../../kit'
import { OnGround } from '../../kit/beasts/StandingBeast'
import { GradeProgressBar } from '../../kit/progress/GradeProgressBar'
import { Captured } from '../../platform/captured'
import { numberWithCommas } from '../../rules/texts/numberTexts'

/** What the player can leave out of the card. */
export const cardParts = [
  ['Beast Info', 'Beast Image', 'Progress Bar', 'Grade'],
  ['Vocab Mastered', 'Login Streak', 'Class Rank', 'Arena Rank', 'Top 100'],
  ['Weekly Event Wins', 'Exam Wins', 'League Wins'],
] as const
export type CardPart = (typeof cardParts)[number][number]

const GOLD = '#d9a02a'
/** The discs of the places and wins. */
const discs: Partial<Record<CardPart, [sign: string, color: string]>> = {
  'Vocab Mastered': ['WM', colors.buttonColor],
  'Login Streak': ['LS', colors.darkBlue],
  'Class Rank': ['CR', colors.buttonColor],
  'Arena Rank': ['AR', colors.darkGreen],
  'Top 100': ['100', colors.royalRed],
  'Weekly Event Wins': ['T', GOLD],
  'Exam Wins': ['T', GOLD],
  'League Wins': ['T', GOLD],
}

/** In u: longer than the card is high. */
const RAYS = 220

const fromGame = props('username', 'grade', 'curBeast', 'achievements', 'classRank', 'arenaRank', 'globalRank', 'dailyLoginStreak')

type CardProps = Props<typeof fromGame> & { picture: Ref<View>; hidden: readonly CardPart[] }

/** The player's own progress, to be shown to others. */
function ProgressCard({ picture, hidden, username, grade, curBeast, achievements, ...places }: CardProps) {
  const layout = useLayout()
  const { u, responsiveHeight } = layout
  const shows = (part: CardPart) => !hidden.includes(part)
  const badges: BadgeProps[] = [
    { part: 'Vocab Mastered', value: achievements.wordsMastered },
    { part: 'Login Streak', value: places.dailyLoginStreak },
    { part: 'Class Rank', value: places.classRank },
    { part: 'Arena Rank', value: places.arenaRank },
    { part: 'Top 100', value: places.globalRank },
    { part: 'Weekly Event Wins', title: 'Weekly Wins', value: achievements.weeklyEventsWon },
    { part: 'Exam Wins', value: achievements.examEventsWon },
    { part: 'League Wins', value: achievements.leagueEventsWon },
  ]
  const shown = badges.filter(({ part }) => shows(part))
  const corner = { borderRadius: 4.6 * u }
  const width = responsiveHeight(65)
  const border = 1.2 * u
  return (
    <View style={[corner, { boxShadow: `0 0 0 ${0.6 * u}px ${look.ink}, 0 ${1.6 * u}px ${5 * u}px ${u}px rgba(20,12,50,.55)` }]}>
      <Captured ref={picture} style={[styles.card, corner, { width, height: responsiveHeight(94), borderWidth: border }]}>
        <View style={[styles.head, { padding: 1.6 * u, paddingTop: 1.2 * u, gap: 0.8 * u, borderBottomWidth: 0.6 * u }]}>
          <Label size={6} outline align="center" lines={1} verbatim>
            {username}
          </Label>
          {shows('Progress Bar') && <GradeProgressBar grade={shows('Grade') ? grade : undefined} />}
        </View>
        {shown.length > 0 && (
          <View style={[styles.badges, { padding: u, rowGap: 0.8 * u, borderBottomWidth: 0.6 * u }]}>
            {shown.map(badge => (
              <Badge key={badge.part} {...badge} />
            ))}
          </View>
        )}
        <View style={styles.stage}>
          <Picture name="meadow" fit="cover" style={StyleSheet.absoluteFill} />
          <View style={{ position: 'absolute', left: width / 2 - border - (RAYS / 2) * u, bottom: (27 - RAYS / 2) * u }}>
            <Rays size={RAYS * u} color="#fffbe0" opacity={0.34} />
          </View>
          {shows('Beast Image') && (
            <OnGround size={responsiveHeight(30)}>
              <VectorAnimation name="quillmere-dire-wolf" loop />
            </OnGround>
          )}
          {shows('Beast Info') && (
            <BeastHeader curBeast={curBeast} points={0} layout={layout} style={{ marginVertical: -0.7 * u, transform: [{ scale: 0.7 }] }} />
          )}
          <Picture name="logo-text" label="Quillmere" style={[styles.logo, { width: 21 * u, height: 5.6 * u, margin: 0.8 * u }]} />
        </View>
      </Captured>
    </View>
  )
}

export default withGame(fromGame, ProgressCard)

/** The disc that a part of the card begins with, if it has one. */
export function PartDisc({ part }: { part: CardPart }) {
  const { u } = useLayout()
  const [sign, color] = discs[part] ?? []
  if (!sign) return null
  // No letter is smaller than ten points, and "WM" needs that room.
  const size = Math.max(6.6 * u, 25)
  const disc: ViewStyle = {
    width: size,
    height: size,
    borderRadius: size,
    borderWidth: 0.45 * u,
    backgroundColor: color,
    boxShadow: `inset 0 ${0.6 * u}px 0 rgba(255,255,255,.35), inset 0 ${-0.7 * u}px 0 rgba(20,10,60,.25)`,
    zIndex: 1,
  }
  return (
    <View style={[styles.inked, disc]}>
      <Label size={sign.length > 1 ? 2.6 : 3.4} weight={900} style={{ letterSpacing: -0.2 }} verbatim>
        {sign}
      </Label>
    </View>
  )
}

type BadgeProps = { part: CardPart; title?: string; value?: number }

/** A number on its plate, joined to a disc with letters. What the player doesn't hold stays quiet. */
function Badge({ part, title = part, value }: BadgeProps) {
  const { u } = useLayout()
  const plate: ViewStyle = {
    flex: 1,
    height: 5 * u,
    marginLeft: -2.4 * u,
    paddingLeft: 2.4 * u,
    paddingRight: 0.4 * u,
    borderRadius: 1.6 * u,
    borderWidth: 0.4 * u,
    backgroundColor: look.pill,
  }
  return (
    <View style={[styles.quarter, { paddingHorizontal: 0.35 * u, gap: 0.3 * u, opacity: value === undefined ? 0.55 : 1 }]}>
      <View style={{ height: 6 * u, justifyContent: 'flex-end' }}>
        <Label size={2.4} weight={800} align="center" lines={2} style={{ lineHeight: 2.8 * u }}>
          {title}
        </Label>
      </View>
      <View style={styles.line}>
        <PartDisc part={part} />
        <View style={[styles.inked, plate]}>
          <Label size={3} weight={900} lines={1} verbatim>
            {value === undefined ? '' : numberWithCommas(value)}
          </Label>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { borderColor: '#ffcf5a', backgroundColor: '#234a9c', overflow: 'hidden' },
  head: { backgroundColor: '#2c58b9', borderColor: look.ink },
  badges: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', borderColor: look.ink },
  quarter: { width: '25%' },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', overflow: 'hidden' },
  logo: { alignSelf: 'flex-end' },
  line: { flexDirection: 'row', alignItems: 'center' },
  inked: { borderColor: look.ink, alignItems: 'center', justifyContent: 'center' },
})
