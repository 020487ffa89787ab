import { atas } from './atas'
import { auth } from './auth'
import { cloud } from './cloud'
import { BackEnd } from './core'
import { desk } from './desk'
import { explore } from './explore'
import { feed } from './feed'
import { files } from './files'
import { help } from './help'
import { level } from './level'
import { live } from './live'
import { memberRecords } from './member_records'
import { parents } from './parents'
import { references } from './references'
import { users } from './users'
import { World } from './world'

const features = [atas, auth, users, parents, feed, explore, level, help, memberRecords, references, files]

export function createSandbox() {
  const back = new BackEnd(new World())
  const remoteValues = cloud(back)
  const push = live(back)
  desk(back, { push, remoteValues })
  for (const feature of features) feature(back)
  back.app.all('/api/*', (c) => c.json({ meta: { message: 'Data tidak ditemukan' } }, 404))
  return { back, push, remoteValues }
}
