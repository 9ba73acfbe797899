/** Behind every map, and around the rooms. */
export const DARK = '#221d3f'
