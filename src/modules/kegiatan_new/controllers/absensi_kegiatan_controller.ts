import { type ScannedCard, ScannedCards } from '@/components/scanner/scanned_cards'
import type { UserModel } from '@/models/user_model'
import { AbsenRepository } from '@/modules/absensi/services/absen_repository'
import { KegiatanRepository } from '@/modules/giat_vantrel/services/kegiatan_repository'
import { isUnanswered } from '@/services/repository/unanswered'
import { Nav } from '@/utils/navigation'

const SUDAH = 'anda telah checkin/checkout3'
/** What the back end says, and what the person reads. */
const jawaban: Record<string, string> = {
  'User Belum Mengikuti Kegiatan': 'Pengguna Belum Mengikuti Kegiatan',
  'user Tidak Mengikuti Kegiatan': 'Pengguna Belum Mengikuti Kegiatan',
  [SUDAH]: 'Pengguna Sudah Melakukan Absensi',
}

/** Who of the participants has come to the activity of a post. */
export class AbsensiKegiatanController {
  private readonly kegiatanRepository = new KegiatanRepository()
  private readonly repository = new AbsenRepository()
  readonly anggota: ScannedCards<UserModel>
  /** All cards that wait for the participants wait for one answer. */
  private peserta?: Promise<UserModel[]> = undefined
  private isUnsure = false

  constructor(private readonly feedKey: string) {
    this.anggota = new ScannedCards<UserModel>({
      name: `kegiatan/${feedKey}`,
      find: (memberId) => this.find(Number(memberId)),
      nameOf: ({ displayName }) => displayName,
      repeated: 'Pengguna sudah di scan',
      permission: 'get-kegiatan-detil',
      save: (cards) => this.kirim(cards),
      after: Nav.back,
      success: 'Absen berhasil',
    })
  }

  private async find(memberId: number) {
    const isIt = ({ id }: UserModel) => id === memberId
    const asked = this.peserta
    const known = await asked?.then(
      (all) => all.find(isIt),
      () => undefined,
    )
    if (known) return known
    // They may have joined since.
    if (this.peserta === asked) this.peserta = this.kegiatanRepository.getDaftarPesertaKegiatan(this.feedKey)
    const joined = (await this.peserta)?.find(isIt)
    if (!joined) throw new Error('Pengguna belum mengikuti kegiatan')
    return joined
  }

  private async kirim(cards: ScannedCard<UserModel>[]) {
    try {
      await this.repository.checkinKegiatan(this.feedKey, cards)
    } catch (error) {
      const { message } = error as Error
      // They had arrived, only the answer was lost.
      if (this.isUnsure && message === SUDAH) return
      this.isUnsure ||= isUnanswered(error)
      throw jawaban[message] ? new Error(jawaban[message]) : error
    }
  }
}
