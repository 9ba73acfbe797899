import { createStore, del, get, keys, set } from 'idb-keyval'

/** The browser keeps downloaded animations in a store of their own: one text each, under the animation's id. */
const files = createStore('animations', 'files')

export const loadAnimations = async (): Promise<Record<string, number>> =>
  Object.fromEntries((await keys<string>(files)).map(id => [id, 1]))

export const writeAnimationToFile = (data: object, id: string): Promise<void> => set(id, JSON.stringify(data), files)

export async function readAnimationFile(id: string): Promise<object> {
  const text = await get<string>(id, files)
  if (text === undefined) throw new Error(`No animation ${id}`)
  return JSON.parse(text) as object
}

export const deleteAnimationFile = (id: string): Promise<void> => del(id, files)
