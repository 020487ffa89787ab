import { storedMessages } from './chat'
import { type BackEnd, Envelope } from './core'

export type Push = {
  topic: string
  /** It came while the app was closed, and was tapped. */
  isOpened?: boolean
  message: { title?: string; body?: string; data: Record<string, string> }
}
type Document = Record<string, unknown>
type Collection = { changed: number; documents: Map<string, Document> }

/** The highest values of a field first, from this one on. */
function newest({ documents }: Collection, { by = '', count, upTo }: Record<string, string>) {
  const rankOf = (document: Document) => `${document[by]}`
  return [...documents]
    .map(([key, document]): Document => ({ ...document, key }))
    .filter((document) => by in document && (!upTo || rankOf(document) <= upTo))
    .sort((one, other) => (rankOf(one) < rankOf(other) ? 1 : -1))
    .slice(0, Number(count))
}

/** Lets the app wait for an answer until there is news, but not for ever. */
async function until(isNews: () => boolean) {
  for (let looks = 0; looks < 100 && !isNews(); looks++) await new Promise((done) => setTimeout(done, 200))
}

/** What the cloud tells the app by itself: pushes, and documents that others change. */
export function live(back: BackEnd) {
  const pushes: (Push & { number: number })[] = []
  const collections = new Map<string, Collection>()
  /** Numbers follow the clock, so that an app that is open goes on with a sandbox that starts again. */
  let last = Date.now()
  const next = () => {
    last = Math.max(Date.now(), last + 1)
    return last
  }
  const collectionAt = (path = '') => {
    const collection = collections.get(path) ?? { changed: next(), documents: storedMessages(back.world, path) }
    collections.set(path, collection)
    return collection
  }

  back.open('GET', 'cloud/pushes', async ({ query }) => {
    const after = Number(query.after) || next()
    const news = () => pushes.filter(({ number }) => number > after)
    await until(() => !query.after || news().length > 0)
    return new Envelope({ last: next(), pushes: news() })
  })
  back.open('GET', 'cloud/documents/:path{.+}', async ({ params, query }) => {
    const collection = collectionAt(params.path)
    await until(() => collection.changed > Number(query.after ?? 0))
    return new Envelope({ last: collection.changed, documents: newest(collection, query) })
  })
  back.open('POST', 'cloud/documents/:path{.+}', ({ params, body: { key, fields } }) => {
    const collection = collectionAt(params.path)
    collection.changed = next()
    collection.documents.set(key, { ...collection.documents.get(key), ...fields })
    return new Envelope({})
  })

  return (push: Push) => pushes.push({ ...push, number: next() })
}
