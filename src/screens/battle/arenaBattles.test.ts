import { testGame } from '../../app/testGame'
import { tutorialArenaOpponent } from '../../game/remoteDefaults'
import { alerts } from '../../kit/frames/alerts'
import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import { type AnswerRecord, WRONG_ANSWER_TIME } from '../../rules/battles/battleRecords'
import { giveUp, leaveResults } from './leaving'
import { testBattle, testBeast } from './testBattle'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual('../../platform/identity'), getToken: async () => 'token' }))

const accepted = { 'submit-start-attack': true, 'submit-attack': true, 'submit-start-defense': true, 'submit-defense': true }

afterEach(() => jest.restoreAllMocks())

/** The bodies sent under a name. */
const sent = (name: string) =>
  jest.mocked(fetch).mock.calls.flatMap(([address, options]) => (String(address).endsWith(name) ? [JSON.parse(String(options?.body))] : []))

/** The server doesn't answer under this name for a while, or never. */
function fail(name: string, times = Number.POSITIVE_INFINITY) {
  const answer = jest.mocked(fetch).getMockImplementation()!
  let left = times
  jest.mocked(fetch).mockImplementation(async (address, options) => {
    if (!String(address).endsWith(name) || left-- <= 0) return answer(address, options)
    return new Response('', { status: 500 })
  })
}

describe('an attack', () => {
  const opponent = { username: 'Ben', rating: 1200, mmr: 900, beast: JSON.stringify({ ...testBeast, img: 'lion' }) }
  const attack = (launch: BattleLaunch = {}, state = {}, answers = {}) =>
    testBattle(
      'arenaBattleAttack',
      { ...opponent, ...launch },
      { answers: { ...accepted, ...answers }, state: { username: 'Ann', ...state } },
    )

  it('takes ten answers, harms nobody and is handed over as it was played', async () => {
    const { fight, game, begin, right, wrong, pass } = await attack()
    // Both beasts are raised to what the arena takes.
    expect(fight.state).toMatchObject({ hero: { attack: 400, life: 20_840 }, enemy: { name: 'Ben', img: 'lion', life: 21_240 } })
    begin()
    for (let answers = 0; answers < 9; answers++) await right(1400)
    await wrong()
    expect(fight.state).toMatchObject({ hCurLife: 20_840, enemy: { eCurLife: 21_240 }, results: { winLose: 'win' } })

    fight.update({ message: 'Have fun!' })
    await leaveResults(fight, 0)
    const [{ battle }] = sent('submit-start-attack')
    expect(battle).toMatchObject({ id: expect.stringMatching(/^\d+-Ann>Ben$/), status: 'pending', d_rating: 1200, id_token: 'token' })
    expect(battle).toMatchObject({ practice: null, class: null, war_key: null, expiration: null, questions: null })
    const [submitted] = sent('submit-attack')
    expect(submitted).toMatchObject({ battleId: battle.id, a_message: 'Have fun!', usernames: ['Ann', 'Ben'] })
    const records = submitted.arenaQuestions as AnswerRecord[]
    expect(records.map(({ attacker }) => attacker)).toEqual([...Array(9).fill(1400), WRONG_ANSWER_TIME])
    expect(records[0]?.attack).toBeGreaterThan(400)
    expect(records[9]?.attack).toBeUndefined()
    await pass(0)
    expect(game.state).toMatchObject({ gameScreen: 'arena', arenaQuestions: [] })
  })

  it.each([
    { launch: { clan_war: '{"war_id":7,"key":"pos3_b_"}', practice: true }, answers: 21 },
    { launch: { challenge: 'clan', practice: true }, answers: 10 },
    { launch: { evenArena: true }, answers: 7, tutorialStage: 18 },
    { launch: {}, answers: 4, tutorialStage: 18 },
  ])('takes $answers answers with $launch', async ({ launch, answers, tutorialStage = 0 }) => {
    const { fight, begin, right, pass } = await attack(launch, { tutorialStage })
    begin()
    for (let answer = 1; answer < answers; answer++) await right()
    await pass(5000)
    expect(fight.state.results).toBeUndefined()
    await right()
    await pass(10)
    expect(fight.state.results?.winLose).toBe('win')
  })

  it('that the server never heard of is announced once more, and nobody is locked in', async () => {
    const { fight, game, begin, right, pass } = await attack({ evenArena: true }, { username: 'Ann' })
    // The announcement at the start came through; forget it, as if it hadn't.
    fight.attackId = Promise.resolve(undefined)
    begin()
    for (let answer = 0; answer < 7; answer++) await right()
    await pass(10)

    fail('submit-attack', 1)
    await expect(leaveResults(fight, 2)).rejects.toThrow()
    expect(alerts.first()?.title).toContain('Unable to submit attack.')
    alerts.close(alerts.first()!.id)
    expect(fight.state).toMatchObject({ isModalVisible: true, submitButtonLoading: false, canGiveUp: true })
    expect(game.state.coins).toBe(0)

    await Promise.all([leaveResults(fight, 2), leaveResults(fight, 2)])
    expect(sent('submit-attack')).toHaveLength(2)
    expect(new Set(sent('submit-attack').map(({ battleId }) => battleId))).toEqual(new Set([sent('submit-start-attack')[1].battle.id]))
    expect(game.state).toMatchObject({ gameScreen: 'arena', coins: 2 })
  })

  it.each([
    { answer: true, counts: 1, left: 0 },
    // It can't be fought any more, and costs nothing.
    { answer: () => new Response('', { status: 410 }), counts: 0, left: 1 },
  ])('whose beginning got no answer is announced by the next start, and counts $counts times', async ({ answer, counts, left }) => {
    const answers = { 'submit-start-attack': () => Promise.reject(new Error('offline')) }
    const { fight, game, begin, right, pass } = await attack({ evenArena: true, spent: { kind: 'evenArena', isExtra: false } }, {}, answers)
    begin()
    for (let answer = 0; answer < 7; answer++) await right()
    await pass(10)
    // The page is closed over the results.
    fight.close()
    const { unsentResults, evenArenaAttacks } = game.state
    expect(unsentResults).toHaveLength(1)
    game.end()

    const next = testGame({ username: 'Ann', unsentResults, evenArenaAttacks }, { 'submit-start-attack': answer, 'submit-attack': true })
    jest.mocked(fetch).mockClear()
    await next.sendResults()
    await next.sendResults()
    expect(sent('submit-start-attack')).toHaveLength(1)
    expect(sent('submit-attack')).toHaveLength(counts)
    expect(next.state).toMatchObject({ unsentResults: [], evenArenaAttacks: evenArenaAttacks + left })
    if (counts) expect(sent('submit-attack')[0].battleId).toBe(sent('submit-start-attack')[0].battle.id)
  })

  it('begins after the server has heard of the last one', async () => {
    await attack({}, { unsentResults: [{ id: 'attack 1', request: 'submit-attack', fields: {} }] })
    const names = jest.mocked(fetch).mock.calls.map(([address]) => String(address).split('/').at(-1))
    expect(names.filter(name => name?.startsWith('submit'))).toEqual(['submit-attack', 'submit-start-attack'])
  })

  const answered = (status: number, seconds?: number) => () =>
    new Response('', { status, headers: seconds ? { 'Retry-After': String(seconds) } : {} })

  it.each([
    { status: 429, says: 'Ben has enough attacks to answer for now.' },
    { status: 429, seconds: 7500, says: 'You can attack again in 2h 5m' },
    {
      status: 409,
      says: 'This match is decided, or its time is over.',
      launch: { clan_war: '{"war_id":7,"key":"pos3_b_"}', back: 'clanWars' as const },
    },
  ])('that the server refuses with $status ends before it begins, and comes back', async ({ status, seconds, says, launch }) => {
    const { fight, game } = await testBattle(
      'arenaBattleAttack',
      { ...opponent, spent: { kind: 'arena', isExtra: true }, ...launch },
      { answers: { 'submit-start-attack': answered(status, seconds) }, state: { arenaAttacksExtra: 1, dailyExtraAttacksUsed: 3 } },
    )
    expect(alerts.first()).toMatchObject({ title: says, message: 'You keep your attack.' })
    alerts.close(alerts.first()!.id)
    expect(fight.ended).toBe(true)
    expect(game.state).toMatchObject({ gameScreen: launch?.back ?? 'arena', arenaAttacksExtra: 2, dailyExtraAttacksUsed: 2 })
    expect(sent('submit-start-attack')).toHaveLength(1)
  })

  it('can be left behind when the server stays away', async () => {
    const { fight, game, begin, right, pass } = await attack({ evenArena: true, back: 'clanWars' })
    begin()
    for (let answer = 0; answer < 7; answer++) await right()
    await pass(10)
    jest.mocked(fetch).mockImplementation(() => new Promise(() => {}))
    const press = expect(leaveResults(fight, 0)).rejects.toThrow('timed out')
    await pass(20_000)
    await press
    expect(alerts.first()).toBeUndefined()
    giveUp(fight)
    expect(game.state.gameScreen).toBe('clanWars')
  })
})

describe('a defence', () => {
  const word = { finalArray: [{ spanish: 'perro', english: 'dog' }], answer: 'dog', answerSpanish: 'perro' }
  const asked = (attacker: number, attack?: number) => ({ which: 'questions', attacker, attack, sentenceMatches: [], ...word })
  const record = (questions: object[]) => ({
    id: '1-Ben>Ann',
    a_username: 'Ben',
    d_username: 'Ann',
    a_level: 14,
    a_attack: 400,
    a_life: 21_000,
    a_img: 'lion',
    beast: '{}',
    questions: JSON.stringify(questions),
    a_rating: 1300,
    d_rating: 1100,
  })
  const defend = (questions: object[], answers: object = accepted) =>
    testBattle('arenaBattleDefend', record(questions), {
      answers: { ...answers },
      state: { username: 'Ann', arenaDefenses: [record([]) as never] },
    })

  it('gives each question to the faster side, and the win to whoever has more life left', async () => {
    const { fight, game, begin, right, wrong } = await defend([
      asked(2000, 500),
      { which: 'unknown', attacker: 1 },
      asked(1500, 400),
      asked(WRONG_ANSWER_TIME),
      asked(1000, 300),
      asked(WRONG_ANSWER_TIME),
    ])
    expect(game.state.arenaDefenses).toEqual([])
    begin()
    expect(game.state.arenaQuestions).toHaveLength(5)
    await right(1999)
    expect(fight.state).toMatchObject({ d_won: 1, a_won: 0, hCurLife: 20_840 })
    await right(1500)
    expect(fight.state).toMatchObject({ d_won: 1, a_won: 1, hCurLife: 20_440 })
    await right(9000)
    expect(fight.state).toMatchObject({ d_won: 2, a_won: 1 })
    await wrong()
    expect(fight.state).toMatchObject({ d_won: 2, a_won: 2, hCurLife: 20_140 })
    await wrong()
    expect(fight.state).toMatchObject({ d_won: 2, a_won: 2, hCurLife: 20_140, results: { winLose: 'win' } })

    await leaveResults(fight, 0)
    const [outcome] = sent('submit-defense')
    expect(outcome).toMatchObject({ winner: 'Ann', loser: 'Ben', winnerRating: 1100, d_won: 2, a_won: 2, d_message: '' })
    const rows = JSON.parse(outcome.results)
    expect(rows).toHaveLength(5)
    expect(rows[0]).toMatchObject({ answer: 'dog', a_speed: 2000, a_attack: 500, d_speed: 1999 })
  })

  it('that ends after its war says so, and is left', async () => {
    const late = { ...accepted, 'submit-defense': () => new Response('', { status: 409 }) }
    const { fight, game, begin, right, pass } = await testBattle(
      'arenaBattleDefend',
      { ...record([asked(2000, 500)]), clan_war: '{}', back: 'clanWars' },
      { answers: late },
    )
    begin()
    await right()
    await pass(5000)
    await leaveResults(fight, 2)
    expect(alerts.first()?.title).toBe('The clan war was over before you finished.')
    alerts.close(alerts.first()!.id)
    await pass(1000)
    expect(game.state).toMatchObject({ gameScreen: 'clanWars', coins: 2 })
  })

  it('explains in the first one whose blow it was, and why', async () => {
    const attacker = { a_username: tutorialArenaOpponent }
    const questions = JSON.stringify([asked(1000, 9), asked(1000, 9), asked(1000, 9)])
    const { game, begin, right, wrong, pass } = await testBattle(
      'arenaBattleDefend',
      { ...record([]), ...attacker, questions },
      { answers: accepted },
    )
    await pass(700)
    begin()
    await wrong()
    expect(game.state.showWalkthrough).toBe('arenaDefenseIncorrect')
    await right(2000)
    expect(game.state.showWalkthrough).toBe('arenaDefenseOpponentAttackedFirst')
  })

  it('with nothing that can be asked ends at once', async () => {
    const { fight, begin } = await defend([{ which: 'questions', attacker: 5 }])
    begin()
    expect(fight.state.results?.winLose).toBe('win')
  })

  it.each([
    { status: 404, says: 'Unable to start battle. Please check your internet connection and try again.', left: 1 },
    { status: 409, says: 'This attack can no longer be defended.', left: 0 },
  ])('does not begin when the server answers $status', async ({ status, says, left }) => {
    const { fight, game } = await defend([asked(1000, 1)], { 'submit-start-defense': () => new Response('', { status }) })
    expect(alerts.first()?.title).toBe(says)
    alerts.close(alerts.first()!.id)
    expect(game.state.gameScreen).toBe('arena')
    expect(game.state.arenaDefenses).toHaveLength(left)
    expect(fight.ended).toBe(true)
  })
})
