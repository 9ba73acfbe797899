/** Phones need nothing here: see `page.web.ts`. */
export const preparePage = (): void => {}
export const renewPage = (): void => {}
export const fetchAhead = async (_files: readonly (() => Promise<unknown>)[]): Promise<void> => {}
