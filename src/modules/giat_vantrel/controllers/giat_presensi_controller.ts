import { ScannedCards } from '@/components/scanner/scanned_cards'
import { Nav } from '@/utils/navigation'
import { Remote } from '@/utils/remote'
import { runAction } from '@/utils/run_action'
import { SoundUtils } from '@/utils/sound_utils'
import type { PresensiPesertaGiatModel } from '../models/presensi_giat_model'
import { GiatPresensiRepository } from '../services/giat_presensi_repository'
import { PesertaAktivitas } from './peserta_aktivitas'

const KEY = 'post-absensi'
const success = 'Presensi Disimpan'

type StatusOf = (id: number) => boolean | undefined

/** The attendance of one activity, as its organisers take it. */
export class GiatPresensiController {
  private readonly repository: GiatPresensiRepository
  readonly peserta: PesertaAktivitas
  readonly totalPresensi: Remote<number>
  readonly dataAbsen: ScannedCards<PresensiPesertaGiatModel>
  /** The ticks that differ from what is saved. */
  private readonly ubahan = new Map<number, boolean>()
  /** Who was sent without an answer: that they are present is no reason to refuse them then. */
  private terkirim = new Set<number>()

  constructor(aktivitas: number, sesi: number, noUrut: number) {
    this.repository = new GiatPresensiRepository({ aktivitas, sesi, noUrut })
    this.peserta = new PesertaAktivitas(this.repository)
    this.totalPresensi = new Remote(this.repository.getTotalPesertaPresensi)
    this.dataAbsen = new ScannedCards<PresensiPesertaGiatModel>({
      name: `giat/${aktivitas}/${sesi}/${noUrut}`,
      find: (memberId) => this.scanQr(memberId),
      nameOf: ({ nama }) => nama,
      repeated: 'Peserta sudah di scan',
      permission: KEY,
      save: (cards) => this.simpanKartu(cards.flatMap(({ member }) => member?.id ?? [])),
      after: () => {
        this.saved()
        Nav.back()
      },
      success,
    })
  }

  /** Brings what others have recorded, too. */
  segarkan() {
    this.totalPresensi.reload()
    return this.peserta.segarkan()
  }

  get jumlahUbahan() {
    return this.ubahan.size
  }
  isHadir({ id, status }: PresensiPesertaGiatModel) {
    return this.ubahan.get(id) ?? status
  }
  toggle(peserta: PresensiPesertaGiatModel) {
    const isHadir = !this.isHadir(peserta)
    if (isHadir === peserta.status) this.ubahan.delete(peserta.id)
    else this.ubahan.set(peserta.id, isHadir)
  }

  presensiAll() {
    return runAction({
      permission: KEY,
      confirm: {
        title: 'Hadir Semua',
        subTitle: `Yakin untuk presensi hadir semua? Ini berlaku untuk ${this.peserta.total} peserta sesi ini`,
        textButtonConfirm: 'Yakin',
        textButtonCancel: 'Batal',
      },
      run: () => this.kirim(this.repository.presensiAll, () => true),
      after: this.saved,
      success,
    })
  }

  presensiOnebyOne() {
    const ubahan = new Map(this.ubahan)
    return runAction({
      permission: KEY,
      run: () => this.kirimSatuSatu((id) => ubahan.get(id), [...ubahan.keys()]),
      after: this.saved,
      success,
    })
  }

  private saved() {
    this.totalPresensi.reload()
    SoundUtils.alertSuccess()
  }

  private async simpanKartu(ids: number[]) {
    this.terkirim = new Set(ids)
    await this.kirimSatuSatu((id) => this.terkirim.has(id) || undefined, ids)
    this.terkirim.clear()
  }
  private kirimSatuSatu(statusOf: StatusOf, ids: number[]) {
    const presensi = ids.map((anggota_id) => ({ anggota_id, status: Number(statusOf(anggota_id)) }))
    return this.kirim(() => this.repository.presensiBulk(presensi), statusOf)
  }

  private async kirim(send: () => Promise<unknown>, statusOf: StatusOf) {
    try {
      await send()
    } catch (error) {
      // Nobody knows what holds now, so the next look asks the back end.
      this.peserta.lupakan()
      throw error
    }
    this.peserta.tandai(statusOf)
    for (const id of this.ubahan.keys()) if (statusOf(id) !== undefined) this.ubahan.delete(id)
  }

  private async scanQr(memberId: string) {
    const { anggota_id, nama = '' } = (await this.repository.scanQr(memberId)) ?? {}
    const peserta = anggota_id && (await this.peserta.cari(anggota_id, nama))
    if (!peserta) throw new Error('Peserta tidak ditemukan')
    if (peserta.status && !this.terkirim.has(peserta.id)) throw new Error('Peserta sudah melakukan absensi')
    return peserta
  }
}
