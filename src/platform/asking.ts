import { useRef, useState } from 'react'
import { useOwner } from './owner'

export type Asking = {
  /** Asks, and hands over the answer. A later question replaces one that is still open. */
  ask: <Answer>(request: () => Promise<Answer>, take: (answer: Answer) => void) => void
  /** There once no answer has come: asks the same again. */
  tryAgain?: () => void
  /** Nobody waits for it any more. */
  drop: () => void
}

/** For what a screen shows of the server: either its answer comes, or the player is told and can try again. */
export function useAsking(): Asking {
  const owner = useOwner()
  const [tryAgain, setTryAgain] = useState<() => void>()
  const ask = useRef<Asking['ask']>((request, take) => {
    owner.drop()
    setTryAgain(undefined)
    owner.reply(request()).then(take, () => setTryAgain(() => () => ask(request, take)))
  }).current
  return { ask, tryAgain, drop: () => owner.drop() }
}
