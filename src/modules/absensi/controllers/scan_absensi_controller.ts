/*
 * Checks scanned membership cards against the body that the signed-in user acts for, and gathers
 * the accepted ones to be saved as attendance. The scanner's list hands an id to find, which gets
 * the member from memory or the back end and lets them through only if isSeTingkatan agrees.
 * Saving goes from the list straight to the repository.
 */
import { ScannedCards } from '@/components/scanner/scanned_cards'
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import type { NewAbsensiModel } from '../models/new_absensi_model'
import { AbsenRepository } from '../services/absen_repository'

/** Many bodies share a name: it counts with those of all bodies above, or else the number does. */
export function isSeTingkatan(user: UserModel, { sekolah, kwarran, kwarcab, kwarda }: NewAbsensiModel) {
  const { hak_edit_tingkatan: level } = user
  // Ordered from the widest body to the narrowest, since the name check below relies on all bodies
  // above coming first.
  const bodies = [
    { level: 'kwarda', body: kwarda, name: user.kwarda, ids: [user.propinsi_id, user.propinsi_sekolah_id] },
    { level: 'kwarcab', body: kwarcab, name: user.kwarcab, ids: [user.kabupaten_id, user.kabupaten_sekolah_id] },
    { level: 'kwarran', body: kwarran, name: user.kecamatan_name, ids: [user.kecamatan_id, user.kecamatan_sekolah_id] },
    { level: 'pangkalan', body: sekolah, name: user.pangkalan, ids: [user.sekolah_id, ...user.hak_edit_ids_sekolah] },
  ]
  const place = bodies.findIndex((own) => own.level === level)
  const { body, ids = [] } = bodies[place] ?? {}
  // No body is found if the user's level is not listed, or if the card names none at that level.
  // Only "dolvek", which is not in the list, passes without one.
  if (!body) return level === 'dolvek'
  // For "kwarcab" at place 1, the slice holds kwarda and kwarcab, and both names must match. An
  // empty name on the user's side never counts as a match.
  const isNamedSo = bodies.slice(0, place + 1).every(({ body, name }) => !!name && body?.name === name)
  // The user's ids are partly text, so "12" must become 12 to equal the body's number.
  return isNamedSo || ids.map(Number).includes(body.id)
}

/** The attendance of the members of a unit or headquarters. */
export class ScanAbsensiController {
  private readonly repository = new AbsenRepository()
  /** Whose a card is stays the same, however often it is sent. */
  private readonly terdaftar = new Map<string, NewAbsensiModel>()
  /**
   * Must stay below the repository, whose checkin is read as soon as this field is set.
   */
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
    // Checked on each scan, even for a remembered member, because the user or their level may have
    // changed since.
    const { user } = session()
    if (!user || !isSeTingkatan(user, anggota)) throw new Error('KTA Berbeda Pangkalan')
    // Set after the check, so a refused card is not remembered.
    this.terdaftar.set(memberId, anggota)
    return anggota
  }
}
