import { look } from '../colors'
import { useLayout } from '../layout'
import { useReach } from './Frame'
import { MoreBelow } from './MoreBelow'
import { ROOM_ABOVE, Shelf } from './Shelf'
import { useFades } from './useFades'

/**
 * What a list at the foot of a frame needs: it runs down to the gold and fades out there as long as there is more. In a place it
 * then has a shelf of its own. A list that isn't `atFoot` only fades, on the ground of a table.
 */
export function useFoot(atFoot = true) {
  const { u } = useLayout()
  const { isPlain, beside, below } = useReach()
  const empty = atFoot ? below : 0
  const { follow, fades, isLong, hasMore } = useFades(atFoot && isPlain ? look.frame : look.ground, { empty })
  const hasShelf = atFoot && !isPlain && isLong
  return {
    follow,
    style: { marginTop: hasShelf ? ROOM_ABOVE * u : 0, marginBottom: -empty },
    contentStyle: { paddingBottom: empty },
    behind: hasShelf && <Shelf />,
    over: (
      <>
        {fades}
        {atFoot && beside > 0 && hasMore && <MoreBelow />}
      </>
    ),
  }
}
