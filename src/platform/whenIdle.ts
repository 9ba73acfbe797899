/** Goes on after the present frame. Gives a way to stop it. */
export function whenIdle(run: () => void): () => void {
  const timer = setTimeout(run)
  return () => clearTimeout(timer)
}
