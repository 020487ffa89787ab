import { cloud } from './cloud/cloud'

/** Reports what no other code has caught; the app goes on. */
export function catchErrors() {
  const before = ErrorUtils.getGlobalHandler()
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    cloud.reportError(error)
    if (__DEV__) before(error, isFatal)
  })
}
