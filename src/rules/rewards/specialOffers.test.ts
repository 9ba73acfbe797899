/*
 * Checks that an offer is announced only while it is unexpired and not yet seen.
 */
import { getUnseen } from './storeOffers'

it('announces the offers that still run and are new', () => {
  const offers = [{ expiration: 5 }, { expiration: 15 }, { expiration: 15, seen: 1 }]
  expect(getUnseen(offers, 10)).toEqual([{ expiration: 15 }])
  expect(getUnseen(undefined)).toEqual([])
})
