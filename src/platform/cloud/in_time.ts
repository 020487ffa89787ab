import { CloudError } from './cloud_error'

/** Fails where a connection is there, but nothing comes through. */
export function inTime<T>(work: Promise<T>, seconds = 10) {
  return new Promise<T>((resolve, reject) => {
    const timer = setTimeout(() => reject(new CloudError('network-request-failed')), seconds * 1000)
    work.then(resolve, reject).finally(() => clearTimeout(timer))
  })
}
