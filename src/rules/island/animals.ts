/** What lives on the maps moves by itself: the pictures of the maps leave it out. */
export const animals = {
  g2001: 'flutters',
  g2002: 'flutters',
  sn187: 'glows',
  tn2244S: 'swims',
  tt202S: 'swims',
  tt205S: 'grazes',
  tt239S: 'pecks',
} as const satisfies Record<string, string>

export type AnimalCode = keyof typeof animals
export const isAnimal = (code: string | null | undefined): code is AnimalCode => !!code && Object.hasOwn(animals, code)
