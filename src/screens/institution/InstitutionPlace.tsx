import { View, type ViewStyle } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Badge, colors, Finger, Label, look as paint, Sign, SpringWrapper, Star, useLayout } from '../../kit'
import type { InstitutionNode, NodeLook } from './institutionNodes'

const shades = {
  school: { ahead: colors.darkBlue, behind: 'rgb(24, 155, 255)' },
  road: { ahead: 'rgb(168, 17, 17)', behind: 'rgb(230, 79, 79)' },
}
const ROAD_BADGE = 'rgb(52, 178, 91)'

type Props = Pick<GameView, 'setScreen'> & {
  node: InstitutionNode
  look: NodeLook
  /** The length of one unit of the map. */
  unit: number
  isSpeech: boolean
}

/** A place of the map: a ring around its house, and beside it how far the player has come there. */
export function InstitutionPlace({ node, look, unit, isSpeech, setScreen }: Props) {
  const { name, words, top, left, reverse, bw } = node
  const { stars, finished, levelNeeded, isBehind, opens } = look
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const colour = shades[bw ? 'road' : 'school'][isBehind ? 'behind' : 'ahead']
  const height = Math.min(responsiveHeight(bw ? 17 : 22), (bw ? 68 : 88) * unit)
  const place: ViewStyle = {
    position: 'absolute',
    left: `${left}%`,
    top: `${top}%`,
    flexDirection: reverse ? 'row-reverse' : 'row',
    alignItems: 'center',
    zIndex: opens ? 1 : 0,
  }
  const ring: ViewStyle = {
    width: responsiveWidth(bw ? 9 : 11),
    height,
    borderRadius: height,
    borderWidth: responsiveWidth(0.7),
    borderColor: colour,
    boxShadow: `0 0 0 ${0.45 * u}px ${paint.ink}`,
    opacity: opens ? 1 : 0.8,
  }
  const box: ViewStyle = {
    width: responsiveWidth(bw ? 13 : 15),
    minHeight: height * 0.86,
    marginHorizontal: -0.6 * u,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.4 * u,
    padding: 0.8 * u,
    borderRadius: 2.6 * u,
    borderWidth: 0.45 * u,
    borderColor: paint.ink,
    backgroundColor: colour,
    boxShadow: `inset 0 ${0.5 * u}px 0 rgba(255,255,255,.3)`,
  }
  const lock: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 1.2 * u,
    borderRadius: 2 * u,
    backgroundColor: paint.ink,
  }
  const outerCorner: ViewStyle = reverse ? { left: -1.6 * u, right: 'auto' } : { right: -1.6 * u }
  const size = bw ? 2.9 : 3.6
  return (
    <SpringWrapper
      onPress={() => opens && setScreen(...opens)}
      disabled={!opens}
      toValue={0.94}
      label={`${name}: ${finished ?? `${stars?.filter(Boolean).length}/3`}`}
      myStyle={place}
    >
      <View style={ring} />
      <View style={box}>
        <Label size={size} outline lines={bw ? 2 : 1} align="center">
          {name}
        </Label>
        {stars && (
          <View style={{ flexDirection: 'row', gap: 0.4 * u }}>
            {stars.map((won, teacher) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: each star belongs to one teacher.
              <Star key={teacher} height={4.2 * u} won={won} />
            ))}
          </View>
        )}
        {!!finished && (
          <Label size={size} outline>
            {finished}
          </Label>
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
        <Badge size={6} style={{ ...outerCorner, top: -2 * u, ...(bw && { backgroundColor: ROAD_BADGE }) }}>
          {'!'}
        </Badge>
      )}
      {opens && (!bw || isSpeech) && (
        <Finger type="bottomRight" marginTop={-1} left={reverse ? undefined : 4} right={reverse ? 5 : undefined} />
      )}
    </SpringWrapper>
  )
}
