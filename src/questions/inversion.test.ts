/*
 * Checks where a French sentence in inverted order gets its hyphen, by joining the tiles with what
 * hyphensOf gives and comparing the whole line.
 */
import { hyphensOf } from './inversion'

// Of the two "vous" in "Pouvez vous vous taire ?" the first is the subject and takes the hyphen.
it.each([
  ['Vas tu bien ?', 'Tu vas bien ?', 'Vas-tu bien ?'],
  ['Tu vas bien ?', 'Tu vas bien ?', 'Tu vas bien ?'],
  ['Ne voulez vous pas revenir ?', 'Vous ne voulez pas revenir ?', 'Ne voulez-vous pas revenir ?'],
  ['Pouvez vous vous taire ?', 'Vous pouvez vous taire ?', 'Pouvez-vous vous taire ?'],
  ["S'il vous plaît, vous pouvez vous taire ?", "Vous pouvez vous taire, s'il vous plaît ?", "S'il vous plaît, vous pouvez vous taire ?"],
  ['Demain tu viens ?', 'Tu viens demain ?', 'Demain tu viens ?'],
  ['Parle il français ?', 'Il parle français ?', 'Parle-t-il français ?'],
  ['Dimanche, nous nous verrons.', 'Nous nous verrons dimanche.', 'Dimanche, nous nous verrons.'],
])('%s, which is usually %s, is written %s', (order, usual, written) => {
  const tiles = order.split(' ')
  const hyphens = hyphensOf(tiles, usual.split(' '))
  // An empty string means no hyphen and becomes a blank, also behind the last tile, hence the
  // blank that ends the expected line.
  expect(tiles.map((tile, place) => tile + (hyphens[place] || ' ')).join('')).toBe(`${written} `)
})
