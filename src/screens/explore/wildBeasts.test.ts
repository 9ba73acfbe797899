/*
 * Checks how often kinds are drawn, whether the maps cover the areas before the road, and what a
 * beast may ask. Where a draw is made, a given `luck` replaces chance, which fixes the result.
 */
import { trapAreas } from '../../rules/beasts/trapAreas'
import type { CellEntry } from '../../rules/island/mapRecords'
import { getMap, mapNames } from '../../rules/island/maps'
import { brightwayRoadIndexes } from './encounters'
import { drawCategory, getRandomBeast, getRarityFromAdvantage } from './wildBeasts'

it('meets rare kinds rarely', () => {
  expect([0, 2, 4, 9, 14].map(getRarityFromAdvantage)).toEqual([160, 60, 36, 5, 1])
  const eastPeak = trapAreas[3]!.beasts
  // With weights that add up to 552, `at` is a point on the weights laid end to end. The wolf
  // holds 0 up to 160, and 160 itself already belongs to the cougar.
  const draws = [0, 159.9, 160, 480, 516, 551].map(at => getRandomBeast(eastPeak, () => at / 552)?.img)
  expect(draws).toEqual(['wolf', 'wolf', 'cougar', 'blackwolf', 'whitetiger', 'whitetiger'])
  expect(getRandomBeast([])).toBeUndefined()
})

it('lets every kind of the areas before the road be met on the island', () => {
  const met = mapNames.flatMap(name => {
    const { data } = getMap(name)
    const cells = (Object.values(data) as CellEntry[]).flatMap(cell => cell?.beast?.split(',') ?? [])
    return [...cells, ...(trapAreas[Number(data.squaresIndex)]?.beasts ?? []).map(({ img }) => img)]
  })
  const areas = trapAreas.filter((_, place) => !brightwayRoadIndexes.includes(place))
  expect(areas.flatMap(({ beasts }) => beasts).filter(({ img }) => !met.includes(img))).toEqual([])
})

it('asks for weak spots when the beast is rare', () => {
  // The longest list has 16 entries: six usual ones, the letters and nine weak spots. Thus 32
  // evenly spread draws are enough to reach each.
  const drawn = (advantage: number, letters: boolean) =>
    new Set(Array.from({ length: 32 }, (_, draw) => drawCategory(advantage, letters, () => draw / 32)))
  expect(drawn(3, false)).toEqual(new Set(['commonWords', 'verbs', 'numbers', 'sentences', 'grammar']))
  expect(drawn(12, true)).toEqual(
    new Set(['commonWords', 'verbs', 'numbers', 'sentences', 'grammar', 'letters', 'suggested', 'worst', 'lastSeen', 'slowest']),
  )
})
