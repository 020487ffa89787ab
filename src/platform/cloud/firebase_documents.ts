import type { CloudDocuments, Newest } from './cloud'
import { CloudError } from './cloud_error'
import type { Auth } from './firebase_sdk'
import {
  collection,
  doc,
  getDocsFromServer,
  initializeFirestore,
  limit,
  onSnapshot,
  orderBy,
  type QuerySnapshot,
  query,
  runTransaction,
  startAt,
} from './firestore_sdk'
import { inTime } from './in_time'

const documentsIn = ({ docs }: QuerySnapshot) => docs.map((found) => ({ ...found.data(), key: found.id }))

/** Firebase's reasons are for developers. */
function explained(error: unknown) {
  if (error instanceof CloudError) return error
  const code = `${(error as { code?: string }).code}`.replace('firestore/', '')
  return new CloudError(code === 'unavailable' ? 'network-request-failed' : code)
}
const asked = <T>(work: Promise<T>) =>
  inTime(work).catch((error) => {
    throw explained(error)
  })

/** Read and written by whoever is signed in there. */
export function documentsOf({ app }: Auth): CloudDocuments {
  const store = initializeFirestore(app, { ignoreUndefinedProperties: true })
  const find = (path: string, { by, count, upTo }: Newest) =>
    query(collection(store, path), orderBy(by, 'desc'), limit(count), ...(upTo ? [startAt(upTo)] : []))
  return {
    listen: (path, newest, onChange, onFailure) =>
      onSnapshot(
        find(path, newest),
        { includeMetadataChanges: true },
        (found) => {
          // Without a connection nobody knows whether there is anything.
          if (found.empty && found.metadata.fromCache) onFailure(new CloudError('network-request-failed'))
          else onChange(documentsIn(found))
        },
        (error) => onFailure(explained(error)),
      ),
    // The device has only some of them, which would pass for all.
    read: async (path, newest) => documentsIn(await asked(getDocsFromServer(find(path, newest)))),
    async write(path, key, fields) {
      const place = doc(collection(store, path), key)
      // Without a connection any other write would wait for one, and be sent when nobody counts on it any more.
      await asked(runTransaction(store, async (write) => void write.set(place, fields, { merge: true })))
    },
  }
}
