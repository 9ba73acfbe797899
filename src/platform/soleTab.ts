/** The game stops here: it is played elsewhere from now on. `inPeace`: there is time to save it first. */
export type Leave = (inPeace: boolean) => Promise<void>

/** A phone runs the program only once. */
export const soleTab = {
  /** Tells whether the game may be played here. `leave` is called when another tab takes over. */
  claim: async (_leave: Leave): Promise<boolean> => true,
  /** Ends the game in the other tab, so that it can go on here. */
  takeOver: async (_leave: Leave): Promise<void> => {},
}
