import { AppRegistry } from 'react-native'
import { App } from '@/core/App'

AppRegistry.registerComponent('quelvor_app', () => App)
if (typeof document !== 'undefined')
  AppRegistry.runApplication('quelvor_app', { rootTag: document.getElementById('root') })
