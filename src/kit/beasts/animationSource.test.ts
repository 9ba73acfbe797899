import { gzipSync, strToU8 } from 'fflate'
import { getAnimationAsset, loadAnimation } from './animationSource'

const mockFiles = new Map<string, string>()
jest.mock('../../platform/animationFileStore', () => ({
  readAnimationFile: async (id: string) => JSON.parse(mockFiles.get(id) ?? 'nothing'),
  writeAnimationToFile: async (data: object, id: string) => void mockFiles.set(id, JSON.stringify(data)),
  deleteAnimationFile: async (id: string) => void mockFiles.delete(id),
}))
jest.mock('../../platform/identity', () => ({ getToken: async () => 'token' }))
jest.mock('../../platform/addresses', () => ({ defaultServer: 'https://game/', defaultSocketServer: 'https://races/' }))

const ghost = { fbId: 'ghost' }
const drawing = { v: '5.7.0', layers: [] }
const answer = (body: string, status = 200) => new Response(gzipSync(strToU8(body)), { status })
const standBy = 'quillmere-common-wolf-idle'
const fetched = () => jest.mocked(fetch).mock.calls.length

beforeEach(() => {
  mockFiles.clear()
  jest.spyOn(console, 'log').mockImplementation(() => {})
  jest
    .spyOn(globalThis, 'fetch')
    .mockReset()
    .mockImplementation(async () => answer(JSON.stringify(drawing)))
})

it('knows the animation of a kind, and moves an unknown one like the wolf', () => {
  expect(getAnimationAsset('Tiger', 'attack').asset).toBe('quillmere-tiger-attack')
  expect(getAnimationAsset('constructor', 'idle').asset).toBe(standBy)
})

it('fetches a downloaded animation once, also for two beasts at the same time', async () => {
  const known = { animationFiles: {}, animationObj: {} }
  const both = await Promise.all([loadAnimation(ghost, known, standBy), loadAnimation(ghost, known, standBy)])
  expect(both).toEqual([drawing, drawing])
  expect(fetch).toHaveBeenCalledWith(
    'https://races/animations/ghost.gz',
    expect.objectContaining({ headers: { Authorization: 'Bearer token' } }),
  )

  // After a restart the file is there.
  const later = { animationFiles: { ghost: 1 }, animationObj: {} }
  expect(await loadAnimation(ghost, later, standBy)).toEqual(drawing)
  expect(fetched()).toBe(1)
})

it('falls back from a broken file, and fetches it again for the next view', async () => {
  mockFiles.set('ghost', '{"v":')
  const known = { animationFiles: { ghost: 1 } as Record<string, number>, animationObj: {} }
  expect(await loadAnimation(ghost, known, standBy)).toMatchObject({ layers: expect.any(Array), fr: 30 })
  expect(known.animationFiles.ghost).toBe(0)
  expect(mockFiles.has('ghost')).toBe(false)

  expect(await loadAnimation(ghost, known, standBy)).toEqual(drawing)
  expect(known.animationFiles.ghost).toBe(1)
})

it.each([
  { what: 'a refusal', reply: () => answer('{}', 404) },
  { what: 'an empty value', reply: () => answer('null') },
  { what: 'no gzip', reply: () => new Response('<html>') },
])('falls back from $what', async ({ reply }) => {
  jest.mocked(fetch).mockImplementation(async () => reply())
  const known = { animationFiles: {} as Record<string, number>, animationObj: {} }
  expect(await loadAnimation(ghost, known, standBy)).toMatchObject({ fr: 30 })
  expect(known).toEqual({ animationFiles: { ghost: 0 }, animationObj: {} })
  expect(fetched()).toBe(1)
})
