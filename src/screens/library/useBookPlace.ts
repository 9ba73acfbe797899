import { type RefObject, useCallback, useContext, useEffect, useRef, useState } from 'react'
import type { ScrollView } from 'react-native'
import { GameContext } from '../../game/withGame'
import { useOwner } from '../../platform/owner'

const UNTIL_RETURN = 500
/** The way there may take so long. */
const RETURN = 700

/**
 * Goes back to where the book was left, and remembers the place when it is closed. A book that is closed before the
 * player has scrolled keeps its old place. `remember` is to be told of every scroll.
 */
export function useBookPlace(id: number, scroller: RefObject<ScrollView | null>): { oldPlace: number; remember: (y: number) => void } {
  const game = useContext(GameContext)
  const owner = useOwner()
  const [oldPlace] = useState(() => game.state.booksObj[id] ?? 0)
  const place = useRef(oldPlace)
  const returning = useRef<'soon' | 'now' | undefined>(undefined)
  useEffect(() => {
    if (place.current > 0) {
      returning.current = 'soon'
      owner.after(UNTIL_RETURN, () => {
        if (!returning.current) return
        returning.current = 'now'
        scroller.current?.scrollTo({ y: place.current, animated: true })
        owner.after(RETURN, () => {
          returning.current = undefined
        })
      })
    }
    return () => game.setCustom('booksObj', { ...game.state.booksObj, [id]: place.current })
  }, [game, owner, scroller, id])
  const remember = useCallback(
    (y: number) => {
      if (returning.current === 'now' || (returning.current && y <= 0)) return
      returning.current = undefined
      place.current = Math.max(0, y)
      // The page may be closed over the book.
      game.write({ booksObj: { ...game.state.booksObj, [id]: place.current } })
    },
    [game, id],
  )
  return { oldPlace, remember }
}
