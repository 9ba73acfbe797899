/*
 * Checks how copies of one account agree on the parents' switches. Each row turns two short tuples
 * into full records, joins them and compares the outcome, then joins that outcome with its sources
 * once more.
 */
import { joinParentalControls, type ParentalControls } from './parentalControls'

type Copy = [lock: string | undefined, showChat: boolean, changed: number]
const of = ([parentalControlsPassword, showChat, parentalControlsChanged]: Copy): ParentalControls => ({
  parentalControlsPassword,
  showChat,
  showPrivateMessages: true,
  parentalControlsChanged,
})
const [mum, child] = ['scrypt16:aa:bb', 'scrypt16:cc:dd']

// In the row where something is shut later without a password, only the account's copy has the
// lock, so the joined time is 5. The other copy's 9 isn't earlier than that, and its shut switch
// holds.
it.each<{ what: string; account: Copy; copy: Copy; joined: Copy }>([
  { what: 'what is shut stays shut in a copy from before', account: [mum, false, 5], copy: [undefined, true, 0], joined: [mum, false, 5] },
  { what: 'nobody opens it where the password is unknown', account: [mum, false, 5], copy: [undefined, true, 9], joined: [mum, false, 5] },
  { what: 'nor with a password of his own', account: [mum, false, 5], copy: [child, true, 9], joined: [mum, false, 5] },
  { what: 'the password opens it everywhere', account: [mum, false, 5], copy: [mum, true, 9], joined: [mum, true, 9] },
  { what: 'and shuts it again', account: [mum, true, 5], copy: [mum, false, 9], joined: [mum, false, 9] },
  { what: 'it opens what was shut without one', account: [mum, true, 9], copy: [undefined, false, 5], joined: [mum, true, 9] },
  { what: 'what was shut later without one is shut', account: [mum, true, 5], copy: [undefined, false, 9], joined: [mum, false, 5] },
  { what: 'copies of former versions tell no time', account: [mum, true, 0], copy: [mum, false, 0], joined: [mum, false, 0] },
  {
    what: 'without a password the last change holds',
    account: [undefined, false, 5],
    copy: [undefined, true, 9],
    joined: [undefined, true, 9],
  },
])('$what', ({ account, copy, joined }) => {
  expect(joinParentalControls(of(account), of(copy))).toEqual(of(joined))
  // Copies meet again and again, so a repeated join must change nothing.
  expect(joinParentalControls(of(joined), of(account), of(copy))).toEqual(of(joined))
})

it('takes what a copy lacks for open', () => {
  // A missing switch counts as open and a missing time as 0.
  expect(joinParentalControls({}, {})).toEqual(of([undefined, true, 0]))
})
