import { type Context, createContext, useContext } from 'react'
import { ScrollView } from 'react-native'

/** Tells whether something lies in a list. Browsers have none. */
const { Context: InList = createContext<unknown>(null) } = ScrollView as { Context?: Context<unknown> }
/** By then a finger that came to scroll has moved. */
const UNTIL_SCROLLED = 90

/** How many milliseconds a finger rests on something before that gives way. */
export const usePressDelay = (): number | undefined => (useContext(InList) === null ? undefined : UNTIL_SCROLLED)
