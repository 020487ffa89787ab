import { ScannedCards } from '@/components/scanner/scanned_cards'
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { Nav } from '@/utils/navigation'
import type { NewAbsensiModel } from '../models/new_absensi_model'
import { AbsenRepository } from '../services/absen_repository'

/** By the number of their body, since many bodies share a name. */
export function isSeTingkatan(user: UserModel, { sekolah, kwarran, kwarcab, kwarda }: NewAbsensiModel) {
  const { hak_edit_tingkatan: level } = user
  const bodies: Record<string, [number | undefined, ...unknown[]]> = {
    pangkalan: [sekolah?.id, user.sekolah_id],
    kwarran: [kwarran?.id, user.kecamatan_id, user.kecamatan_sekolah_id],
    kwarcab: [kwarcab?.id, user.kabupaten_id, user.kabupaten_sekolah_id],
    kwarda: [kwarda?.id, user.propinsi_id, user.propinsi_sekolah_id],
  }
  const [id, ...own] = bodies[level] ?? []
  return level === 'dolvek' || (id !== undefined && own.map(String).includes(`${id}`))
}

/** The attendance of the members of a unit or headquarters. */
export class ScanAbsensiController {
  private readonly repository = new AbsenRepository()
  readonly anggota = new ScannedCards<NewAbsensiModel>({
    name: 'absen',
    find: (memberId) => this.find(memberId),
    nameOf: ({ nama }) => nama,
    repeated: 'Pengguna sudah di scan',
    permission: 'post-absensi',
    save: this.repository.checkin,
    after: Nav.back,
    success: 'Absen berhasil',
  })

  private async find(memberId: string) {
    const anggota = await this.repository.getAnggotaPresensi(memberId)
    const { user } = session()
    if (!user || !isSeTingkatan(user, anggota)) throw new Error('KTA Berbeda Pangkalan')
    return anggota
  }
}
