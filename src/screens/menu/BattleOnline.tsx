import type { ComponentType, ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import type { Game } from '../../game/game'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Button, Label, look, Picture, SwitchComponent, useLayout } from '../../kit'
import { NoticeBadge } from '../../kit/buttons/NoticeBadge'
import { Pointer } from '../../kit/buttons/Pointer'
import { alert } from '../../kit/frames/alerts'
import { TitleRibbon } from '../../kit/frames/TitleRibbon'
import { Flash } from '../../kit/motion/Flash'
import { Character } from '../../kit/pictures/Character'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { DAY, now } from '../../rules/clock'
import { getWeeklyEventText } from '../../rules/contests/events'
import { ARENA_LVL } from '../../rules/levelGates'
import { checkCreateClassName } from '../../rules/social/userNames'
import { loc } from '../../rules/texts/loc'
import { isRaceOpen } from '../../state/notices'
import { isModeOpen, type ModeScreen, modeBadges, nextGate, onlineModes } from '../../state/onlineModes'
import { useFirstHelp } from '../shared/useFirstHelp'
import { Attacks } from './MenuModes'
import { OnlineTile } from './OnlineTile'

/** All ways to play against others. */
export default function BattleOnline() {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  useFirstHelp('battleOnline', 'helpBattleOnline')
  const rows: ViewStyle = {
    position: 'absolute',
    left: responsiveWidth(7),
    right: responsiveWidth(7),
    top: 15.6 * u,
    bottom: responsiveHeight(2),
    gap: 1.8 * u,
  }
  return (
    <>
      <TitleRibbon title="BATTLE ONLINE" picture="ui/home_page/battle-online-icon" />
      <ClassSwitch />
      <View style={rows}>
        <Row>
          <Exams />
          <League />
        </Row>
        <Row>
          <Arena />
          <Events />
        </Row>
        <Row>
          <Clans />
          <Tournaments />
        </Row>
        <Race />
      </View>
      <Rankings />
    </>
  )
}

function Row({ children }: { children: ReactNode }) {
  const { u } = useLayout()
  return <View style={{ flex: 1, maxHeight: 28 * u, flexDirection: 'row', gap: 2.4 * u }}>{children}</View>
}

const toSwitch = props('classroomMode', 'class', 'setCustom', 'showModal')

/** Tables and rankings of all players, or of the player's class. */
const ClassSwitch = withGame(toSwitch, ({ classroomMode, class: className, setCustom, showModal }: Props<typeof toSwitch>) => {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const change = () => {
    if (checkCreateClassName(className ?? '')) setCustom('classroomMode', !classroomMode, 'saveGame')
    else showModal('createClass')
  }
  return (
    <View style={{ position: 'absolute', right: responsiveWidth(7.6), top: responsiveHeight(1.4) + 0.8 * u }}>
      <SwitchComponent
        value={classroomMode}
        onValueChange={change}
        leftTitle="Global"
        rightTitle="Class"
        scale={0.95}
        style={{ transformOrigin: 'right' }}
      />
    </View>
  )
})

const shown = props('language')
type Shown = Props<typeof shown> & {
  game: Game
  text: string
  lockedUntil: number | false
  badge?: string | number | false
  badgeKind?: 'red' | 'gold'
  badgeCalls?: boolean
  isPointed: boolean
  opensNext: boolean
  beast?: string
}

type Place = { scene: PictureName /** Otherwise the player's own stands there. */; beast?: string }

/** What lies behind each door. */
const places: Partial<Record<ModeScreen, Place>> = {
  exams: { scene: 'examHall' },
  theLeague: { scene: 'arena-night', beast: 'nightDragon' },
  arena: { scene: 'arena' },
  weeklyEvents: { scene: 'town', beast: 'unicorn' },
  clanWars: { scene: 'camp', beast: 'bear' },
  tournaments: { scene: 'arena', beast: 'lion' },
}

/** Who waits there. */
function Waiting({ screen, own = 'wolf' }: { screen: ModeScreen; own?: string }) {
  const { u } = useLayout()
  if (screen === 'exams') return <Character which="Director" style={{ width: 19 * u, height: 19 * u, marginBottom: -4.4 * u }} />
  return <Beast beast={places[screen]?.beast ?? own} type="fullImage" size={15.5 * u} reverse />
}

/** The tile of a mode. `Foot` is a line that follows the game by itself. */
const tile = (screen: ModeScreen, Foot?: ComponentType<object>) => {
  const mode = onlineModes[screen]
  return withGame(
    shown,
    ({ language, game, text, lockedUntil, opensNext, badge, badgeKind, badgeCalls, isPointed, beast }: Shown) => {
      const open = () => {
        // The arena would only send them back.
        if (lockedUntil) return alert(`Requires a level ${lockedUntil} beast to enter.`)
        game.setScreen(screen, { previousScreen: 'battleOnline' })
        if (screen === 'arena') game.setTutorial(1, 'tutorialArena')
        if (mode.seen) game.setCustom(mode.seen, false)
      }
      return (
        <OnlineTile
          title={loc(mode.title, language)}
          text={text}
          picture={mode.picture}
          kind={screen === 'arena' && typeof badge === 'number' ? 'green' : mode.kind}
          scene={places[screen]?.scene}
          actor={<Waiting screen={screen} own={beast} />}
          onPress={open}
          lockedUntil={lockedUntil}
          opensNext={opensNext}
          disabled={!!lockedUntil && !mode.alwaysOpens}
          foot={Foot && <Foot />}
          badge={
            !!badge && (
              <NoticeBadge kind={badgeKind} isQuiet={!badgeCalls}>
                {badge}
              </NoticeBadge>
            )
          }
          finger={isPointed && <Pointer right={-4} bottom={14} />}
          beats={screen !== 'exams'}
          framed={screen === 'verbathlon'}
        />
      )
    },
    (game): Omit<Shown, 'language'> => {
      const { state } = game
      const { gate = 0, text } = mode
      const badge = modeBadges[screen](state) || undefined
      return {
        game,
        text: typeof text === 'string' ? loc(text, state.language) : text(state),
        lockedUntil: !isModeOpen(state, gate) && gate,
        opensNext: gate === nextGate(state),
        badge: badge?.text,
        badgeKind: badge?.kind,
        badgeCalls: badge?.calls,
        beast: state.curBeast.img,
        isPointed: screen === 'arena' && state.tutorialArena === 1 && state.curBeast.level >= ARENA_LVL,
      }
    },
  )
}

const toArena = props('language', 'arenaDefenses', 'arenaAttacks')
const ArenaFoot = withGame(toArena, ({ language, arenaDefenses, arenaAttacks }: Props<typeof toArena>) =>
  arenaDefenses.length > 0 || arenaAttacks > 0 ? <Attacks isAttacked={arenaDefenses.length > 0} language={language} /> : null,
)

const toEvents = props('weeklyEvent', 'evenArenaDefenses', 'evenArenaAttacks')
const EventsFoot = withGame(toEvents, ({ weeklyEvent, evenArenaDefenses, evenArenaAttacks }: Props<typeof toEvents>) => (
  <Flash>
    <Label size="label" weight={800} color={look.gold} align="center" lines={1}>
      {getWeeklyEventText(weeklyEvent ? weeklyEvent.type : '', evenArenaDefenses, evenArenaAttacks)}
    </Label>
  </Flash>
))

const Exams = tile('exams')
const League = tile('theLeague')
const Arena = tile('arena', ArenaFoot)
const Events = tile('weeklyEvents', EventsFoot)
const Clans = tile('clanWars')
const Tournaments = tile('tournaments')
const Verbathlon = tile('verbathlon')

const toRace = props('nextVerbathlonTimestamp')

/** The race, under the time until it starts again. */
const Race = withGame(toRace, ({ nextVerbathlonTimestamp }: Props<typeof toRace>) => {
  const { u, responsiveWidth } = useLayout()
  const until = nextVerbathlonTimestamp ?? 0
  const isPlanned = nextVerbathlonTimestamp !== 0 && !isRaceOpen({ nextVerbathlonTimestamp })
  return (
    <View style={{ flex: 0.8, maxHeight: 28 * u, alignSelf: 'center', width: responsiveWidth(50), marginTop: isPlanned ? 3.4 * u : 0 }}>
      <Verbathlon />
      {isPlanned && (
        <View
          style={{
            position: 'absolute',
            alignSelf: 'center',
            // It grows upwards where its letters can't become smaller: below stands the name.
            bottom: '100%',
            marginBottom: -3 * u,
            zIndex: 4,
            padding: 0.5 * u,
            borderRadius: 2 * u,
            borderWidth: 0.5 * u,
            borderColor: look.ink,
            backgroundColor: look.navy,
            pointerEvents: 'none',
          }}
        >
          <TimeLeft until={until} withDays={until - now() >= DAY} signs="letters" size={2.6} />
        </View>
      )}
    </View>
  )
})

const toRankings = props('language', 'animateRankings', 'setScreen', 'setCustom')
const Rankings = withGame(toRankings, ({ language, animateRankings, setScreen, setCustom }: Props<typeof toRankings>) => {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const open = () => {
    setScreen('rankings', { previousScreen: 'battleOnline' })
    setCustom('animateRankings', false)
  }
  return (
    <Button
      kind="orange"
      text={loc('Rankings', language)}
      onPress={open}
      iconFront={<Picture name="icons/trophy" size={6 * u} />}
      showBadge={animateRankings && 'red'}
      style={{
        position: 'absolute',
        right: responsiveWidth(2),
        bottom: responsiveHeight(3),
        width: responsiveWidth(19),
        height: 11 * u,
      }}
    />
  )
})
