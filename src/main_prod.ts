import { registerRootComponent } from 'expo'
import { MyApp } from './my_app'
import { LaunchScreen } from './platform/launch_screen'
import { catchErrors } from './platform/uncaught_errors'
import { askAhead } from './services/first_answers'

catchErrors()
LaunchScreen.keep()
askAhead()
registerRootComponent(MyApp)
