import { createContext } from 'react'

/** The kind of the player's beast. The game tells it. */
export const OwnBeastContext = createContext('wolf')
