import { StyleSheet, type ViewStyle } from 'react-native'
import { Badge, Beast, Label, look, Panel, Picture, type ScreenLayout, SpringWrapper, useLayout } from '../../kit'
import { GradeProgressBar } from '../../kit/progress/GradeProgressBar'
import type { BeastRecord, SlotKey } from '../../rules/beasts/beastRecords'
import { profileLineup } from '../../rules/beasts/lineupPlaces'
import type { ShowModal } from '../../rules/modalProps'
import type { GradeValue } from '../../rules/values'

type MaybeBeast = BeastRecord | false | null | undefined
type Props = {
  layout: Pick<ScreenLayout, 'responsiveWidth' | 'responsiveHeight'>
  username: string
  wordsMastered: number
  grade: GradeValue
  /** A grade was passed: there is something new to see here. */
  showMasteredWords?: boolean
  curBeast?: MaybeBeast
  showModal: ShowModal
  class?: string | number | null
  clan?: string | null
  dailyLoginStreak: number
  questionsAnsweredCorrectly: number
  beastDex: number
  classRank?: number
  arenaRank?: number
  globalRank?: number
} & { [Slot in SlotKey]?: MaybeBeast }

/** The player in the top bar: face, name, grade and mastered words. */
export function ProfileBar(props: Props) {
  const { layout, username, wordsMastered, grade, showMasteredWords, curBeast, showModal } = props
  const { u } = useLayout()
  const openProfile = () => showModal('userProfile', ownProfile(props))
  const bar: ViewStyle = {
    width: layout.responsiveWidth(36.5),
    height: Math.max(layout.responsiveHeight(6), 6.8 * u),
    paddingLeft: 0.6 * u,
    paddingRight: 1.6 * u,
    gap: u,
  }
  return (
    <Panel kind="pill" style={bar}>
      <SpringWrapper onPress={openProfile} label="Your profile">
        <Beast beast={(curBeast || undefined)?.img || 'wolf'} type="faceProfile" reverse size={6.4 * u} style={{ marginVertical: -u }} />
      </SpringWrapper>
      <SpringWrapper onPress={openProfile} myStyle={styles.name}>
        <Label verbatim size={3.2} weight={900} lines={1}>
          {username}
        </Label>
      </SpringWrapper>
      <GradeProgressBar
        grade={grade}
        height={4.3 * u}
        style={[styles.level, { width: Math.max(layout.responsiveWidth(9), 22 * u) }]}
        textStyle={{ fontSize: 2.6 * u }}
      />
      {layout.responsiveWidth(36.5) < 284 ? (
        <Picture name="icons/check" size={5 * u} />
      ) : (
        <Label size="top" color={look.mist} style={{ lineHeight: Math.max(10, 2.65 * u) }}>
          {'Vocab\nMastered'}
        </Label>
      )}
      <Label weight={900} style={{ fontSize: (wordsMastered < 100 ? 3.4 : 3) * u }}>
        {wordsMastered}
      </Label>
      {showMasteredWords && <Badge kind="gold" style={{ right: -3.6 * u }} />}
    </Panel>
  )
}

/** What is known here of the player's own profile. */
function ownProfile(props: Props) {
  const { username, grade, curBeast } = props
  return {
    username,
    img: (curBeast || undefined)?.img || 'wolf',
    item: {
      grade,
      clan_name: props.clan,
      class_name: props.class,
      login_streak: props.dailyLoginStreak,
      beast_dex: props.beastDex,
      words_mastered: props.wordsMastered,
      questions_answered_correctly: props.questionsAnsweredCorrectly,
      class_rank: props.classRank,
      arena_rank: props.arenaRank,
      top_100_rank: props.globalRank,
      current_beast: JSON.stringify(curBeast),
      ...profileLineup(props),
    },
  }
}

const styles = StyleSheet.create({
  name: { flexGrow: 1, flexShrink: 1 },
  // It gives way to a long name as far as its word allows.
  level: { flexShrink: 1000 },
})
