import { useEffect, useState } from 'react'

/** The page says where the files are, one for each script: see `scripts/finishPage.mjs`. */
const load = (families: readonly string[], text = 'A') =>
  Promise.all(families.map(name => document.fonts.load(`16px ${name}`, text))).catch(() => {})

export function useTypeface(families: readonly string[]): boolean {
  const [isThere, setThere] = useState(false)
  useEffect(() => {
    load(families).then(() => setThere(true))
  }, [families])
  return isThere
}

/** Asks for the letters of a text before it is drawn. */
export const bringLetters = (families: readonly string[], text: string): void => void load(families, text)
