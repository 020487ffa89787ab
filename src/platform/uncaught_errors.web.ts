import { cloud } from './cloud/cloud'

export function catchErrors() {
  // The browser tells here of late layouts, too, which are no errors.
  addEventListener('error', ({ error }) => error && cloud.reportError(error))
  addEventListener('unhandledrejection', ({ reason }) => cloud.reportError(reason))
}
