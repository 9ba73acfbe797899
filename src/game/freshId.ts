/** Ids are made from the time. What arrives within the same millisecond takes the next free one. */
export function getFreshTime(time: number, isTaken: (time: number) => boolean): number {
  let free = time
  while (isTaken(free)) free++
  return free
}
