import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, Sign, SpringWrapper, useLayout } from '../../kit'
import { PlayerTitle } from '../../kit/pictures/PlayerTitle'
import { GradeProgressBar } from '../../kit/progress/GradeProgressBar'
import { now } from '../../rules/clock'
import type { ProfileRecord } from '../../rules/contests/rankingRecords'
import { translateSpeechLevel } from '../../rules/course/grades'
import type { TitleRecord } from '../../rules/rewards/questRecords'
import { isBot } from '../../rules/social/userNames'
import { setCommas } from '../../rules/texts/numberTexts'
import { fromNow } from '../../rules/texts/timeTexts'
import type { ServerTime } from '../../rules/values'
import { useClassName } from '../shared/useClassName'

/** "5 days ago"; nothing for a time that isn't known. */
const since = (time?: ServerTime): string => (time ? fromNow(Math.min(-1, Number(time) - now())) : '')
export const beganWhen = ({ username = '', date_created }: Partial<ProfileRecord>): string =>
  isBot(username) ? '5 days ago' : since(date_created)

type Props = { profile: Partial<ProfileRecord>; title?: TitleRecord; openClan: () => void; style?: StyleProp<ViewStyle> }

/** What the player has learnt. */
export function ProfileStatistics({ profile, title, openClan, style }: Props) {
  const layout = useLayout()
  const { u } = layout
  const classNameOf = useClassName()
  const { speech_level, last_login_all, clan } = profile
  const gap = (title ? 0.4 : 1.6) * u
  return (
    <View style={[styles.block, style]}>
      {title && (
        <View style={[styles.title, { marginTop: -2 * u }]}>
          <PlayerTitle key={title.id} title={title} layout={layout} />
        </View>
      )}
      <View style={[styles.line, { gap: u }]}>
        <GradeProgressBar grade={profile.grade} height={5 * u} textStyle={{ fontSize: 3 * u }} style={styles.grow} />
        <Fact name="Grade:" value={profile.grade ?? ''} />
        {!!speech_level && <Label size={3.1} weight={900} color={look.gold}>{` S${translateSpeechLevel(speech_level)}`}</Label>}
      </View>
      <View style={[!title && styles.spread, { gap: 0.4 * u }]}>
        <View style={[styles.columns, { gap: 1.4 * u }]}>
          <View style={{ gap, flexShrink: 1 }}>
            <Fact name="Likes:" value={setCommas(profile.likes ?? 0)} />
            {!!clan && (
              <SpringWrapper onPress={openClan} label={`Clan: ${clan}`} exact myStyle={[styles.line, { gap: 0.8 * u }]}>
                <Fact name="Clan:" value={clan} verbatim />
                <Sign name="share" size={2.8} color={look.gold} outline={false} />
              </SpringWrapper>
            )}
            <Fact name="Class:" value={classNameOf(profile.class ?? '')} verbatim />
          </View>
          <View style={{ gap }}>
            <Fact name="Beast Dex:" value={profile.beast_dex ?? 0} />
            <Fact name="Words Mastered:" value={setCommas(profile.words_mastered ?? 0)} />
            <Fact name="Total Correct:" value={setCommas(profile.questions_answered_correctly ?? 0)} />
          </View>
        </View>
        <View style={[styles.columns, styles.wraps, { columnGap: 1.4 * u }]}>
          <Fact name="Began:" value={beganWhen(profile)} />
          {!!last_login_all && <Fact name="Last Seen:" value={since(last_login_all)} />}
        </View>
      </View>
    </View>
  )
}

type FactProps = { name: string; value: string | number; verbatim?: boolean; size?: number }

/** A caption with its value. */
export const Fact = ({ name, value, verbatim, size = 2.9 }: FactProps) => {
  const { u } = useLayout()
  return (
    <View style={[styles.line, styles.fact, { gap: 0.8 * u }]}>
      <Label size={size} weight={700} color={look.mist}>
        {name}
      </Label>
      <Label size={size} weight={900} verbatim={verbatim} lines={1}>
        {value}
      </Label>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { justifyContent: 'space-between' },
  spread: { flex: 1, justifyContent: 'space-evenly' },
  title: { alignItems: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  columns: { flexDirection: 'row', justifyContent: 'space-between' },
  grow: { flex: 1 },
  wraps: { flexWrap: 'wrap' },
  fact: { flexShrink: 1, minWidth: 0 },
})
