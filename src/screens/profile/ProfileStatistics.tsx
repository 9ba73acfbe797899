import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Label, look, Picture, Sign, SpringWrapper, useLayout } from '../../kit'
import { PlayerTitle } from '../../kit/pictures/PlayerTitle'
import { GradeProgressBar } from '../../kit/progress/GradeProgressBar'
import { now } from '../../rules/clock'
import type { ProfileRecord } from '../../rules/contests/rankingRecords'
import { translateSpeechLevel } from '../../rules/course/grades'
import type { TitleRecord } from '../../rules/rewards/questRecords'
import { isBot } from '../../rules/social/userNames'
import { withCommas } from '../../rules/texts/numberTexts'
import { fromNow } from '../../rules/texts/timeTexts'
import type { ServerTime } from '../../rules/values'
import { useClassName } from '../shared/useClassName'

/** "5 days ago"; nothing for a time that isn't known. */
const since = (time?: ServerTime): string => (time ? fromNow(Math.min(-1, Number(time) - now())) : '')
export const beganWhen = ({ username = '', date_created }: Partial<ProfileRecord>): string =>
  isBot(username) ? '5 days ago' : since(date_created)

type Props = { profile: Partial<ProfileRecord>; title?: TitleRecord; openClan: () => void; style?: StyleProp<ViewStyle> }

/** Below what counts less than the words that are known. */
const PALE = '#f0ebdd'

/** What the player has learnt: three large numbers, the rest quiet. */
export function ProfileStatistics({ profile, title, openClan, style }: Props) {
  const layout = useLayout()
  const { u } = layout
  const classNameOf = useClassName()
  const { speech_level, last_login_all, clan } = profile
  const facts = { size: 2.6 }
  return (
    <View style={[styles.block, style]}>
      {title && (
        <View style={[styles.title, { marginTop: -2 * u, marginBottom: -u }]}>
          <PlayerTitle key={title.id} title={title} layout={layout} />
        </View>
      )}
      <View style={[styles.line, { gap: u }]}>
        <GradeProgressBar grade={profile.grade} height={5.4 * u} textStyle={{ fontSize: 3.2 * u }} style={styles.grow} />
        <Fact name="Grade:" value={profile.grade ?? ''} size={3.4} />
        {!!speech_level && <Label size={3.4} weight={900} color="#b0641a">{` S${translateSpeechLevel(speech_level)}`}</Label>}
      </View>
      <View style={[styles.counts, { gap: 0.9 * u }]}>
        <Count name="Beast Dex" picture={title ? undefined : 'icons/paw'} value={profile.beast_dex ?? 0} color={PALE} share={0.85} />
        <Count
          name="Words Mastered"
          picture={title ? undefined : 'icons/books'}
          value={withCommas(profile.words_mastered ?? 0)}
          color="#c2ecad"
          share={1.25}
        />
        <Count
          name="Total Correct"
          picture={title ? undefined : 'icons/check'}
          value={withCommas(profile.questions_answered_correctly ?? 0)}
          color={PALE}
          share={1.1}
        />
      </View>
      <View style={[styles.wraps, { columnGap: 2 * u, rowGap: 0.3 * u }]}>
        <Fact name="Likes:" value={withCommas(profile.likes ?? 0)} {...facts} />
        {!!clan && (
          <SpringWrapper onPress={openClan} label={`Clan: ${clan}`} exact myStyle={[styles.line, { gap: 0.6 * u, maxWidth: '100%' }]}>
            <Fact name="Clan:" value={clan} verbatim {...facts} />
            <Sign name="share" size={2.6} color="#b0641a" outline={false} />
          </SpringWrapper>
        )}
        <Fact name="Class:" value={classNameOf(profile.class || '-')} verbatim {...facts} />
        <Fact name="Began:" value={beganWhen(profile)} {...facts} />
        {!!last_login_all && <Fact name="Last Seen:" value={since(last_login_all)} {...facts} />}
      </View>
    </View>
  )
}

type CountProps = { name: string; value: string | number; color: string; picture?: PictureName; share?: number; size?: number }

/** A large number over its caption. */
export function Count({ name, value, color, picture, share = 1, size = 5.4 }: CountProps) {
  const { u } = useLayout()
  const tile: ViewStyle = {
    backgroundColor: color,
    borderRadius: 2 * u,
    paddingTop: 0.6 * u,
    paddingBottom: 0.9 * u,
    paddingHorizontal: 0.5 * u,
  }
  return (
    <View style={[styles.count, tile, { flex: share }]}>
      {picture && <Picture name={picture} size={5 * u} />}
      <Label size={size} weight={900} color={look.ink} lines={1}>
        {value}
      </Label>
      <Label size={2.6} weight={800} color={look.soft} lines={1} align="center">
        {name}
      </Label>
    </View>
  )
}

type FactProps = { name: string; value: string | number; verbatim?: boolean; size: number }

/** A caption with its value, on paper. */
export const Fact = ({ name, value, verbatim, size }: FactProps) => {
  const { u } = useLayout()
  return (
    <View style={[styles.line, styles.fact, { gap: 0.8 * u }]}>
      <Label size={size} weight={700} color="#6b5f86">
        {name}
      </Label>
      <Label size={size} weight={900} color={look.ink} verbatim={verbatim} lines={1}>
        {value}
      </Label>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { justifyContent: 'space-between' },
  counts: { flexDirection: 'row' },
  count: { minWidth: 0, alignItems: 'center', justifyContent: 'center' },
  title: { alignItems: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  wraps: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  grow: { flex: 1 },
  fact: { flexShrink: 1, minWidth: 0 },
})
