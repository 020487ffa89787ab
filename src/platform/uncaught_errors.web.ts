import { cloud } from './cloud/cloud'

export function catchErrors() {
  addEventListener('error', ({ error }) => cloud.reportError(error))
  addEventListener('unhandledrejection', ({ reason }) => cloud.reportError(reason))
}
