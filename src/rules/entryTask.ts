import { sha256 } from '@noble/hashes/sha2'
import { utf8ToBytes } from '@noble/hashes/utils'

/**
 * About a second of a phone's work. When too many newcomers come from one address, the server sets it to whoever it would have to send away:
 * who has done it comes in at once. A game needs it once, and somebody who asks without end pays for it each time.
 */
const PARTS = 8

/** One number of some thousands fits. */
function fits(task: string, part: number, number: number): boolean {
  const [first, second] = sha256(utf8ToBytes(`${task} ${part} ${number}`))
  return first === 0 && second! < 16
}

function findNumber(task: string, part: number): number {
  let number = 0
  while (!fits(task, part, number)) number++
  return number
}

/** The task with its solution behind it. `rest` lets the game draw between two parts. */
export async function solveTask(task: string, rest: () => Promise<unknown>): Promise<string> {
  const solved = [task]
  for (let part = 0; part < PARTS; part++) {
    solved.push(String(findNumber(task, part)))
    await rest()
  }
  return solved.join(' ')
}

export const isSolved = (task: string, numbers: readonly string[]): boolean =>
  numbers.length === PARTS && numbers.every((number, part) => fits(task, part, Number(number)))
