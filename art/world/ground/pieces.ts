/** Draws one code of the tile registry: the cell at `x`, `y` of a picture. */
export type Piece = { picture: () => string; x: number; y: number }

/** Every code that has been drawn so far. */
export const pieces = new Map<string, Piece>()

export function lay(code: string, picture: string | (() => string), x = 0, y = 0): void {
  pieces.set(code, { picture: typeof picture === 'string' ? () => picture : picture, x, y })
}

export const layAll = (pictures: Readonly<Record<string, string | (() => string)>>): void => {
  for (const [code, picture] of Object.entries(pictures)) lay(code, picture)
}

/** The elements of a piece that others build on. */
export const drawingOf = (code: string): string => {
  const piece = pieces.get(code)
  if (!piece) throw new Error(`${code} isn't drawn yet`)
  return piece.picture()
}
