import { NavigationBar } from 'expo-navigation-bar'
import { StatusBar } from 'react-native'

/** The game has the whole window: the system's bars stay away. */
export const NoSystemBars = () => (
  <>
    <StatusBar hidden />
    <NavigationBar hidden />
  </>
)
