import { useSyncExternalStore } from 'react'
import { AccessibilityInfo, Easing, Platform } from 'react-native'

/** Phones move things without the script's help; the browser has no such driver. */
export const useNativeDriver = Platform.OS !== 'web'

export const springBack = { friction: 5, tension: 40, useNativeDriver }
export const ease = Easing.inOut(Easing.quad)

let reduced = false
let asked = false
const watchers = new Set<() => void>()
const follow = (value: boolean) => {
  reduced = value
  for (const look of watchers) look()
}

function watch(look: () => void): () => void {
  if (!asked) {
    asked = true
    AccessibilityInfo.isReduceMotionEnabled().then(follow, () => {})
    AccessibilityInfo.addEventListener('reduceMotionChanged', follow)
  }
  watchers.add(look)
  return () => void watchers.delete(look)
}

/** The player asked the device for less motion: things fade, but neither spring, slide nor pulse. */
export const useReducedMotion = (): boolean => useSyncExternalStore(watch, () => reduced)
