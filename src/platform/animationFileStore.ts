/*
 * Keeps each animation as JSON text in a file of its own under the document directory. Reading,
 * writing and deleting go through `logged`, which prints a failure and throws it again, so callers
 * still have to handle the rejection.
 */
import { Directory, File, Paths } from 'expo-file-system'

/** Downloaded animations: one file each, named by the animation's id. */
const folder = () => new Directory(Paths.document, 'animations')
const fileOf = (id: string) => new File(folder(), id)

/**
 * The 1 only marks presence: files `a` and `b` give `{ a: 1, b: 1 }`, an empty folder gives `{}`.
 */
export async function loadAnimations(): Promise<Record<string, number>> {
  try {
    if (!folder().exists) folder().create({ intermediates: true })
    return Object.fromEntries(
      folder()
        .list()
        .map(({ name }) => [name, 1]),
    )
  } catch (error) {
    console.error('an error occurred in loadAnimations', error)
    throw error
  }
}

export async function writeAnimationToFile(data: object, id: string): Promise<void> {
  await logged('writeAnimationToFile err', async () => fileOf(id).write(JSON.stringify(data)))
}

export const readAnimationFile = (id: string): Promise<object> =>
  logged('readAnimationFile err', async () => JSON.parse(await fileOf(id).text()) as object)

export const deleteAnimationFile = (id: string): Promise<void> => logged('deleteAnimationFile err', async () => fileOf(id).delete())

async function logged<Result>(message: string, work: () => Promise<Result>): Promise<Result> {
  try {
    // Without `await` a rejected promise would leave before `catch` could log it.
    return await work()
  } catch (error) {
    console.log(message, error)
    throw error
  }
}
