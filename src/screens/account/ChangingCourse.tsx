import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, Picture, Spinner, useLayout, useTexts } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { SpeechBubble } from '../../kit/frames/SpeechBubble'
import { DropIn } from '../../kit/motion/DropIn'
import { PopIn } from '../../kit/motion/PopIn'
import { CourseFlag } from '../../kit/pictures/CourseFlag'
import type { RankingLine } from '../../requests/players'
import { getRandomInArray, getRandomInt } from '../../rules/chance'
import { convertGradeToString, translateSpeechLevel } from '../../rules/course/grades'
import { lookUp } from '../../rules/lookUp'
import { withCommas } from '../../rules/texts/numberTexts'
import { loadingTips } from './loadingTips'

const statistics: Readonly<Record<string, { label: string; icon: PictureName }>> = {
  grade_number: { label: 'Grade', icon: 'icons/graduation-cap' },
  questions_answered_correctly: { label: 'Amount Correct', icon: 'icons/check' },
  beast_dex: { label: 'Types of Beasts', icon: 'icons/paw' },
  words_mastered: { label: 'Words Mastered', icon: 'icons/open-book' },
  login_streak: { label: 'Login Streak', icon: 'icons/calendar' },
  longest_streak: { label: 'Longest Streak', icon: 'icons/flame' },
  likes: { label: 'Likes', icon: 'icons/heart' },
  weekly_event_wins: { label: 'Weekly Event Wins', icon: 'icons/trophy' },
  monthly_event_wins: { label: 'Monthly Event Wins', icon: 'icons/trophy' },
  exam_wins: { label: 'Exam Wins', icon: 'icons/scroll' },
  league_wins: { label: 'League Wins', icon: 'icons/podium' },
  bosses_total: { label: 'Bosses Total', icon: 'icons/target' },
  cw_wins: { label: 'Clan War Wins', icon: 'icons/shield' },
  top_arena_rank: { label: 'Best Arena Rank', icon: 'icons/swords' },
  speech_level: { label: 'Speech Institute Level', icon: 'icons/microphone' },
  most_arena_wins: { label: 'Most Arena Championships', icon: 'icons/crown' },
  last_arena_wins: { label: 'Last Arena Rating', icon: 'icons/sword' },
}
/** Whoever is further back reads a percentage only. */
const LAST_RANK_SHOWN = 100

/** Grades are counted through to the road behind the graduation; a fraction is no count and stays as it is. */
export function figureOf({ key, ...line }: RankingLine): string {
  const value = line[key] ?? ''
  if (String(value).includes('.')) return String(value)
  if (key === 'grade_number') return String(convertGradeToString(value))
  if (key === 'speech_level') return translateSpeechLevel(Number(value))
  return String(withCommas(value))
}

const fromGame = props('finishedUploadingData', 'curBeast')
type Given = Props<typeof fromGame> & { course?: string; lines?: RankingLine[] }

/** What the player sees while the game changes its course: places reached there, or something to think about. */
export const ChangingCourse = withGame(fromGame, ({ finishedUploadingData, curBeast, course, lines }: Given) => {
  const { u } = useLayout()
  const [tip] = useState(() => getRandomInArray(loadingTips))
  const [showsLines] = useState(() => getRandomInt(0, 3) > 0)
  return (
    <View style={[styles.middle, { gap: 2 * u }]}>
      <Label size={3.8} weight={800} color={look.mist}>
        {finishedUploadingData ? '2) Retrieving Account' : '1) Saving Data to Server'}
      </Label>
      {course && lines && (
        <>
          <View style={[styles.row, { gap: 1.6 * u }]}>
            <CourseFlag course={course} height={7} />
            <Label size="title" outline lines={1}>
              {course}
            </Label>
          </View>
          {showsLines && lines.length > 0 ? (
            <View style={[styles.cards, { gap: 3 * u, marginTop: 3 * u }]}>
              {lines.map((line, place) => (
                <DropIn key={line.key} delay={150 * place} style={{ width: (lines.length > 3 ? 41 : 48) * u }}>
                  <RankingCard line={line} />
                </DropIn>
              ))}
            </View>
          ) : (
            <View style={[styles.row, { gap: 6 * u, marginTop: 2 * u }]}>
              <StandingBeast beast={curBeast.img} size={36 * u} />
              <PopIn>
                <SpeechBubble side="left" style={{ maxWidth: 84 * u }}>
                  <Label size={4.2} color={look.ink}>
                    {tip}
                  </Label>
                </SpeechBubble>
              </PopIn>
            </View>
          )}
        </>
      )}
      <Spinner size={8} style={lines ? { position: 'absolute', right: u, top: 0 } : undefined} />
    </View>
  )
})

function RankingCard({ line }: { line: RankingLine }) {
  const { u } = useLayout()
  const texts = useTexts()
  const { label, icon } = lookUp(statistics, line.key) ?? { label: line.key, icon: 'icons/star' }
  const card: ViewStyle = {
    flex: 1,
    alignItems: 'center',
    gap: u,
    padding: 2 * u,
    borderRadius: 3 * u,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: look.paper,
    boxShadow: `inset 0 0 0 ${0.9 * u}px #f2b23a, 0 ${0.6 * u}px 0 rgba(30,16,48,.35)`,
  }
  const places: ViewStyle = {
    flexDirection: 'row',
    gap: 2 * u,
    paddingHorizontal: 2.2 * u,
    paddingVertical: 0.6 * u,
    borderRadius: 9 * u,
    backgroundColor: look.pill,
  }
  return (
    <View style={card}>
      <Label verbatim size={3.6} weight={900} color="#5b6180" lines={1}>
        {line.username}
      </Label>
      <Picture name={icon} size={11 * u} />
      <Label weight={800} color={look.ink} align="center" lines={1}>
        {`${texts(label)}:`}
      </Label>
      <Label size="result" weight={900} color={look.ink}>
        {figureOf(line)}
      </Label>
      <View style={places}>
        {line.rank <= LAST_RANK_SHOWN && <Label weight={900}>{`Rank: ${line.rank}`}</Label>}
        <Label weight={900} color={look.gold}>
          {`Top ${line.percentile}%`}
        </Label>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  cards: { flexDirection: 'row', justifyContent: 'center' },
})
