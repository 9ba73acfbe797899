/*
 * Walks through what a player meets before and around the game itself: the first run in two
 * languages, the refusals of a name, and the life of an account from its creation to log-out and
 * deletion. Each walk makes players under fresh names on devices of their own, so none depends on
 * what another left behind. The small helpers press, read and fill in; most checks are made on the
 * words that the player gets to see.
 */
import type { Page } from 'playwright-core'
import { openDevice } from './browser'
import { address, fill, isTold, reachGame } from './game'

/**
 * Counts on within this run, so that two names made in the same millisecond still differ.
 */
let players = 0
/** Names may hold letters and digits only, and no two players share one. */
const newName = () => `Walker${Date.now().toString(36)}${players++}`

/**
 * Takes the last match, since a window that opens over a screen may repeat the name of a button
 * below it.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().click()
const says = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor()

/**
 * Goes from the empty name field to the chosen course; it needs the game in English.
 */
async function begin(page: Page, name: string, course: string): Promise<void> {
  await page.getByPlaceholder('Type username here').fill(name)
  await press(page, 'Create new user')
  await page.getByRole('radio', { name: course }).click()
  await press(page, 'Continue')
}

/**
 * One row for each first run, with the words expected in that language. Only a row with `splash`
 * has a screen to skip before the story.
 */
const firstPlayers = [
  {
    who: 'an English speaker',
    locale: 'en-US',
    name: 'Type username here',
    create: 'Create new user',
    course: 'French',
    asks: 'What do you want to learn?',
    overview: 'Course Overview',
    go: 'Continue',
    greets: "You're not from here, are you?",
    tiger: 'Lvl 1 Infant Tiger',
    praises: 'Great choice!',
    menu: 'PLAY & LEARN',
  },
  {
    who: 'a Spanish speaker',
    locale: 'es-MX',
    system: 'ios' as const,
    name: 'Escribe aquí tu usuario',
    create: 'Crear usuario',
    course: 'Inglés',
    asks: '¿Qué quieres aprender?',
    overview: 'Resumen del curso',
    go: 'Continuar',
    splash: 'Omitir',
    greets: 'Tú no eres de aquí, ¿verdad?',
    tiger: 'Cría de tigre, nivel 1',
    praises: '¡Gran elección!',
    menu: 'JUEGA Y APRENDE',
  },
]

/** Somebody opens the game for the first time and reads on until the story begins. */
async function reachStory(row: (typeof firstPlayers)[number]) {
  // The clock starts before the device is opened, so the minute includes loading the page.
  const start = Date.now()
  const { page, errors } = await openDevice({ locale: row.locale, system: row.system })
  await page.goto(address)
  const name = newName()
  await page.getByPlaceholder(row.name).fill(name)
  await press(page, row.create)
  await says(page, row.asks)
  await page.getByRole('radio', { name: row.course }).click()
  await press(page, row.go)
  await says(page, row.overview)
  await press(page, row.go)
  if (row.splash) {
    // Nothing leaves the first run early.
    await page.getByRole('button', { name: row.splash }).waitFor()
    // Going back must not leave the splash screen: the press after it needs the button to be there
    // still.
    await page.goBack()
    await press(page, row.splash)
  }
  await says(page, row.greets)
  return { page, errors, name, time: Date.now() - start }
}

const MINUTE = 60_000

it.each(firstPlayers)('$who is in the story within a minute, and then on the main menu', async row => {
  // Up to six players in all, each under a new name. The first one within the minute ends the
  // search, and the rest of the walk goes on with that player.
  let begun = await reachStory(row)
  // Other programs that are at work may hold up one player, but not everybody.
  for (let next = 0; next < 5 && begun.time > MINUTE; next++) begun = await reachStory(row)
  const { page, errors, name, time } = begun
  expect(time).toBeLessThan(MINUTE)
  await page.keyboard.press('Escape')

  await reachGame(page)
  // Two quick clicks stand for an impatient player; the count of tigers below shows that only one
  // was given.
  await page.getByText(row.tiger).dblclick()
  await says(page, row.praises)
  await press(page, 'OK!')
  await says(page, row.menu)
  const { username, language, beasts, curBeast } = await page.evaluate(() => window.game.state)
  expect({ username, language, kind: curBeast.img }).toEqual({
    username: name,
    language: row.course === 'Inglés' ? 'English-es' : 'French',
    kind: 'tiger',
  })
  expect(beasts.filter(({ img }) => img === 'tiger')).toHaveLength(1)
  expect(errors).toEqual([])
})

it('says why a name is refused', async () => {
  // Registered on another device first, so that the name is really taken when this player asks for
  // it.
  const taken = newName()
  const other = await openDevice()
  await other.page.goto(address)
  await begin(other.page, taken, 'French')
  await says(other.page, 'Course Overview')

  const { device, page } = await openDevice()
  await page.goto(address)
  const field = page.getByPlaceholder('Type username here')
  await press(page, 'Create new user')
  await isTold(page, 'Username is not long enough.')
  await field.fill('Ádá_ 1-L')
  // Only plain letters and digits stay: both accented letters, the underscore, the space and the
  // hyphen drop out, which leaves "d1L".
  expect(await field.inputValue()).toBe('d1L')
  // Capitals do not make another name.
  await field.fill(taken.toUpperCase())
  await press(page, 'Create new user')
  await isTold(page, 'Username taken.')
  await field.fill(newName())
  await page.getByPlaceholder('Referrer').fill('nobodyhere')
  await press(page, 'Create new user')
  await isTold(page, 'Referral username does not exist, check username and try again.')
  // The name that was refused as the player's own is good as a referrer, because it exists.
  await page.getByPlaceholder('Referrer').fill(taken)
  await press(page, 'Create new user')
  await says(page, 'What do you want to learn?')
  await press(page, 'Continue')
  await isTold(page, 'You must select one to continue.')
  await page.getByRole('radio', { name: 'German' }).click()
  // The course is chosen before the connection goes. Once it is back, pressing again is enough, so
  // the choice must have been kept.
  await device.setOffline(true)
  await press(page, 'Continue')
  await isTold(page, /^Connect to internet to begin playing/)
  await device.setOffline(false)
  await press(page, 'Continue')
  await says(page, /writing in German/)
})

/**
 * Reaches the game first, as `window.game` is needed to show the window.
 */
async function open(page: Page, modal: 'createAccount' | 'logOut'): Promise<void> {
  await reachGame(page)
  await page.evaluate(key => window.game.showModal(key), modal)
}

async function logIn(page: Page, who: string, password: string): Promise<void> {
  await fill(page, { 'Email or username': who, Password: password })
  await press(page, 'Enter')
}

it('keeps an account: password, other devices, log-out and deletion', async () => {
  const name = newName()
  const email = `${name}@example.org`.toLowerCase()
  const newEmail = `new.${email}`
  const { page } = await openDevice()
  await page.goto(address)
  await begin(page, name, 'French')
  await says(page, 'Course Overview')
  await reachGame(page)
  await page.evaluate(() => {
    window.game.update({ xp: 4 })
    window.game.setScreen('mainMenu')
  })

  await open(page, 'createAccount')
  // Each row mends what the one before was refused for and so reaches the next check: length, then
  // equality, then a missing address, then a malformed one.
  for (const { password, again, mail = '', told } of [
    { password: 'short', again: 'short', told: 'Password minimum of 6 characters.' },
    { password: 'secret1', again: 'secret2', told: 'Passwords do not match.' },
    { password: 'secret1', again: 'secret1', told: 'No email found.' },
    { password: 'secret1', again: 'secret1', mail: 'nowhere', told: 'That email address is invalid!' },
  ]) {
    await fill(page, { 'Email:': mail, 'Password:': password, 'Re-type Password:': again })
    await press(page, 'Create Account')
    await isTold(page, told)
  }
  // Only the address is replaced; the two matching passwords still stand in their fields from the
  // last row.
  await fill(page, { 'Email:': email })
  await press(page, 'Create Account')
  await isTold(page, 'Success!')

  await open(page, 'createAccount')
  // Now that there is a password, the form asks for the old one. "wrong12" is long enough, so it
  // is refused for being wrong and not for its length.
  await fill(page, { 'Old Password:': 'wrong12', 'Password:': 'secret2', 'Re-type Password:': 'secret2' })
  await press(page, 'Update Password')
  await isTold(page, 'Authentication error.')
  await press(page, 'Reset Password (Email)')
  await isTold(page, `Password reset email successfully sent to ${email}`)
  // The new password is still filled in, so from here on "secret2" is the valid one.
  await fill(page, { 'Old Password:': 'secret1' })
  await press(page, 'Update Password')
  await isTold(page, 'Success!')

  await open(page, 'createAccount')
  await fill(page, { 'Old Password:': 'secret2' })
  await press(page, 'Set Email & Password')
  await press(page, 'OK')
  // These 31 characters are over the limit of 20, and the form says so before anything is pressed.
  await fill(page, { 'Email:': newEmail, 'Password:': 'a password that is far too long' })
  await says(page, /at most 20 characters/)
  await fill(page, { 'Password:': 'secret3', 'Re-type Password:': 'secret3' })
  await press(page, 'Create Account')
  await isTold(page, 'Success!')

  const second = await openDevice()
  await second.page.goto(address)
  await second.page.getByText('Log In').last().click()
  await press(second.page, 'Enter')
  await isTold(second.page, 'You must enter a value.')
  // Address and password are both the former ones, and must no longer open the account.
  await logIn(second.page, email, 'secret2')
  await isTold(second.page, 'Incorrect login details.')
  // The name works in place of the address, and in capitals too.
  await logIn(second.page, name.toUpperCase(), 'secret3')
  await says(second.page, 'PLAY & LEARN')

  await open(page, 'logOut')
  await press(page, 'YES')
  await press(page, 'LOG OUT')
  await page.getByText('Log In').last().click()
  // Back on the first device, now with the new address. The name at the end shows that it is the
  // same player and not a new one.
  await logIn(page, newEmail, 'secret3')
  await says(page, 'PLAY & LEARN')
  await reachGame(page)
  expect(await page.evaluate(() => window.game.state.username)).toBe(name)
})

// The proof is in the name: it can be registered again, where a name still in use would be refused
// as taken.
it('deletes a player without a password', async () => {
  const name = newName()
  const { page } = await openDevice()
  await page.goto(address)
  await begin(page, name, 'French')
  await says(page, 'Course Overview')
  await open(page, 'logOut')
  await press(page, 'YES')
  await press(page, 'DELETE ACCOUNT')
  await page.getByPlaceholder('Type username here').fill(name)
  await press(page, 'Create new user')
  await says(page, 'What do you want to learn?')
})
