import { ConfigApps } from '@/config/config_apps'
import { GugusType } from '@/constants/type/gugus_type'
import { session } from '@/controllers/user_controller'
import { Remote } from '@/state/remote'
import { holds } from '@/utils/permissions_utils'
import { ProfileTingkatanRepository } from '../services/profile_tingkatan_repository'

/** What all pages of one organisation share: its header, and whether the signed-in person may change it. */
export class HeaderController {
  private readonly repository = new ProfileTingkatanRepository()
  readonly header = new Remote(() => this.repository.getHeader(this.id))

  constructor(private readonly id: string) {}

  /** The headquarters whose level the organisation has, such as that of a specialised unit. */
  get kwartirName() {
    const { kwartir, kwarda, kwarcab, tingkatan = '' } = this.header.value ?? {}
    const names: Record<string, string | undefined> = { dolvek: kwartir, kwarda, kwarcab }
    return names[tingkatan.toLowerCase()] ?? ''
  }

  /** Whether the organisation lies in the area of the person's editing rights. */
  get accessAreaKwartir() {
    const { user } = session()
    const header = this.header.value
    if (!user || !header) return false
    if (user.hak_edit_tingkatan === 'dolvek') return true
    const { kwarda_id, kwarcab_id, kwarran_id, sekolah_id } = header
    const bodies: Record<string, number | undefined> = {
      kwarda: kwarda_id,
      kwarcab: kwarcab_id,
      kwarran: kwarran_id,
      pangkalan: sekolah_id,
    }
    const body = bodies[user.hak_edit_tingkatan]
    return body !== undefined && user.hak_edit_ids_sekolah.includes(body)
  }

  /** Whether the person gets to see a control. Name the kind where an organisation may be a commission. */
  accessPermission(key: PermissionKey, type?: GugusType) {
    if (this.isPendataanReadOnly(type)) return false
    return this.accessAreaKwartir && holds(key)
  }

  /** Super administrators keep all data but the national one. */
  private isPendataanReadOnly(type?: GugusType) {
    return session().isSuperAdmin && (this.id === ConfigApps.dolvekId || type === GugusType.Organisasi)
  }
}
