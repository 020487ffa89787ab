import { expect, it, vi } from 'vitest'
import { cloud } from '@/platform/cloud/cloud'
import { createSandbox } from '../sandbox'

it('hears of pushes to its topics and of documents that others write', async () => {
  const { back, push } = createSandbox()
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => back.app.fetch(new Request(url, init)))
  const heard: unknown[] = []
  const documents = await cloud.documents()
  const stops = [
    cloud.listenToPushes({ onMessage: ({ data }) => heard.push(data), onOpened: () => heard.push('opened') }),
    documents.listen(
      'messages/a-b/messages',
      (found) => heard.push(found.map(({ message }) => message)),
      () => {},
    ),
  ]
  await vi.waitFor(() => expect(heard).toEqual([[]]))

  await cloud.subscribe('budi')
  push({ topic: 'sari', message: { data: { key: '1' } } })
  push({ topic: 'budi', message: { data: { key: '2' } } })
  await documents.write('messages/a-b/messages', { message: 'Halo' }, 'first')
  await documents.write('messages/a-b/messages', { message: 'Salam' }, 'first')
  await vi.waitFor(() => expect(heard.slice(1)).toEqual(expect.arrayContaining([{ key: '2' }, ['Salam']])))
  for (const stop of stops) stop()
  expect(heard).not.toContainEqual({ key: '1' })
})
