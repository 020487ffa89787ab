import { registerRootComponent } from 'expo'
import { MyApp } from './my_app'
import { catchErrors } from './platform/uncaught_errors'

catchErrors()
registerRootComponent(MyApp)
