import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { Button, CornerButton, Label, look, Panel, Picture, Sign, SpringWrapper, useLayout } from '../../kit'
import { CourseFlag } from '../../kit/pictures/CourseFlag'
import { asOne } from '../../platform/asOne'
import { Vector } from '../../platform/vector'
import type { ProfileRecord } from '../../rules/contests/rankingRecords'
import { coursesOf } from './readProfile'

type Props = {
  profile: Partial<ProfileRecord>
  /** Somebody else, whom one can write to or block. */
  isOther: boolean
  course: string
  setLanguage: (course: string) => void
  isBlocked: boolean
  onBlock: () => void
  onMessage: () => void
  onBack?: () => void
  onShare?: () => void
  /** What sharing brings this week. */
  coins: number
  onSearch: () => void
}

/** What stands beside the title: to the left the way back, sharing and the search, to the right what concerns the player. */
export function ProfileTools({ profile, isOther, course, setLanguage, isBlocked, ...tools }: Props) {
  const { u, responsiveWidth } = useLayout()
  const { onBlock, onMessage, onBack, onShare, coins, onSearch } = tools
  const courses = coursesOf(profile)
  const pill: ViewStyle = {
    ...styles.tools,
    right: 2.4 * u,
    top: 0.8 * u,
    height: 8.6 * u,
    paddingHorizontal: 0.8 * u,
    borderRadius: 9 * u,
    backgroundColor: look.night,
  }
  /** Close together, but as high as the row. */
  const tool: ViewStyle = { height: 8.6 * u, paddingHorizontal: 0.7 * u, justifyContent: 'center' }
  return (
    <>
      <View style={[styles.tools, { left: 0.8 * u, top: 0.8 * u, gap: 1.2 * u }]}>
        {onBack && <CornerButton sign="back" onPress={onBack} style={styles.here} />}
        <View>
          <Button
            text="Share "
            kind={isOther ? 'blue' : 'green'}
            icon={<Sign name="share" size={4} />}
            disabled={!onShare}
            onPress={() => onShare?.()}
            style={{ minWidth: 21 * u, height: 9.6 * u }}
          />
          {!!coins && (
            <Panel kind="pill" style={[styles.coins, { right: -2.4 * u, top: -2.8 * u, gap: 0.3 * u, paddingLeft: 1.2 * u }]}>
              <Label size={2.9} weight={900}>{`+${coins}`}</Label>
              <Picture name="icons/coins" size={4.2 * u} />
            </Panel>
          )}
        </View>
        <SpringWrapper onPress={onSearch} label="Search by Username">
          <Picture name="icons/magnifier" size={8 * u} />
        </SpringWrapper>
      </View>
      {(isOther || courses.length > 0) && (
        <View style={pill}>
          {isOther && (
            <>
              <SpringWrapper onPress={onBlock} label={isBlocked ? 'Unblock User' : 'Block User'} exact myStyle={tool}>
                <BlockSign color={isBlocked ? '#ff5a50' : look.white} />
              </SpringWrapper>
              <SpringWrapper onPress={onMessage} label="Message" exact myStyle={tool}>
                <Picture name="icons/envelope" size={6.6 * u} />
              </SpringWrapper>
            </>
          )}
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            style={{ flexGrow: 0, maxWidth: responsiveWidth(isOther ? 10 : 16) }}
          >
            <View style={styles.line}>
              {courses.map(each => (
                <SpringWrapper key={each} onPress={() => setLanguage(each)} label={each} selected={each === course} exact myStyle={tool}>
                  <View {...asOne} style={{ opacity: each === course ? 1 : 0.4 }}>
                    <CourseFlag course={each} height={5} />
                  </View>
                </SpringWrapper>
              ))}
            </View>
          </ScrollView>
        </View>
      )}
    </>
  )
}

/** Somebody crossed out. */
function BlockSign({ color }: { color: string }) {
  const { u } = useLayout()
  const person = 'M12 2.5a4.6 4.6 0 1 0 0 9.2a4.6 4.6 0 1 0 0-9.2zM3 21.5c0-5.3 3.8-8.4 9-8.4s9 3.1 9 8.4z'
  const slash = 'M2.2 4.6L4.6 2.2L21.8 19.4L19.4 21.8z'
  return (
    <Vector
      box={[0, 0, 24, 24]}
      shapes={[
        { d: person, fill: color },
        { d: slash, fill: color, stroke: look.ink, strokeWidth: 2.4 },
        { d: slash, fill: color },
      ]}
      width={6.4 * u}
      height={6.4 * u}
    />
  )
}

const styles = StyleSheet.create({
  tools: { position: 'absolute', flexDirection: 'row', alignItems: 'center', zIndex: 10 },
  line: { flexDirection: 'row', alignItems: 'center' },
  here: { position: 'relative', left: 0, top: 0 },
  coins: { position: 'absolute', pointerEvents: 'none' },
})
