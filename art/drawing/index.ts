/**
 * The drawing library of the game.
 *
 * Each folder beside this one draws one group of pictures; its `index.ts` exports `pictures: Picture[]`
 * and, where it has any, `animations: Animation[]` and `sheets: Sheet[]`. `npm run art` finds and renders them all,
 * `npm run art wolf` only those with "wolf" in their name.
 *
 *   const figure = new Figure()
 *   figure.layer('gem').part(curve([[60, 10], [110, 50, 1], [60, 110, 1], [10, 50, 1]]), '#3fa7f5')
 *   const gem: Picture = { name: 'icons/gem', width: 128, height: 128, draw: () => fitted(figure, 128) }
 *
 * Figures are drawn on a grid of about 400 units: the widths of outline, shadow and light edge are meant for that.
 */
export * from './colours'
export * from './eye'
export * from './figure'
export * from './lottie'
export * from './picture'
export * from './shapes'
export * from './svg'
