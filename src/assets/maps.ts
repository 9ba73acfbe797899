/** The pictures of the maps, by their path below `images/`, without the ending. Made by `npm run art`; change the drawings in `art/` instead. */
export const maps = {
  'explore/maps/base-above': require('./images/explore/maps/base-above.png'),
  'explore/maps/base-below': require('./images/explore/maps/base-below.png'),
  'explore/maps/entrance-above': require('./images/explore/maps/entrance-above.png'),
  'explore/maps/entrance-below': require('./images/explore/maps/entrance-below.png'),
  'explore/maps/entranceInner-above': require('./images/explore/maps/entranceInner-above.png'),
  'explore/maps/entranceInner-below': require('./images/explore/maps/entranceInner-below.png'),
  'explore/maps/house1-above': require('./images/explore/maps/house1-above.png'),
  'explore/maps/house1-below': require('./images/explore/maps/house1-below.png'),
  'explore/maps/start-above': require('./images/explore/maps/start-above.png'),
  'explore/maps/start-below': require('./images/explore/maps/start-below.png'),
} satisfies Record<string, number>

export type MapPictureName = keyof typeof maps
