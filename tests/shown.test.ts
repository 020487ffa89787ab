/*
 * Checks which remotes refreshShown asks again, by counting the calls of the load function behind
 * each. A remote counts as waited for while a when or an autorun reads its value, so each test
 * sets up such a reader first. Once Controllers.endSession has run, even a reader that is still
 * there brings no further load.
 */
import { autorun, when } from 'mobx'
import { expect, it, vi } from 'vitest'
import { RequestError } from '@/services/repository/request'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { refreshShown } from '@/state/shown'
import { pause } from '@/utils/utility'

it('loads again what is waited for, but not for somebody who has left', async () => {
  const load = vi.fn(() => new Promise<string>(() => {}))
  const remote = new Remote(load)
  remote.start()
  when(() => !!remote.value)
  refreshShown()
  await pause(5)
  expect(load).toHaveBeenCalledTimes(2)
  Controllers.endSession()
  refreshShown()
  await pause(5)
  expect(load).toHaveBeenCalledTimes(2)
})

it('asks again for what nobody has answered, and for nothing else', async () => {
  const failing = (status?: number) => vi.fn().mockRejectedValue(new RequestError('Gagal', status))
  const loads = [vi.fn().mockResolvedValue('ada'), failing(403), failing().mockResolvedValueOnce('lama')]
  const remotes = loads.map((load) => new Remote(load))
  for (const remote of remotes) when(() => remote.value === 'habis')
  await Promise.all(remotes.map((remote) => remote.reload()))
  // The second one takes the place of the first.
  await Promise.all([refreshShown(), refreshShown()])
  // One call each is the reload. Two refreshes at once add a single call for the first two, so a
  // 403 is not tried again, while the failure without a status brings the third to six.
  expect(loads.map(({ mock }) => mock.calls.length)).toEqual([2, 2, 6])
})

it('gives the buttons back where what shows a change does not come: they ask by themselves', async () => {
  const load = vi.fn(async () => 'menunggu')
  const request = new Remote(load)
  const stop = autorun(() => request.value)
  await request.reload()
  load.mockRejectedValue(new RequestError('Gagal', 403))
  await refreshShown(true)
  expect([load.mock.calls.length, request.isComing]).toEqual([2, false])
  stop()
})
