import { type ReactNode, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import {
  alert,
  BeastHeader,
  Button,
  CornerButton,
  colors,
  Label,
  look,
  Panel,
  Scenery,
  Switch,
  useLayout,
  VectorAnimation,
} from '../../kit'
import { GradeProgressBar } from '../../kit/progress/GradeProgressBar'
import { Captured } from '../../platform/captured'
import { shareImage } from '../../platform/shareImage'
import { takePicture } from '../shared/takePicture'
import { Plate } from './UserProfileTrophies'

const fromGame = props(
  'username',
  'grade',
  'curBeast',
  'achievements',
  'classRank',
  'arenaRank',
  'globalRank',
  'dailyLoginStreak',
  'setScreen',
)

const groups = [
  ['Beast Info', 'Beast Image', 'Progress Bar', 'Grade'],
  ['Vocab Mastered', 'Login Streak', 'Class Rank', 'Arena Rank', 'Top 100'],
  ['Weekly Event Wins', 'Exam Wins', 'League Wins'],
] as const
type Part = (typeof groups)[number][number]

/** A picture of the player's own progress. The player says what is on it. */
function ShareImage(game: Props<typeof fromGame>) {
  const { username, grade, curBeast, achievements, classRank, arenaRank, globalRank, dailyLoginStreak, setScreen } = game
  const layout = useLayout()
  const { u, responsiveHeight } = layout
  const card = useRef<View>(null)
  const [hidden, setHidden] = useState<readonly Part[]>([])
  const turn = (part: Part) => setHidden(hidden.includes(part) ? hidden.filter(other => other !== part) : [...hidden, part])
  const when = (part: Part, shown: ReactNode) => !hidden.includes(part) && shown
  const badge = (part: Part, title: string, sign: string, color: string, value?: number) =>
    when(part, <Plate key={part} title={title} sign={sign} color={color} value={value ?? ''} size={2.7} lines={2} />)

  const share = async () => {
    const picture = await takePicture(card)
    if (!picture) return
    const way = await shareImage(picture).catch(() => undefined)
    if (way) alert(way === 'copied' ? 'Copied' : 'Shared', way === 'copied' ? 'The picture is in your clipboard.' : undefined)
  }
  const box: ViewStyle = {
    width: '18.8%',
    minWidth: 19.2 * u,
    minHeight: 14 * u,
    padding: u,
    alignItems: 'center',
    justifyContent: 'space-between',
  }
  const frame: ViewStyle = { ...styles.card, width: responsiveHeight(65), padding: 2.4 * u, borderRadius: 4 * u, borderWidth: 1.2 * u }
  return (
    <View style={[styles.row, { gap: 2 * u, paddingHorizontal: 2 * u }]}>
      <Scenery name="meadow" dim={0.4} />
      <CornerButton sign="back" onPress={() => setScreen('mainMenu')} />
      <View style={[styles.fill, { gap: 1.6 * u }]}>
        {groups.map(parts => (
          <View key={parts[0]} style={[styles.wrap, { gap: u }]}>
            {parts.map(part => (
              <Panel key={part} kind="night" style={box}>
                <Label size={2.8} weight={800} align="center" lines={2}>
                  {part}
                </Label>
                <Switch label={part} value={!hidden.includes(part)} onValueChange={() => turn(part)} />
              </Panel>
            ))}
          </View>
        ))}
      </View>
      <Captured ref={card} style={[frame, { gap: 1.2 * u }]}>
        <Label size={5} outline align="center" lines={1} verbatim>
          {username}
        </Label>
        {when('Progress Bar', <GradeProgressBar grade={hidden.includes('Grade') ? undefined : grade} />)}
        <View style={[styles.badges, { gap: u }]}>
          {badge('Vocab Mastered', 'Vocab Mastered', 'WM', colors.buttonColor, achievements.wordsMastered)}
          {badge('Login Streak', 'Login Streak', 'LS', colors.darkBlue, dailyLoginStreak)}
          {badge('Class Rank', 'Class Rank', 'CR', colors.buttonColor, classRank)}
        </View>
        <View style={[styles.badges, { gap: u }]}>
          {badge('Arena Rank', 'Arena Rank', 'AR', colors.darkGreen, arenaRank)}
          {badge('Top 100', 'Top 100', '100', colors.royalRed, globalRank)}
        </View>
        <View style={[styles.badges, { gap: u }]}>
          {badge('Weekly Event Wins', 'Weekly Wins', 'T', '#d9a02a', achievements.weeklyEventsWon)}
          {badge('Exam Wins', 'Exam Wins', 'T', '#d9a02a', achievements.examEventsWon)}
          {badge('League Wins', 'League Wins', 'T', '#d9a02a', achievements.leagueEventsWon)}
        </View>
        <View style={[styles.fill, styles.low]}>
          {when(
            'Beast Image',
            <View style={{ width: responsiveHeight(30), height: responsiveHeight(30) }}>
              <VectorAnimation name="quillmere-dire-wolf" loop />
            </View>,
          )}
          {when('Beast Info', <BeastHeader curBeast={curBeast} points={0} layout={layout} style={{ transform: [{ scale: 0.7 }] }} />)}
        </View>
        <Label size={3} outline align="right" verbatim>
          Quillmere
        </Label>
      </Captured>
      <Button kind="green" size="big" text="Share Image" onPress={share} style={{ width: 42 * u }} />
    </View>
  )
}

export default withGame(fromGame, ShareImage)

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1, minWidth: 0 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  badges: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center' },
  card: { height: '94%', borderColor: '#ffcf5a', backgroundColor: look.deepBlue, overflow: 'hidden' },
  low: { alignItems: 'center', justifyContent: 'flex-end' },
})
