import { registerRootComponent } from 'expo'
import { AppRegistry } from 'react-native'
import { UnmountableApp } from './src/app/UnmountableApp'

AppRegistry.registerComponent('quillmere', () => UnmountableApp)
registerRootComponent(UnmountableApp)
