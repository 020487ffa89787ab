import { when } from 'mobx'
import { expect, it, vi } from 'vitest'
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
