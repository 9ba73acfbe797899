import { registerRootComponent } from 'expo'
import { AppRegistry } from 'react-native'
import { UnmountableApp } from './src/app/UnmountableApp'
import { preparePage } from './src/platform/page'

preparePage()
AppRegistry.registerComponent('quillmere', () => UnmountableApp)
registerRootComponent(UnmountableApp)
