import { type ScannedCard, ScannedCards } from '@/components/scanner/scanned_cards'
import type { UserModel } from '@/models/user_model'
import { AbsenRepository } from '@/modules/absensi/services/absen_repository'
import { KegiatanRepository } from '@/modules/giat_vantrel/services/kegiatan_repository'
import { RequestError } from '@/services/repository/request'
import { isUnanswered } from '@/services/repository/unanswered'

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
  /** The latest answer, and the one on its way, for which all cards wait together. */
  private peserta?: Promise<UserModel[]> = undefined
  private dimuat?: Promise<UserModel[]> = undefined

  constructor(private readonly feedKey: string) {
    this.anggota = new ScannedCards<UserModel>({
      name: `kegiatan/${feedKey}`,
      find: ({ id }) => this.find(Number(id)),
      nameOf: ({ displayName }) => displayName,
      accepted: 'Berhasil Scan',
      permission: 'get-kegiatan-detil',
      save: (cards) => this.kirim(cards),
      success: 'Absen berhasil',
    })
  }

  /** The first card finds the participants here. */
  onInit() {
    this.muat().catch(() => {})
  }

  private muat() {
    this.dimuat ??= this.kegiatanRepository
      .getDaftarPesertaKegiatan(this.feedKey)
      .then((semua) => {
        this.peserta = this.dimuat
        return semua
      })
      .finally(() => {
        this.dimuat = undefined
      })
    return this.dimuat
  }

  private async find(memberId: number) {
    const isIt = ({ id }: UserModel) => id === memberId
    const known = (await this.peserta)?.find(isIt)
    // They may have joined since.
    const peserta = known ?? (await this.muat()).find(isIt)
    if (!peserta) throw new Error('Pengguna belum mengikuti kegiatan')
    return peserta
  }

  private async kirim(cards: ScannedCard<UserModel>[]) {
    try {
      await this.repository.checkinKegiatan(this.feedKey, cards)
    } catch (error) {
      if (isUnanswered(error)) throw error
      const { message, status } = error as RequestError
      // They had arrived, only the answer was lost.
      if (message === SUDAH && cards.every(({ isSent }) => isSent)) return
      // Somebody may have left the activity: the next try looks at who takes part now.
      this.peserta = undefined
      throw new RequestError(jawaban[message] ?? 'Terjadi kesalahan, silahkan coba lagi', status)
    }
  }
}
