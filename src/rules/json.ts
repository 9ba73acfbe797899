/** Reads JSON text that came from outside. Whatever is missing, unreadable or no list counts as an empty list. */
export function parseList<Row>(text: unknown): Row[] {
  const list = parseJson(text)
  return Array.isArray(list) ? list : []
}

/** Gives undefined for a text that can't be read. */
export function parseJson(text: unknown): unknown {
  if (typeof text !== 'string') return undefined
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
