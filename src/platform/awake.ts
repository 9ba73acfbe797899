import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'

let count = 0

/** Keeps the screen from going dark. Returns what lets it sleep again. */
export function keepAwake(): () => void {
  const tag = `quillmere ${++count}`
  // A browser may refuse, and then the screen follows its own time.
  const active = activateKeepAwakeAsync(tag).then(
    () => true,
    () => false,
  )
  return () => void active.then(isActive => (isActive ? deactivateKeepAwake(tag) : undefined)).catch(() => {})
}
