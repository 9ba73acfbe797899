import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import type { GameView } from '../../game/withGame'
import { Badge, colors, Finger, Label, Picture, look as paint, Sign, SpringWrapper, Star, useLayout } from '../../kit'
import { lighter } from '../../kit/tones'
import type { InstitutionNode, NodeLook } from './institutionNodes'

const shades = {
  school: { ahead: colors.darkBlue, behind: 'rgb(24, 155, 255)' },
  road: { ahead: 'rgb(168, 17, 17)', behind: 'rgb(230, 79, 79)' },
}
const ROAD_BADGE = 'rgb(52, 178, 91)'
const SHADOW = 'rgba(42,26,58,.35)'

type Props = Pick<GameView, 'setScreen'> & {
  node: InstitutionNode
  look: NodeLook
  isSpeech: boolean
}

/** A place of the map: a ring around its house, and beside it how far the player has come there. */
export function InstitutionPlace({ node, look, isSpeech, setScreen }: Props) {
  const { name, words, top, left, reverse, bw } = node
  const { stars, finished, levelNeeded, isBehind, opens } = look
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const shade = shades[bw ? 'road' : 'school'][isBehind ? 'behind' : 'ahead']
  // What can't be pressed now is paler, but the map doesn't shine through it.
  const colour = opens ? shade : lighter(shade, 0.2)
  // A circle at every size of the window.
  const side = Math.min(responsiveWidth(bw ? 9 : 11), responsiveHeight(bw ? 17 : 22))
  const place: ViewStyle = {
    position: 'absolute',
    left: `${left}%`,
    top: `${top}%`,
    flexDirection: reverse ? 'row-reverse' : 'row',
    alignItems: 'center',
    zIndex: opens ? 1 : 0,
  }
  const box: ViewStyle = {
    width: responsiveWidth(bw ? 13 : 15),
    minHeight: side * 0.84,
    marginHorizontal: -1.6 * u,
    [reverse ? 'paddingRight' : 'paddingLeft']: 2.6 * u,
    [reverse ? 'paddingLeft' : 'paddingRight']: 1.4 * u,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.5 * u,
    paddingVertical: u,
    borderRadius: 2.6 * u,
    borderWidth: 0.5 * u,
    borderColor: paint.ink,
    backgroundColor: colour,
    boxShadow: [
      `inset 0 ${0.6 * u}px 0 rgba(255,255,255,.42)`,
      `inset 0 ${-1.1 * u}px 0 rgba(30,20,90,.28)`,
      `0 ${0.9 * u}px 0 ${SHADOW}`,
    ].join(', '),
  }
  const strip: ViewStyle = {
    flexDirection: 'row',
    gap: 0.5 * u,
    paddingHorizontal: 1.4 * u,
    paddingVertical: 0.3 * u,
    borderRadius: 3 * u,
    backgroundColor: 'rgba(24,24,84,.42)',
  }
  const lock: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 1.2 * u,
    borderRadius: 2 * u,
    backgroundColor: paint.ink,
  }
  // On the small boxes of the road the name begins close to the corner.
  const beyond = (bw ? -3.8 : -2.6) * u
  const outerCorner: ViewStyle = reverse ? { left: beyond, right: 'auto' } : { right: beyond }
  const size = bw ? 2.9 : 3.6
  return (
    <SpringWrapper
      onPress={() => opens && setScreen(...opens)}
      disabled={!opens}
      toValue={0.94}
      label={`${name}: ${finished ?? `${stars?.filter(Boolean).length}/3`}`}
      myStyle={place}
    >
      <Ring grade={node.grade} side={side} colour={stars?.every(Boolean) ? paint.gold : colour} isOpen={!!opens} />
      <View style={box}>
        <Label size={size} outline lines={bw ? 2 : 1} align="center">
          {name}
        </Label>
        {stars && (
          <View style={strip}>
            {stars.map((won, teacher) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: each star belongs to one teacher.
              <Star key={teacher} height={4.2 * u} won={won} />
            ))}
          </View>
        )}
        {!!finished && (
          <View style={strip}>
            <Label size={size} weight={900}>
              {finished}
            </Label>
          </View>
        )}
        <Label size={size * 0.85} weight={800} outline lines={1} align="center">
          {`${words} words`}
        </Label>
        {!!levelNeeded && !isSpeech && (
          <View style={lock}>
            <Sign name="lock" size={2.9} color={colors.orangeRed} outline={false} />
            <Label size={2.9} weight={900} color={colors.orangeRed} lines={1}>
              {` Need Lvl ${levelNeeded}`}
            </Label>
          </View>
        )}
      </View>
      {opens && (
        <Badge size={6} style={{ ...outerCorner, top: beyond, ...(bw && { backgroundColor: ROAD_BADGE }) }}>
          {'!'}
        </Badge>
      )}
      {opens && (!bw || isSpeech) && (
        <View style={[styles.hand, { width: 13 * u, [reverse ? 'right' : 'left']: side * 0.28 - 12 * u }]}>
          <Finger type={reverse ? 'bottomRight' : 'bottomLeft'} />
        </View>
      )}
    </SpringWrapper>
  )
}

type RingProps = { grade: number; side: number; colour: string; isOpen: boolean }

/** The school that stands there, its roof above the ring. A light surrounds the one that can be entered. */
function Ring({ grade, side, colour, isOpen }: RingProps) {
  const { u, responsiveWidth } = useLayout()
  const rim = responsiveWidth(0.7)
  const inside = side - 2 * rim
  const around = isOpen ? `0 0 0 ${1.3 * u}px #fff3c4, 0 0 ${5 * u}px ${1.6 * u}px #ffd35c` : `0 ${1.4 * u}px 0 ${0.3 * u}px ${SHADOW}`
  const ring: ViewStyle = {
    width: side,
    height: side,
    borderRadius: side,
    backgroundColor: colour,
    boxShadow: `0 0 0 ${0.5 * u}px ${paint.ink}, ${around}`,
    zIndex: 1,
  }
  return (
    <View style={ring}>
      <Picture
        name={`ui/institution/${grade}` as PictureName}
        fit="fill"
        style={{ position: 'absolute', left: rim, bottom: rim, width: inside, height: inside * PICTURE_SHAPE }}
      />
    </View>
  )
}
/** Its height for a width of 1. */
const PICTURE_SHAPE = 330 / 260

const styles = StyleSheet.create({
  // The fingertip touches the lower edge of the ring, from the side away from the box: there is no other name.
  hand: { position: 'absolute', top: '91%', height: 0, pointerEvents: 'none', zIndex: 3 },
})
