import { registerRootComponent } from 'expo'
import { AppRegistry } from 'react-native'
import { UnmountableApp } from './src/app/UnmountableApp'
import { firstPicture } from './src/platform/firstPicture'
import { preparePage } from './src/platform/page'

firstPicture.keep()
preparePage()
AppRegistry.registerComponent('quillmere', () => UnmountableApp)
registerRootComponent(UnmountableApp)
