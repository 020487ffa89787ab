/*
 * Compares installed with published versions through `getForceUpdate`, loading its module anew for
 * each case so that fetched values do not carry over.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { appInfo } from '@/platform/app_info'
import { cloud } from '@/platform/cloud/cloud'

beforeEach(() => vi.resetModules())

/** The module keeps what it has fetched for a while, so each case loads it anew. */
async function check(installed: string, published?: string) {
  // `vi.doMock` affects later imports only, so both mocks must stand before the import.
  vi.doMock('@/platform/app_info', () => ({ appInfo: { ...appInfo, version: installed } }))
  const remoteValues = async () => ({ force_update: 'Yes', ...(published && { app_version_android: published }) })
  vi.doMock('@/platform/cloud/cloud', () => ({ cloud: { ...cloud, remoteValues } }))
  return (await import('@/utils/remote_config')).getForceUpdate()
}

// Parts compare as numbers: 1.10.0 is newer than 1.9.9, though as text it would sort before it.
it.each([
  ['1.2.10', '2.0.0', true],
  ['1.9.9', '1.10.0', true],
  ['1.2', '1.2.1', true],
  ['2.0.1', '2.0.1', false],
  ['2.0.0', '1.2.10', false],
  ['1.2.1', '1.2', false],
])('installed %s, published %s: update %s', async (installed, published, needUpdate) =>
  expect(await check(installed, published)).toEqual({ needUpdate, forceUpdate: true, storeVersion: published }),
)

it('fails when no version is published', () => expect(check('1.0.0')).rejects.toThrow('tidak dapat diperiksa'))
