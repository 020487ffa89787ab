import { registerRootComponent } from 'expo'
import { MyApp } from './my_app'
import { LaunchScreen } from './platform/launch_screen'
import { catchErrors } from './platform/uncaught_errors'

catchErrors()
LaunchScreen.keep()
registerRootComponent(MyApp)
