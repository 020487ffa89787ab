/*
 * Runs the cloud against a sandbox back end in the same process. Listeners open first, pushes and
 * documents are sent after that, and what was heard gathers in one array that the checks read.
 */
import { expect, it, vi } from 'vitest'
import { cloud } from '@/platform/cloud/cloud'
import { createSandbox } from '../sandbox'

it('hears of pushes to its topics and of documents that others write', async () => {
  const { back, push } = createSandbox()
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => back.app.fetch(new Request(url, init)))
  const heard: unknown[] = []
  const documents = await cloud.documents()
  const textsOf = (found: object[]) => found.map((document) => Object.values(document)[0])
  const stops = [
    cloud.listenToPushes({ onMessage: ({ data }) => heard.push(data), onOpened: () => heard.push('opened') }),
    documents.listen('texts', { by: 'at', count: 2 }, (found) => heard.push(textsOf(found)), heard.push),
  ]
  // Waits for the first, empty list, so that the writes below come after listening has begun.
  await vi.waitFor(() => expect(heard).toEqual([[]]))

  await cloud.subscribe('budi')
  push({ topic: 'sari', message: { data: { key: '1' } } })
  push({ topic: 'budi', message: { data: { key: '2' } } })
  for (const text of ['Halo', 'Kabar', 'Salam']) await documents.write('texts', text, { text, at: text })
  // Leaves out at, which must survive this write: Kabar still sorts between Halo and Salam.
  await documents.write('texts', 'Kabar', { text: 'Kabar baik' })
  const last = ['Salam', 'Kabar baik']
  await vi.waitFor(() => expect(heard.slice(1)).toEqual(expect.arrayContaining([{ key: '2' }, last])))
  for (const stop of stops) stop()
  expect(heard).not.toContainEqual({ key: '1' })
  // upTo includes Kabar itself and cuts off Salam.
  expect(textsOf(await documents.read('texts', { by: 'at', count: 5, upTo: 'Kabar' }))).toEqual(['Kabar baik', 'Halo'])
})
