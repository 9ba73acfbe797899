import { useEffect, useState } from 'react'
import { loadTiles } from './tilePictures'

/** Fetches the list of all pieces where it is needed, and draws anew when it is there. */
export function useTiles(isNeeded: boolean): void {
  const [, setLoaded] = useState(false)
  useEffect(() => {
    if (isNeeded)
      loadTiles().then(
        () => setLoaded(true),
        () => {},
      )
  }, [isNeeded])
}
