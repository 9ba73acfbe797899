import { transformSync } from '@babel/core'
import hermesV0 from 'babel-preset-expo/build/configs/hermes-v0'

/** Modules with none of this can be read by the old engine as they are. */
const newer = /\b(class|async)\b|\.#\w|\(\?<|\\p\{/
const asTheyAre = { configFile: false, babelrc: false, sourceType: 'script', compact: false, retainLines: true } as const

/** Rewrites a bundle for the engine that runs here. Its lines stay where they are, so that the place of an error can be looked up. */
export const forOldHermes = (bundle: string): string =>
  bundle
    .split(/^(?=__d\()/m)
    .map(module => (newer.test(module) ? `${transformSync(module, { ...asTheyAre, presets: [hermesV0] })?.code}\n` : module))
    .join('')

/** Which letters are of a kind that a pattern may name: the engine can't tell. */
export function lettersOf(kind: string): string {
  const all = String.fromCharCode(...Array(0xd800).keys())
  const escaped = (code: number) => `\\u${code.toString(16).padStart(4, '0')}`
  return [...all.matchAll(new RegExp(`\\p{${kind}}+`, 'gu'))]
    .map(({ index, 0: { length } }) => `${escaped(index)}-${escaped(index + length - 1)}`)
    .join('')
}
