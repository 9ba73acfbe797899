/** Phones need nothing here: see `page.web.ts`. Their program was made ready when it was built. */
export const isReadyWhenBuilt: boolean = true
export const preparePage = (): void => {}
export const renewPage = (): void => {}
export const fetchAhead = async (_files: readonly (() => Promise<unknown>)[]): Promise<void> => {}
