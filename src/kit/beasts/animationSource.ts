import type { AnimationName } from '../../assets/animations'
import { defaultSocketServer } from '../../platform/addresses'
import * as files from '../../platform/animationFileStore'
import { parseJson } from '../../rules/json'
import { loadNamed } from '../pictures/VectorAnimation'
import { findKind } from './findKind'

/** An animation that doesn't come with the game: it is fetched once by its id and kept on the device. */
type DownloadedAnimation = { fbId: string }
type AnimationAsset = AnimationName | DownloadedAnimation

/** What is known of the downloaded animations: 1 for a file on the device, 0 for one that failed, and their data. */
type KnownAnimations = { animationFiles: Record<string, number>; animationObj: Record<string, object> }

/** The animation of a kind: its breathing or its strike. A kind that the catalogue lacks moves like the wolf. */
export function getAnimationAsset(img: string, which: 'idle' | 'attack'): { asset: AnimationAsset; standBy: AnimationName } {
  const field = `${which}AnimationAsset` as const
  return { asset: findKind(img)[field] as AnimationAsset, standBy: findKind('wolf')[field] as AnimationName }
}

/** The data of an animation. Where a downloaded one can't be had, the stand-by takes its place. */
export async function loadAnimation(asset: AnimationAsset, known: KnownAnimations, standBy: AnimationName): Promise<object> {
  if (typeof asset === 'string') return loadNamed(asset)
  const id = asset.fbId
  try {
    const data = known.animationObj[id] ?? (await (known.animationFiles[id] ? files.readAnimationFile(id) : download(id, known)))
    known.animationObj[id] = data
    return data
  } catch (error) {
    console.log('error with downloading new json animation', id, error)
    known.animationFiles[id] = 0
    delete known.animationObj[id]
    files.deleteAnimationFile(id).catch(() => {})
    return loadNamed(standBy)
  }
}

/** Several beasts of one kind appear at once: they share one download. */
const underWay = new Map<string, Promise<object>>()

function download(id: string, known: KnownAnimations): Promise<object> {
  const going = underWay.get(id) ?? fetchAnimation(id, known).finally(() => underWay.delete(id))
  underWay.set(id, going)
  return going
}

async function fetchAnimation(id: string, known: KnownAnimations): Promise<object> {
  const { fetchArrayBuffer, getDownloadAddress } = await import('../../platform/download')
  const name = `${id}.gz`
  const address = await getDownloadAddress(name).catch(() => {
    console.log(`no storage left for ${name}`)
    return `${defaultSocketServer}animations/${encodeURIComponent(name)}`
  })
  const { gunzipSync, strFromU8 } = await import('fflate')
  const data = parseJson(strFromU8(gunzipSync(new Uint8Array(await fetchArrayBuffer(address)))))
  if (typeof data !== 'object' || data === null) throw new Error(`No animation in ${name}`)
  await files.writeAnimationToFile(data, id)
  known.animationFiles[id] = 1
  return data
}
