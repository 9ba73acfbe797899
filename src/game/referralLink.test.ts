/*
 * Sends names out in a link and back again, then tries links of other kinds.
 */
import { referralLinkOf, referrerOf } from './referralLink'

it.each(['Ada', 'a=b & c', 'Ñandú'])('brings the name %s along in a link', name => {
  const link = referralLinkOf(name)
  expect([link.split('=').length, referrerOf(link)]).toEqual([2, name])
})

// No "=", two of them, and an escape that is not valid UTF-8, so that decoding throws.
it.each(['app://open', 'app://open?a=1&b=2', 'app://open?u=%E0'])('finds nobody in %s', link => expect(referrerOf(link)).toBeUndefined())
