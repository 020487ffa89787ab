import { ScannedCards } from '@/components/scanner/scanned_cards'
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import type { NewAbsensiModel } from '../models/new_absensi_model'
import { AbsenRepository } from '../services/absen_repository'

/** By the number of their body, since many bodies share a name. */
export function isSeTingkatan(user: UserModel, { sekolah, kwarran, kwarcab, kwarda }: NewAbsensiModel) {
  const { hak_edit_tingkatan: level } = user
  const bodies: Record<string, [number | undefined, ...unknown[]]> = {
    pangkalan: [sekolah?.id, user.sekolah_id, ...user.hak_edit_ids_sekolah],
    kwarran: [kwarran?.id, user.kecamatan_id, user.kecamatan_sekolah_id],
    kwarcab: [kwarcab?.id, user.kabupaten_id, user.kabupaten_sekolah_id],
    kwarda: [kwarda?.id, user.propinsi_id, user.propinsi_sekolah_id],
  }
  const [id, ...own] = bodies[level] ?? []
  return level === 'dolvek' || (!!id && own.map(Number).includes(id))
}

/** The attendance of the members of a unit or headquarters. */
export class ScanAbsensiController {
  private readonly repository = new AbsenRepository()
  /** Whose a card is stays the same, however often it is sent. */
  private readonly terdaftar = new Map<string, NewAbsensiModel>()
  readonly anggota = new ScannedCards<NewAbsensiModel>({
    name: 'absen',
    find: ({ id }) => this.find(id),
    nameOf: ({ nama }) => nama,
    accepted: 'Scan berhasil',
    permission: 'post-absensi',
    save: this.repository.checkin,
    success: 'Absen berhasil',
  })

  private async find(memberId: string) {
    const anggota = this.terdaftar.get(memberId) ?? (await this.repository.getAnggotaPresensi(memberId))
    const { user } = session()
    if (!user || !isSeTingkatan(user, anggota)) throw new Error('KTA Berbeda Pangkalan')
    this.terdaftar.set(memberId, anggota)
    return anggota
  }
}
