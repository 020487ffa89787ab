// @vitest-environment jsdom
import * as keyStore from 'expo-secure-store'
import { beforeEach, expect, it, vi } from 'vitest'
import { cloud } from '@/platform/cloud/cloud'
import { Repository } from '@/services/repository/repository'
import { Controllers } from '@/state/registry'
import { resumeSession } from '@/utils/sign_in'
import { openSandbox } from './sandbox'

// A phone's way to keep secrets, in place of the browser's.
vi.mock('@/platform/secrets', () => vi.importActual('../src/platform/secrets.ts'))
// Only these two functions exist in the mock, so secrets have to be read and written through them.
vi.mock('expo-secure-store', () => ({ getItem: vi.fn(), setItem: vi.fn() }))

const stored = new Map<string, string>()
// Set anew before each test, since the last one makes both functions throw. The map itself is not
// emptied in between.
beforeEach(() => {
  vi.mocked(keyStore.getItem).mockImplementation((key) => stored.get(key) ?? null)
  vi.mocked(keyStore.setItem).mockImplementation((key, value) => void stored.set(key, value))
})

it('asks the key store once for each secret', async () => {
  await openSandbox()
  // What the app holds ends with it.
  Controllers.endSession()
  // Forgets the calls made while signing in but keeps the working implementation, so that only the
  // new start is counted.
  vi.mocked(keyStore.getItem).mockClear()
  await cloud.start()
  await resumeSession()
  // A new Repository each time, so the token has to be remembered outside the single object.
  for (const _ of [1, 2, 3]) await new Repository().get('auth/me-v2')
  const asked = vi.mocked(keyStore.getItem).mock.calls.map(([key]) => key)
  // The list keeps duplicates, so a second question for either key would fail here. Sorting leaves
  // the order open.
  expect(asked.sort()).toEqual(['TOKEN', 'sandbox.user'])
})

it('lets people sign in and go on where the key store is lost', async () => {
  const fail = () => {
    throw new Error('lost')
  }
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // Reading and writing both throw, so the session can live in memory alone.
  vi.mocked(keyStore.getItem).mockImplementation(fail)
  vi.mocked(keyStore.setItem).mockImplementation(fail)
  await openSandbox()
  await expect(new Repository().get('auth/me-v2')).resolves.toMatchObject({ data: { userId: 'budi' } })
})
