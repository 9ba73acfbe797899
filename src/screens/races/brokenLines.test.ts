import type { ChildProcess } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { request } from 'node:http'
import { type AddressInfo, connect, createServer, type Socket } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { json } from 'node:stream/consumers'
import { setTimeout as pause } from 'node:timers/promises'
import { end, launch } from '../../../e2e/launch.mjs'
import { Game } from '../../game/game'
import { getToken } from '../../platform/identity'
import { UNTIL_NEXT_QUESTION } from '../../rules/contests/races'
import { RaceConnection } from './RaceConnection'
import { isNamed } from './raceState'

jest.mock('../../platform/identity')

const folder = mkdtempSync(join(tmpdir(), 'quillmere-races-'))
let server: ChildProcess | undefined
let address = ''
const tokens = new Map<string, string>()

beforeAll(async () => {
  ;({ server, address } = await launch({ PORT: '0', HOST: '127.0.0.1', DATA: folder, DATABASE_URL: '' }))
  jest.mocked(getToken).mockImplementation(async address => tokens.get(address)!)
})
afterAll(async () => {
  if (server) await end(server)
  rmSync(folder, { recursive: true, force: true })
})

async function post<Answer>(path: string, body: object): Promise<Answer> {
  const asked = request(address + path, { method: 'POST', headers: { 'Content-Type': 'application/json' } })
  asked.end(JSON.stringify(body))
  const [response] = await once(asked, 'response')
  return (await json(response)) as Answer
}

type Cut = { side: 'game' | 'server'; message: number; isSilent?: boolean }

/** A way to the server that breaks once, at the given message of one side. A silent end is told to nobody. */
async function openLine({ side, message, isSilent }: Cut) {
  const count = { game: 0, server: 0 }
  const proxy = createServer(game => {
    const far = connect(Number(new URL(address).port), '127.0.0.1')
    let isBroken = false
    const cut = () => {
      isBroken = true
      if (!isSilent) for (const end of [game, far]) end.destroy()
    }
    const pass = (from: Socket, to: Socket, name: 'game' | 'server') =>
      from
        .on('data', data => {
          if (++count[name] === message && name === side) cut()
          if (!isBroken) to.write(data)
        })
        .on('error', () => {})
        .on('close', () => to.destroy())
    pass(game, far, 'game')
    pass(far, game, 'server')
  })
  proxy.listen(0, '127.0.0.1')
  await once(proxy, 'listening')
  return { address: `http://127.0.0.1:${(proxy.address() as AddressInfo).port}/`, close: () => proxy.close() }
}

/** So often a player looks whether the race goes on: minutes, as the server may share its processor with many others. */
const LOOKS = 6_000

/** Opens a room, begins, and answers five sentences like a very quick player. */
async function race(cut: Cut) {
  const username = Object.values(cut).join('')
  const line = await openLine(cut)
  const { refresh } = await post<{ refresh: string }>('identity/sign-in-anonymously', {})
  const { token } = await post<{ token: string }>('identity/token', { refresh })
  tokens.set(line.address, token)
  await post('api/quillmere/new-user', { username, language: 'Spanish', isOriginal: 'isOriginal', id_token: token })
  const game = new Game({ username, language: 'Spanish', server: line.address, server2: '' })
  const connection = new RaceConnection(game)

  let place = 0
  for (let looks = 0; looks < LOOKS && !connection.state.placingObj; looks++) {
    await pause(50)
    const { joinedRoom, loading, started, startCountdown, players, vocabArray, positionToWin } = connection.state
    const own = players.find(isNamed(username))
    if (loading) continue
    if (!joinedRoom) {
      const settings = { players: 1, type: 'sentences', grade: 'all', total: 10, showFlags: false, password: 'owl' } as const
      void connection.createRoom({ roomName: username, ...settings })
    } else if (own && !started && !startCountdown && !connection.state.disconnected) connection.beginMatch()
    else if (started && own && own.position < positionToWin && vocabArray[place]) {
      await pause(900)
      void connection.answerCorrect(2, ++place)
      await pause(UNTIL_NEXT_QUESTION)
    }
  }
  const { placingObj } = connection.state
  connection.close()
  game.end()
  line.close()
  return { ...cut, correct: placingObj?.correct }
}

const cuts = (side: Cut['side'], most: number) => Array.from({ length: most }, (_, place): Cut => ({ side, message: place + 1 }))

it('ends every race, at whichever message the line breaks', async () => {
  const silent = [5, 7, 9].map((message): Cut => ({ side: 'game', message, isSilent: true }))
  const results = await Promise.all([...cuts('game', 10), ...cuts('server', 26), ...silent].map(race))
  expect(results.filter(({ correct }) => correct !== 5)).toEqual([])
}, 900_000)
