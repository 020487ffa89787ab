import { type BackEnd, found, isTrue, Refusal } from './core'
import { officeRole } from './data/people'
import type { Account } from './world'

const regions = [
  { id: 1, wilayah: 'Sumatera', daerah: 'Utara' },
  { id: 2, wilayah: 'Jawa', daerah: 'Barat' },
  { id: 3, wilayah: 'Jawa', daerah: 'Timur' },
  { id: 4, wilayah: 'Kalimantan', daerah: 'Timur' },
  { id: 5, wilayah: 'Sulawesi', daerah: 'Selatan' },
]

/** Who looks after the top achievers, in a region or in the whole country. */
export function atas(back: BackEnd) {
  const { world } = back
  const give = (account: Account, office: string, isHeld: boolean) => {
    account.roles = account.roles.filter(({ name }) => name !== office)
    if (isHeld) account.roles.push(officeRole(office))
  }
  const refuseOthers = ({ isAdmin, roles }: Account) => {
    if (!isAdmin && !roles.some(({ name }) => name === 'Admin Nasional Atas')) {
      throw new Refusal(403, 'Anda tidak memiliki akses')
    }
  }

  back.on('GET', 'atas/ref-regional', () => regions)
  back.on('POST', 'atas/assign-role-admin-regional', ({ me, body }) => {
    refuseOthers(me)
    const account = found(world.accountOf(body.userId))
    const isTaken = isTrue(body.delete)
    account.regional = isTaken ? undefined : found(regions.find(({ id }) => id === Number(body.regional_id)))
    give(account, 'Admin Regional Atas', !isTaken)
  })
  back.on('POST', 'atas/assign-role-admin-nasional', ({ me, body }) => {
    refuseOthers(me)
    give(found(world.accountOf(body.userId)), 'Admin Nasional Atas', false)
  })
}
