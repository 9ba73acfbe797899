/*
 * Checks that a newcomer can begin while ten loops behind the same address keep signing in
 * anonymously. The newcomer arrives only once the server has refused one of them.
 */
import { openDevice } from './browser'
import { startAsNewPlayer } from './newPlayer'
import { ownServer } from './ownServer'

const server = ownServer()

it('begins without a word about it while a script behind the same address makes accounts without end', async () => {
  const home = await server.start()
  const signIn = () =>
    fetch(`${home}identity/sign-in-anonymously`, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: '{}' })
  let isOver = false
  let isCrowded = () => {}
  const crowded = new Promise<void>(tell => {
    isCrowded = tell
  })
  const script = async () => {
    while (!isOver) if (!(await signIn()).ok) isCrowded()
  }
  const scripts = Promise.all(Array.from({ length: 10 }, script))
  await crowded

  const { page } = await openDevice()
  const answers: number[] = []
  page.on('response', response => {
    if (response.url().includes('sign-in-anonymously')) answers.push(response.status())
  })
  await startAsNewPlayer(page, 'Newcomer', home)
  // The loops go on until the newcomer has begun; ending them sooner would take the crowd away.
  isOver = true
  await scripts
  // Refused once, then let in at the second try.
  expect(answers).toEqual([400, 200])
})
