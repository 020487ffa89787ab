import { auth } from './auth'
import { cloud } from './cloud'
import { BackEnd } from './core'
import { World } from './world'

export function createSandbox() {
  const back = new BackEnd(new World())
  const { push, remoteValues } = cloud(back)
  auth(back)
  back.app.all('/api/*', (c) => c.json({ meta: { message: 'Data tidak ditemukan' } }, 404))
  return { back, push, remoteValues }
}
