/*
 * Starts the app. Error catching comes first to cover the later steps, and the first requests go
 * out before the root component is registered.
 */
import registerRootComponent from 'expo/src/launch/registerRootComponent'
import { MyApp } from './my_app'
import { sendFirstRequests } from './platform/first_requests'
import { LaunchScreen } from './platform/launch_screen'
import { catchErrors } from './platform/uncaught_errors'
import { expectAnswers } from './services/repository/first_answers'

catchErrors()
LaunchScreen.keep()
expectAnswers(sendFirstRequests())
registerRootComponent(MyApp)
