import { cloud } from './cloud/cloud'

type Engine = {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean
    onUnhandled(id: number, reason: unknown): void
  }): void
}

/** Reports what no other code has caught; the app goes on. */
export function catchErrors() {
  const before = ErrorUtils.getGlobalHandler()
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    cloud.reportError(error)
    if (__DEV__) before(error, isFatal)
  })
  // React Native asks the engine for rejected promises during development only.
  const { HermesInternal: engine } = globalThis as { HermesInternal?: Engine }
  if (!__DEV__) {
    engine?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_, reason) => cloud.reportError(reason),
    })
  }
}
