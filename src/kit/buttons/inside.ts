import { createContext } from 'react'

/** Whether a button lies around it: for a screen reader that is a single thing, and what can be pressed inside isn't there. */
export const Inside = createContext(false)
