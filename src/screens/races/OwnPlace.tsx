import { useEffect, useMemo, useRef, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Label, look, useLayout, useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { soft } from '../../platform/poses'
import { makeNumberWord } from '../../rules/texts/numberTexts'
import type { RaceState } from './raceState'

const colors = ['#ffc83d', '#d5ddf0', '#e39a5c']

/** The player's own place, fastened to the question: it springs, green for a place won and red for one lost. */
export function OwnPlace({ race: { currentStandings, idRef } }: { race: Pick<RaceState, 'currentStandings' | 'idRef'> }) {
  const { u, responsiveHeight } = useLayout()
  const still = useReducedMotion()
  const place = currentStandings.findIndex(({ id }) => id === idRef) + 1
  const last = useRef(place)
  const [change, setChange] = useState<'won' | 'lost'>()
  useEffect(() => {
    if (!place || place === last.current) return
    setChange(last.current && place < last.current ? 'won' : 'lost')
    last.current = place
    const timer = setTimeout(() => setChange(undefined), 900)
    return () => clearTimeout(timer)
  }, [place])
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new motion for each change of the place.
  const spring = useMemo(
    () => ({
      poses: soft([
        { at: 0, scaleX: 1, scaleY: 1 },
        { at: 0.35, scaleX: 1.3, scaleY: 1.3 },
        { at: 0.7, scaleX: 0.95, scaleY: 0.95 },
        { at: 1, scaleX: 1, scaleY: 1 },
      ]),
      duration: 500,
    }),
    [place],
  )
  if (!place) return null
  const pill: ViewStyle = {
    minWidth: 21 * u,
    alignItems: 'center',
    paddingHorizontal: 3 * u,
    paddingVertical: 0.2 * u,
    borderRadius: 5 * u,
    borderWidth: 0.6 * u,
    borderColor: look.ink,
    backgroundColor: change ? (change === 'won' ? '#57d04a' : '#ff7a6e') : (colors[place - 1] ?? look.frame),
  }
  return (
    <View style={{ position: 'absolute', left: 0, right: 0, bottom: responsiveHeight(48), alignItems: 'center', pointerEvents: 'none' }}>
      <Moving motion={still ? undefined : spring}>
        <View style={pill}>
          <Label verbatim size={4.4} weight={900} color={place > colors.length && !change ? look.white : look.ink}>
            {makeNumberWord(place)}
          </Label>
        </View>
      </Moving>
    </View>
  )
}
