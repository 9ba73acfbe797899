/** The game's type. The root loads these files before it shows a text. */
export const fontFiles = {
  Montserrat700: require('@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf') as number,
  Montserrat800: require('@expo-google-fonts/montserrat/800ExtraBold/Montserrat_800ExtraBold.ttf') as number,
  Montserrat900: require('@expo-google-fonts/montserrat/900Black/Montserrat_900Black.ttf') as number,
}

export type Weight = 700 | 800 | 900

/** Each weight is a family of its own, because phones don't pick the file by a weight. */
export const family = (weight: Weight): string => `Montserrat${weight}`
