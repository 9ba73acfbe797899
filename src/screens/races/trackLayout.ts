import { useLayout } from '../../kit'

/** Where the track lies, in percent of the screen's height. The lower half begins at 52, as in battles. */
const TOP = 11.5
const HEIGHT = 36.8
/** In percent of the width: the boards with the names, and the way to the finish. */
const BOARD = 20
const WAY = 66.7

const FEWEST_LANES = 4
/** More racers than that show their heads only. */
const WHOLE_BEASTS = 6

export function useTrack(racers: number) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const lanes = Math.max(FEWEST_LANES, racers)
  const lane = responsiveHeight(HEIGHT) / lanes
  const isCrowded = lanes > WHOLE_BEASTS
  return {
    u,
    lanes,
    lane,
    isCrowded,
    top: responsiveHeight(TOP),
    height: responsiveHeight(HEIGHT),
    board: responsiveWidth(BOARD),
    way: responsiveWidth(WAY),
    width: responsiveWidth(100),
    beast: lane * (isCrowded ? 1.7 : 1.3),
  }
}
export type TrackLayout = ReturnType<typeof useTrack>
