import { StyleSheet, View, type ViewStyle } from 'react-native'
import { beastHeights } from '../../assets/beastHeights'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Button, Label, LevelBox, SpringWrapper } from '../../kit'
import { ThoughtBubble } from '../../kit/beasts/ThoughtBubble'
import { useLeaps } from '../../kit/beasts/useLeaps'
import { NoticeBadge } from '../../kit/buttons/NoticeBadge'
import { Pointer } from '../../kit/buttons/Pointer'
import { lookUp } from '../../rules/lookUp'
import { loc } from '../../rules/texts/loc'
import { countOnline, isHungry, pointers } from '../../state/notices'
import { useMenuRoom } from './useMenuRoom'

/** Newcomers are told by their beast what to do next. */
const LEARNS_UNTIL_XP = 1_000

/** The menu has faded in by then, and the beast greets who sees it at home for the first time. */
const GREETS = 400

type Wish = 'food' | 'online' | 'play' | undefined
const toBeast = props('curBeast', 'setScreen', 'setTutorial')

/** The player's beast breathes in the middle. All the room around it leads to its cabin. */
export const MenuBeast = withGame(
  toBeast,
  ({ curBeast, wish, isNew, setScreen, setTutorial }: Props<typeof toBeast> & { wish: Wish; isNew: boolean }) => {
    const joy = useLeaps(...(isNew ? [GREETS] : []))
    const { u, width, top, ground, beast: room, responsiveWidth, responsiveHeight } = useMenuRoom()
    const kind = (curBeast.img || 'wolf').toLowerCase()
    const tall = lookUp(beastHeights, kind) ?? 0.94
    const size = Math.min(room.width, room.height / tall)
    const visit = () => {
      setScreen('home')
      setTutorial(2, 'tutorialFirst')
    }
    const area: ViewStyle = {
      position: 'absolute',
      left: responsiveWidth(26),
      right: responsiveWidth(26),
      top: top + 20 * u,
      bottom: ground - 4 * u,
      alignItems: 'center',
      justifyContent: 'flex-end',
    }
    const shadow: ViewStyle = {
      position: 'absolute',
      bottom: 1.6 * u,
      width: size * 0.84,
      height: 6.4 * u,
      borderRadius: '50%',
      backgroundColor: '#7a6a3a',
      opacity: 0.3,
    }
    // Beside the head, or above it where there is room.
    const beside = width * 0.24 + size * 0.45
    const furthest = width * 0.48 - responsiveHeight(20)
    const isAbove = room.height - size * tall > responsiveHeight(14) || beside > furthest + 4 * u
    const highest = room.height + 6 * u - responsiveHeight(16)
    const bubble = {
      left: Math.min(beside, furthest),
      bottom: 4 * u + (isAbove ? Math.min(size * tall * 0.94, highest) : size * tall * 0.68),
    }
    return (
      <SpringWrapper onPress={visit} toValue={0.94} label="Your beast" myStyle={area}>
        <View style={shadow} />
        <View style={{ marginBottom: 4 * u - size * 0.03, pointerEvents: 'none' }}>
          <Beast beast={kind} type="idle" act={joy} size={size} reverse noScale ignoreSide pointerEvents="none" />
        </View>
        {wish && <ThoughtBubble {...(wish === 'food' ? { curBeast } : { which: 'img', imgSource: pictures[wish] })} style={bubble} />}
      </SpringWrapper>
    )
  },
  ({ state }) => ({ wish: wishOf(state), isNew: state.xp === 0 }),
)

const pictures = { online: 'ui/home_page/battle-online-icon', play: 'ui/home_page/study-and-battle-icon' } as const

function wishOf(state: Parameters<typeof countOnline>[0]): Wish {
  if (isHungry(state)) return 'food'
  if (state.xp > LEARNS_UNTIL_XP) return undefined
  return countOnline(state).redBadges > 0 ? 'online' : 'play'
}

const toCabin = props('language', 'curBeast', 'points', 'setScreen', 'setTutorial')

export const CabinButton = withGame(
  toCabin,
  ({ language, curBeast, points, pointed, setScreen, setTutorial }: Props<typeof toCabin> & { pointed: boolean }) => {
    const { u, cabin, responsiveWidth } = useMenuRoom()
    const open = () => {
      setScreen('home')
      setTutorial(2, 'tutorialFirst')
      setTutorial(5, 'tutorialFirst')
    }
    return (
      <View style={[styles.middle, cabin]}>
        <Button
          kind="orange"
          onPress={open}
          customText={
            <>
              <LevelBox level={curBeast.level} style={{ marginVertical: -1.4 * u }} />
              <Label size={3.6} outline>
                {loc('BEASTS CABIN', language)}
              </Label>
            </>
          }
          badge={points > 0 && <NoticeBadge kind="purple">{points >= 100 ? 'M' : points}</NoticeBadge>}
          finger={pointed && <Pointer right={-7} />}
          style={{ minWidth: responsiveWidth(23), height: cabin.height }}
        />
      </View>
    )
  },
  ({ state }) => ({ pointed: pointers.cabin(state) }),
)

const styles = StyleSheet.create({
  middle: { position: 'absolute', left: 0, right: 0, alignItems: 'center', zIndex: 2, pointerEvents: 'box-none' },
})
