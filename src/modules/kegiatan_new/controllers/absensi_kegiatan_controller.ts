import { type ScannedCard, ScannedCards } from '@/components/scanner/scanned_cards'
import type { UserModel } from '@/models/user_model'
import { AbsenRepository } from '@/modules/absensi/services/absen_repository'
import { isPengelolaOf } from '@/modules/giat_vantrel/controllers/ikut_kegiatan_controller'
import { KegiatanRepository } from '@/modules/giat_vantrel/services/kegiatan_repository'
import { RequestError } from '@/services/repository/request'
import { isUnanswered } from '@/services/repository/unanswered'
import { Remote } from '@/state/remote'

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
  /** At a gate without a signal cards are read before anybody can tell. */
  readonly isPengelola = new Remote(() => isPengelolaOf(this.feedKey), { isOnce: true })
  readonly anggota: ScannedCards<UserModel>
  /** How many of the cards others had recorded before. */
  private tercatat = 0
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
      success: () => this.selesai(),
    })
  }

  /** The first card finds the participants here. */
  open() {
    this.muat().catch(() => {})
  }

  private muat() {
    this.dimuat ??= this.ambil()
      .then((semua) => {
        this.peserta = this.dimuat
        return semua
      })
      .finally(() => {
        this.dimuat = undefined
      })
    return this.dimuat
  }

  /** They come with what they have answered, which is for those who run the activity. */
  private async ambil() {
    if (!(await this.isPengelola.certain())) throw new RequestError('Anda tidak memiliki akses', 403)
    return this.kegiatanRepository.getDaftarPesertaKegiatan(this.feedKey)
  }

  private async find(memberId: number) {
    const isIt = ({ id }: UserModel) => id === memberId
    const known = (await this.peserta)?.find(isIt)
    // They may have joined since.
    const peserta = known ?? (await this.muat()).find(isIt)
    if (!peserta) throw new Error('Pengguna belum mengikuti kegiatan')
    return peserta
  }

  private selesai() {
    const { tercatat } = this
    this.tercatat = 0
    return tercatat ? `Absen berhasil. ${tercatat} sudah tercatat sebelumnya` : 'Absen berhasil'
  }

  private async kirim(cards: ScannedCard<UserModel>[]) {
    try {
      await this.repository.checkinKegiatan(this.feedKey, cards)
    } catch (error) {
      if (isUnanswered(error)) throw error
      const { message, status } = error as RequestError
      // Of several it does not say which.
      if (message === SUDAH && cards.length === 1) {
        // One that was sent before had arrived, only the answer was lost.
        if (!cards[0]?.isSent) this.tercatat++
        return
      }
      // Somebody may have left the activity: the next try looks at who takes part now.
      this.peserta = undefined
      throw new RequestError(jawaban[message] ?? 'Terjadi kesalahan, silahkan coba lagi', status)
    }
  }
}
