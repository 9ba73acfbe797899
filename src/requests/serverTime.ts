import { alert } from '../kit/frames/alerts'
import { clockServer } from '../platform/addresses'
import { inTime } from '../platform/timeLimit'
import { followClock } from '../rules/clock'

const TIME_LIMIT = 20_000
/** A device whose clock is off by more can't take part in anything that depends on the date. */
const GREATEST_DIFFERENCE = 300_000

/** The server's time, once the device's clock has proved right. Otherwise the player is told, unless `silent`, and the promise fails. */
export async function getServerTime(silent = false): Promise<number> {
  const refuse = (message: string) => {
    if (!silent) alert(message)
    throw new Error(message)
  }
  const asked = Date.now()
  const time = await fetchTime().catch(() =>
    refuse('You are not connected to the internet, you will not be able to collect time based rewards until you connect.'),
  )
  if (!time) return refuse('You must be connected to the internet to collect time based rewards.')
  followClock(time, asked)
  const difference = Math.abs(Date.now() - time)
  if (difference <= GREATEST_DIFFERENCE) return time
  return refuse(
    `Your phone date is not correctly set, go into settings and set it to the correct date or you will be banned from online play. Your date is off by ${Math.trunc(difference / 1000)} seconds`,
  )
}

const fetchTime = (): Promise<number> =>
  inTime(TIME_LIMIT, async signal => {
    const headers = { 'Content-Type': 'application/json' }
    const response = await fetch(`${clockServer}api/quillmere/get-server-time`, { headers, signal })
    const time: unknown = await response.json()
    if (response.status >= 400 || (time && typeof time !== 'number')) throw new Error('No time')
    return Number(time)
  })
