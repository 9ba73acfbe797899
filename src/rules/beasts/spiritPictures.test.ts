/*
 * Checks that preloading gathers the addresses of complete spirits only and hands them over in a
 * single call.
 */
import type { SpiritRecord } from './beastRecords'
import { preLoadImages } from './spiritPictures'

const spirit = (name: string, fields: Partial<SpiritRecord> = {}): SpiritRecord => ({
  name,
  rarity: 2,
  beast: 'wolf',
  attack: '5%',
  life: '5%',
  timestamp_seconds: 1,
  ...fields,
})

it('loads the pictures of all spirits at once and skips unreadable and foreign ones', () => {
  const preload = jest.fn()
  const sky = '{"url":"spirits/sky.png"}'
  // Only the first spirit has two usable pictures. One bad picture drops the whole spirit,
  // including its good sky. The address with two leading slashes has no scheme but still points to
  // another host, so it is refused as well.
  const spirits = [
    spirit('whole', { background: sky, beast_image: { url: 'https://home/wolf.png' } }),
    spirit('half', { background: sky }),
    spirit('unreadable', { background: '{', beast_image: sky }),
    spirit('foreign', { background: sky, beast_image: '{"url":"https://elsewhere/cat.png"}' }),
    spirit('foreign', { background: sky, beast_image: '{"url":"//elsewhere/cat.png"}' }),
  ]
  preLoadImages(spirits, 'https://home/', preload)
  expect(preload.mock.calls).toEqual([[['https://home/spirits/sky.png', 'https://home/wolf.png']]])
})
