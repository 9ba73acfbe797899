import { useEffect, useState } from 'react'

/** The page says where the files are, one for each script: see `scripts/finishPage.mjs`. */
const load = (families: readonly string[], text = 'A') =>
  Promise.all(families.map(name => document.fonts.load(`16px ${name}`, text))).catch(() => {})

/** After that the game begins in the browser's own type, until its own comes. */
const PATIENCE = 3_000

export function useTypeface(families: readonly string[]): boolean {
  const [isThere, setThere] = useState(false)
  useEffect(() => {
    const begin = () => setThere(true)
    const timer = setTimeout(begin, PATIENCE)
    void load(families).then(begin)
    return () => clearTimeout(timer)
  }, [families])
  return isThere
}

/** Asks for the letters of a text before it is drawn. */
export const bringLetters = (families: readonly string[], text: string): void => void load(families, text)
