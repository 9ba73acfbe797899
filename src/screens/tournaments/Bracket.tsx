import { useEffect, useRef, useState } from 'react'
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { CornerButton, Finger, Label, look, Picture, Rays, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { type BracketMatch, rounds, type TournamentBracket } from '../../rules/contests/tournamentRecords'
import { isDecided, isOwnMatch, MatchBox, type MatchProps } from './MatchBox'
import { PlaceRewards } from './PlaceRewards'

type Props = MatchProps & {
  bracket: Partial<TournamentBracket>
  /** How many players there are. */
  size: number
  /** The running round, or "n/a". */
  current: number | 'n/a'
  /** Of a league tournament: the coins of the places 1, 2 and 3. */
  rewards?: readonly (string | undefined)[]
  isLeague: boolean
  /** The cup that there is to win. */
  cup: PictureName
  onBack?: () => void
}

/** The rounds of each half by the number of players; what isn't listed has plain numbers. */
const titles: Record<string, readonly string[]> = {
  '0 8': ['Round 1', 'Semi Final', 'Final'],
  '0 16': ['Round 1', 'Round 2', 'Semi Final'],
  '1 16': ['Final'],
  '1 32': ['Semi Final', 'Final'],
  '1 64': ['Round 4', 'Semi Final', 'Final'],
}
const otherTitles = [['Round 1', 'Round 2', 'Round 3'], ['Round 4']]

/** Players on a page of the first half. */
const ON_PAGE = 8

/**
 * A bracket of any size, turned like a book: each page is a small bracket of eight players, and those that are left meet in the second
 * half. It opens where the player stands.
 */
export function Bracket({ bracket, size, current, rewards, isLeague, cup, onBack, ...shown }: Props) {
  const { u } = useLayout()
  const [half, setHalf] = useState<0 | 1>(current !== 'n/a' && current > 3 && size > ON_PAGE ? 1 : 0)
  const lists = rounds.map(round => bracket[round] ?? [])
  const inHalf = lists.slice(3 * half, 3 * half + 3)
  const first = half === 0 ? ON_PAGE / 2 : Math.max(1, inHalf[0]!.length)
  const pages = half === 0 ? Math.max(1, Math.ceil(inHalf[0]!.length / first)) : 1
  const heads = titles[`${half} ${Math.min(64, size)}`] ?? otherTitles[half]!
  const finalRound = lists.findLastIndex(matches => matches.length > 0) + 1
  const isLast = half === 1 || size <= ON_PAGE
  const arrow: ViewStyle = { position: 'relative', left: 0, right: 0, top: 0, width: 8 * u, height: 7.4 * u }
  return (
    <View style={styles.fill}>
      <View style={[styles.row, { height: 8 * u, gap: 3.2 * u, paddingRight: 3.4 * u }]}>
        {[0, 1, 2].map(column => {
          const isNow = heads[column] !== undefined && current === 3 * half + column + 1
          const head: ViewStyle = { backgroundColor: isNow ? look.yellow : heads[column] ? look.pill : 'transparent' }
          return (
            <View key={column} style={[styles.head, { height: 6.4 * u, borderRadius: 4 * u }, head]}>
              <Label size={3.6} weight={900} color={isNow ? look.ink : look.white} lines={1} align="center">
                {heads[column] ?? ''}
              </Label>
            </View>
          )
        })}
        <View style={[styles.arrows, { right: 0 }]}>
          {size > ON_PAGE && half === 0 && <CornerButton sign="forward" label="Next rounds" onPress={() => setHalf(1)} style={arrow} />}
        </View>
        <View style={[styles.arrows, { left: 0 }]}>
          {half === 1 ? (
            <CornerButton sign="back" label="First rounds" onPress={() => setHalf(0)} style={arrow} />
          ) : (
            onBack && <CornerButton sign="back" onPress={onBack} style={arrow} />
          )}
        </View>
      </View>
      <Pages
        key={half}
        count={pages}
        start={Math.max(0, Math.floor(inHalf[0]!.findIndex(match => isOwnMatch(match, shown.username)) / first))}
        draw={(page, height) => (
          <Page
            {...shown}
            height={height}
            slots={first}
            columns={inHalf.map((matches, column) => {
              const share = first / 2 ** column
              return share < 1 ? [] : matches.slice(page * share, (page + 1) * share)
            })}
            firstRound={3 * half + 1}
            finalRound={finalRound}
            current={current}
          />
        )}
      />
      {isLast && (
        <End
          bracket={bracket}
          final={lists[finalRound - 1]?.[0]}
          column={finalRound - 3 * half}
          needed={shown.needed}
          rewards={rewards}
          isLeague={isLeague}
          cup={cup}
        />
      )}
    </View>
  )
}

// ---------------------------------------------------------------- pages

type PagesProps = { count: number; start: number; draw: (page: number, height: number) => React.ReactNode }

function Pages({ count, start, draw }: PagesProps) {
  const { u } = useLayout()
  const scroller = useRef<ScrollView>(null)
  const [height, setHeight] = useState(0)
  const [page, setPage] = useState(start)
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)
  useEffect(() => {
    if (height > 0) scroller.current?.scrollTo({ y: start * height, animated: false })
  }, [height, start])
  const scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => setPage(Math.round(nativeEvent.contentOffset.y / height))
  const dots = Array.from({ length: count }, (_, number) => number)
  return (
    <View style={styles.fill} onLayout={measure}>
      {height > 0 && (
        <ScrollView
          ref={scroller}
          pagingEnabled
          bounces={false}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={32}
          onScroll={scrolled}
          contentOffset={{ x: 0, y: start * height }}
        >
          {dots.map(number => (
            <View key={number} style={{ height }}>
              {Math.abs(number - page) < 2 && draw(number, height)}
            </View>
          ))}
        </ScrollView>
      )}
      {count > 1 && (
        <View style={[styles.dots, { gap: 0.7 * u }]}>
          {dots.map(number => (
            <View
              key={number}
              style={{
                width: 1.2 * u,
                height: (number === page ? 4 : 1.2) * u,
                borderRadius: u,
                backgroundColor: number === page ? look.yellow : 'rgba(200,210,255,.45)',
              }}
            />
          ))}
        </View>
      )}
    </View>
  )
}

type PageProps = MatchProps & {
  columns: readonly (readonly BracketMatch[])[]
  /** How many matches the first column has room for. */
  slots: number
  height: number
  firstRound: number
  finalRound: number
  current: number | 'n/a'
}

function Page({ columns, slots, height, firstRound, finalRound, current, ...shown }: PageProps) {
  const { u } = useLayout()
  const gap = 3.2 * u
  const boxHeight = height / 4 - 1.6 * u
  const middle = (column: number, place: number) => ((place + 0.5) * height * 2 ** column) / slots
  return (
    <View style={[styles.row, styles.fill, { gap, paddingRight: 3.4 * u }]}>
      {[0, 1, 2].map(column => (
        <View key={column} style={styles.column}>
          {columns[column]?.map((match, place) => (
            <View key={match.match_vs_id + match.match_id + String(place)} style={styles.fillPoints}>
              {column > 0 && (
                <Joint
                  match={match}
                  from={columns[column - 1]!.slice(2 * place, 2 * place + 2)}
                  gap={gap}
                  username={shown.username}
                  top={middle(column - 1, 2 * place)}
                  bottom={middle(column - 1, 2 * place + 1)}
                />
              )}
              <View style={[styles.match, { top: middle(column, place) - boxHeight / 2 }]}>
                <MatchBox
                  {...shown}
                  match={match}
                  round={firstRound + column}
                  isRunning={current === firstRound + column}
                  isFinal={firstRound + column === finalRound}
                  height={boxHeight}
                />
                {shown.pointsAtOwn && isOwnMatch(match, shown.username) && !isDecided(match, shown.needed) && (
                  <Finger type="bottomRight" marginTop={4} left={5} />
                )}
              </View>
            </View>
          ))}
        </View>
      ))}
    </View>
  )
}

type JointProps = {
  match: BracketMatch
  from: readonly BracketMatch[]
  username?: string
  gap: number
  /** The middles of the matches that lead here. */
  top: number
  bottom: number
}

/** Joins a match to the two that lead to it. The player's own way is golden. */
function Joint({ match, from, username, gap, top, bottom }: JointProps) {
  const { u } = useLayout()
  const width = 0.55 * u
  const color = '#7f9be0'
  const own = isOwnMatch(match, username) ? from.findIndex(before => isOwnMatch(before, username)) : -1
  const half = (bottom - top) / 2
  const line: ViewStyle = { position: 'absolute', left: -gap, width: gap / 2 + width / 2, borderColor: color, borderRightWidth: width }
  const upper: ViewStyle = { ...line, top: top - width / 2, height: half + width, borderTopWidth: width, borderTopRightRadius: u }
  const lower: ViewStyle = {
    ...line,
    top: top + half - width / 2,
    height: half + width,
    borderBottomWidth: width,
    borderBottomRightRadius: u,
  }
  const stub: ViewStyle = { position: 'absolute', left: -gap / 2, width: gap / 2, top: top + half - width / 2, height: width }
  const gold = { borderColor: look.yellow, zIndex: 1 }
  return (
    <>
      <View style={[upper, own === 0 && gold]} />
      <View style={[lower, own === 1 && gold]} />
      <View style={[stub, { backgroundColor: own >= 0 ? look.yellow : color, zIndex: 1 }]} />
    </>
  )
}

// ---------------------------------------------------------------- the end

type EndProps = Pick<Props, 'bracket' | 'needed' | 'rewards' | 'isLeague' | 'cup'> & {
  final?: BracketMatch /** Of the final, from 1. */
  column: number
}

/** What there is to win, and whoever has won it beside the trophy. */
function End({ bracket: { results }, final, column, needed, rewards, isLeague, cup }: EndProps) {
  const { u } = useLayout()
  const isOver = final !== undefined && isDecided(final, needed)
  const winner = isOver ? final[final.wins_a >= needed ? 'beast_a' : 'beast_b'] : undefined
  // With few players the last page has a column to spare.
  const isWide = column === 1
  const size = (isWide ? 30 : 17) * u
  const hasRewards = isLeague && !!results
  const stage: ViewStyle = isWide
    ? { left: '34.5%', right: 3.4 * u, top: (hasRewards ? 28 : 9.4) * u, bottom: u, paddingBottom: 3 * u, borderRadius: 2.6 * u }
    : { right: 3.4 * u, width: '31%', bottom: u }
  return (
    <>
      {hasRewards && (
        <View style={[styles.rewards, { top: 9.4 * u, right: 3.4 * u }]}>
          <PlaceRewards results={results} rewards={rewards} />
        </View>
      )}
      <View style={[styles.stage, { gap: u }, stage, isWide && styles.lit]}>
        {isWide && <Rays size={150 * u} opacity={0.2} style={{ position: 'absolute', bottom: -58 * u }} />}
        {winner && <StandingBeast beast={winner} size={size} reverse />}
        {isWide || winner ? <Picture name={cup} size={(isWide ? 20 : 11) * u} /> : <Waiting />}
      </View>
    </>
  )
}

/** Shines below the final until somebody has won it. */
function Waiting() {
  const { u } = useLayout()
  return (
    <View style={{ alignItems: 'center', justifyContent: 'center' }}>
      <Picture name="ui/light/glow" size={34 * u} style={{ position: 'absolute' }} />
      <Picture name="icons/trophy" size={17 * u} />
    </View>
  )
}

const styles = StyleSheet.create({
  lit: { overflow: 'hidden', backgroundColor: look.deepBlue },
  fill: { flex: 1, minHeight: 0 },
  fillPoints: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  row: { flexDirection: 'row' },
  head: { flex: 1, minWidth: 0, justifyContent: 'center', paddingHorizontal: 4 },
  arrows: { position: 'absolute', top: 0 },
  column: { flex: 1, minWidth: 0 },
  match: { position: 'absolute', left: 0, right: 0 },
  dots: { position: 'absolute', right: 0, top: 0, bottom: 0, justifyContent: 'center', alignItems: 'center', pointerEvents: 'none' },
  rewards: { position: 'absolute', width: '31%', pointerEvents: 'none' },
  stage: { position: 'absolute', flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', pointerEvents: 'none' },
})
