import { type ReactNode, useState } from 'react'
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, Sign, SpringWrapper, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { useSprung } from '../../kit/motion/useSprung'
import { CourseFlag } from '../../kit/pictures/CourseFlag'
import { darker, lighter } from '../../kit/tones'
import { inLanguage } from '../../platform/inLanguage'
import type { StudyLanguage } from '../../rules/course/studyLanguages'
import { coverOf } from './courseCovers'

const WOOD = '#b9784a'
const WOOD_LIGHT = '#dca572'
const FULL_SHELF = 4

/** Shelves of wood that fill their room. */
export function Bookcase({ children }: { children: ReactNode }) {
  const { u } = useLayout()
  const wood: ViewStyle = {
    flex: 1,
    flexDirection: 'row',
    gap: 2.2 * u,
    padding: 1.9 * u,
    borderWidth: 0.6 * u,
    borderColor: look.ink,
    borderRadius: 3 * u,
    backgroundColor: WOOD,
    boxShadow: `inset 0 ${0.7 * u}px 0 ${WOOD_LIGHT}, inset 0 ${-0.9 * u}px 0 #7c4a36, 0 ${1.4 * u}px ${3 * u}px rgba(42,26,58,.35)`,
  }
  return <View style={wood}>{children}</View>
}

type ShelvesProps = {
  heading: string
  /** Of the heading, which is for those who speak it. */
  language: string
  courses: readonly StudyLanguage[]
  chosen?: string
  onPress: (id: string) => void
  wide?: boolean
}

/** The books for those who speak one language. A beast keeps an empty shelf. */
export function Shelves({ heading, language, courses, chosen, onPress, wide }: ShelvesProps) {
  const { u } = useLayout()
  const [room, setRoom] = useState({ width: 0, height: 0 })
  // More than two full shelves stand closer.
  const perShelf = Math.max(FULL_SHELF, Math.ceil(courses.length / 2))
  const rows = [courses.slice(0, perShelf), courses.slice(perShelf)]
  const head = 8.4 * u
  // The books are as large as two shelves under the heading let them be.
  const high = Math.min((room.height - head - 7 * u) / 2 - 2.8 * u, 34 * u)
  const size = { height: high, width: Math.min(high * 1.22, room.width / (wide ? perShelf : 1) - (perShelf > FULL_SHELF ? 1.2 : 3) * u) }
  const inside: ViewStyle = {
    flex: wide ? perShelf / 2 : 1,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    borderRadius: 1.4 * u,
    backgroundColor: '#84524a',
    boxShadow: `inset 0 ${1.6 * u}px 0 rgba(42,26,58,.3), inset 0 ${12 * u}px ${14 * u}px rgba(42,26,58,.28)`,
  }
  return (
    <View style={inside} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}>
      <Plate text={heading} language={language} />
      {room.height > 0 &&
        rows.map((books, row) => (
          <View key={books[0]?.id ?? 'free'} style={styles.shelf}>
            <View style={styles.books}>
              {books.map(({ id, name }) => (
                <Book key={id} id={id} name={name} size={size} chosen={id === chosen} onPress={() => onPress(id)} />
              ))}
              {row > 0 && books.length === 0 && <StandingBeast beast="tiger" size={Math.min(high, 25 * u)} />}
            </View>
            <Board />
          </View>
        ))}
    </View>
  )
}

function Plate({ text, language }: { text: string; language: string }) {
  const { u } = useLayout()
  const plate: ViewStyle = {
    alignSelf: 'center',
    maxWidth: '94%',
    marginTop: 1.9 * u,
    paddingHorizontal: 2.8 * u,
    paddingVertical: 0.5 * u,
    borderWidth: 0.35 * u,
    borderColor: look.ink,
    borderRadius: 1.2 * u,
    backgroundColor: '#ffe2a0',
  }
  return (
    <View style={plate}>
      <Label spokenIn={inLanguage(language)} size={3.9} weight={900} color={look.ink} align="center" lines={1}>
        {text}
      </Label>
    </View>
  )
}

function Board() {
  const { u } = useLayout()
  const board: ViewStyle = {
    height: 2.2 * u,
    borderColor: look.ink,
    borderTopWidth: 0.4 * u,
    borderBottomWidth: 0.4 * u,
    backgroundColor: WOOD,
    boxShadow: `inset 0 ${0.5 * u}px 0 ${WOOD_LIGHT}`,
  }
  return <View style={board} />
}

type BookProps = { id: string; name: string; size: { width: number; height: number }; chosen: boolean; onPress: () => void }

/** The chosen one comes out of the shelf and shines. */
function Book({ id, name, size, chosen, onPress }: BookProps) {
  const { u } = useLayout()
  const out = useSprung(chosen)
  const transform = [
    { translateY: out.interpolate({ inputRange: [0, 1], outputRange: [0, -1.2 * u] }) },
    { scale: out.interpolate({ inputRange: [0, 1], outputRange: [1, 1.07] }) },
  ]
  const cover = coverOf(id)
  const book: ViewStyle = {
    ...size,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 1.6 * u,
    paddingLeft: 3 * u,
    paddingRight: 1.4 * u,
    borderWidth: 0.6 * u,
    borderColor: look.ink,
    borderRadius: 1.6 * u,
    backgroundColor: cover,
    boxShadow: [
      `inset ${2.4 * u}px 0 0 ${darker(cover, 0.24)}`,
      `inset 0 ${0.6 * u}px 0 ${lighter(cover, 0.44)}`,
      `inset ${-0.7 * u}px ${-1.2 * u}px 0 #fff0cf`,
      ...(chosen ? [`0 0 0 ${0.9 * u}px #8df06a`, `0 0 ${4 * u}px ${1.4 * u}px rgba(255,240,170,.9)`] : []),
    ].join(', '),
  }
  const band: ViewStyle = { position: 'absolute', left: 0, width: 2.4 * u, height: 0.9 * u, backgroundColor: '#ffd36b' }
  return (
    <Animated.View style={{ transform, zIndex: chosen ? 1 : 0 }}>
      <SpringWrapper onPress={onPress} toValue={0.94} sound="none" role="radio" checked={chosen} label={name} myStyle={book}>
        <View style={[band, { top: '15%' }]} />
        <View style={[band, { bottom: '18%' }]} />
        <CourseFlag course={id} height={Math.min(7.4, size.height / u / 3)} />
        <Label size={3.7} outline align="center" lines={name.includes(' ') ? 2 : 1}>
          {name}
        </Label>
        {chosen && (
          <View style={{ position: 'absolute', right: -2 * u, top: -2 * u }}>
            <Sign name="check" color="#3fc04c" size={6.5} />
          </View>
        )}
      </SpringWrapper>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  shelf: { flex: 1, justifyContent: 'flex-end' },
  books: { flexDirection: 'row', justifyContent: 'space-evenly', alignItems: 'flex-end' },
})
