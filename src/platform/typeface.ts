import { useFonts } from 'expo-font'

const files: Record<string, number> = {
  Montserrat500: require('@expo-google-fonts/montserrat/500Medium/Montserrat_500Medium.ttf'),
  Montserrat600: require('@expo-google-fonts/montserrat/600SemiBold/Montserrat_600SemiBold.ttf'),
  Montserrat700: require('@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf'),
  Montserrat800: require('@expo-google-fonts/montserrat/800ExtraBold/Montserrat_800ExtraBold.ttf'),
  Montserrat900: require('@expo-google-fonts/montserrat/900Black/Montserrat_900Black.ttf'),
}

/** Loads these families. Tells whether texts can be shown: a family that fails is drawn in the device's own type. */
export function useTypeface(families: readonly string[]): boolean {
  const [loaded, failure] = useFonts(Object.fromEntries(families.map(name => [name, files[name]!])))
  return loaded || failure !== null
}

/** Phones have the letters of all scripts in one file. */
export const bringLetters = (_families: readonly string[], _text: string): void => {}
