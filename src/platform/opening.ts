import { type EffectCallback, useEffect } from 'react'

/** For what belongs to the opening of a component: it runs once, with what is there then. What it returns runs at the end. */
export function useAtOpening(begin: EffectCallback): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever changes later comes too late.
  useEffect(begin, [])
}
