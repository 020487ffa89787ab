import { type ScannedCard, ScannedCards } from '@/components/scanner/scanned_cards'
import { DirectoryAsset } from '@/constants/directory_asset'
import { tapLightly } from '@/platform/haptics'
import { Choices } from '@/state/choices'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Seen } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import { SoundUtils, sayFailed } from '@/utils/sound_utils'
import type { PresensiGiat, PresensiPesertaGiatModel } from '../models/presensi_giat_model'
import { GiatPresensiRepository } from '../services/giat_presensi_repository'
import { PesertaAktivitas } from './peserta_aktivitas'

/** The same for all who are recorded, in whichever way. */
const mencatat = {
  success: { message: 'Presensi Disimpan', image: DirectoryAsset.infoSuccess },
}

const hadirDi = (peserta: PresensiPesertaGiatModel[] = []) => peserta.flatMap(({ id, status }) => (status ? id : []))

const SUDAH_SCAN = 'Peserta sudah di scan'

/** The attendance of one activity, as its organisers take it. */
export class GiatPresensiController {
  private readonly repository: GiatPresensiRepository
  readonly peserta: PesertaAktivitas
  readonly totalPresensi: Remote<number>
  readonly dataAbsen: ScannedCards<PresensiPesertaGiatModel>
  /** What has been ticked or unticked, until it is saved. */
  readonly ubahan = new Choices<boolean>()

  constructor(aktivitas: number, sesi: number, noUrut: number) {
    this.repository = new GiatPresensiRepository({ aktivitas, sesi, noUrut })
    this.peserta = new PesertaAktivitas(this.repository, ({ id, status }, askedAt) =>
      this.ubahan.settle(id, status, askedAt),
    )
    this.totalPresensi = new Remote(this.repository.getTotalPesertaPresensi)
    this.dataAbsen = new ScannedCards<PresensiPesertaGiatModel>({
      name: `giat/${aktivitas}/${sesi}/${noUrut}`,
      find: (card) => this.scanQr(card),
      nameOf: ({ nama, nta }) => [nama, nta].filter(Boolean).join(' | '),
      isHeard: true,
      repeated: SUDAH_SCAN,
      // Whoever organises the event may tick; cards ask for a key of their own.
      permission: 'post-absensi',
      save: async (cards) => {
        const hadir = new Map(cards.flatMap(({ member }) => (member ? [[member.id, true] as const] : [])))
        await this.simpan(hadir)
        this.ubahan.forget(hadir.keys())
      },
      ...mencatat,
    })
  }

  /** Brings what others have recorded, too. */
  segarkan() {
    this.totalPresensi.reload()
    return this.peserta.segarkan()
  }
  async tampilkanQr(arg: PresensiGiat) {
    await Nav.to('/giat-qr-view', arg)
    this.segarkan()
  }

  isHadir(peserta: PresensiPesertaGiatModel) {
    return this.ubahan.get(peserta.id) ?? this.isTersimpan(peserta)
  }
  toggle(peserta: PresensiPesertaGiatModel) {
    this.ubahan.choose(peserta.id, !this.isHadir(peserta), this.isTersimpan(peserta))
  }
  private isTersimpan({ id, status }: PresensiPesertaGiatModel) {
    return this.peserta.statusOf(id) ?? status
  }

  presensiAll() {
    const { seluruhnya } = this.peserta
    const hadir = new Set(hadirDi(seluruhnya.value))
    return runAction({
      ...mencatat,
      // Who checks in meanwhile stays present; whom a colleague has unticked was not there.
      about: new Seen(seluruhnya, (peserta) => hadirDi(peserta).filter((id) => hadir.has(id)).length === hadir.size),
      confirm: {
        title: 'Hadir Semua',
        subTitle: `Yakin untuk presensi hadir semua? Ini berlaku untuk ${this.peserta.total} peserta sesi ini`,
        textButtonConfirm: 'Yakin',
        textButtonCancel: 'Batal',
      },
      run: async () => {
        await this.kirim(this.repository.presensiAll, () => true)
        this.ubahan.settleAll(true)
      },
      after: this.saved,
      failure: sayFailed,
    })
  }

  presensiOnebyOne() {
    return runAction({
      ...mencatat,
      run: () => this.ubahan.send(this.simpan),
      after: this.saved,
      failure: sayFailed,
    })
  }

  private saved() {
    SoundUtils.alertSuccess()
    tapLightly()
  }

  /** Names only these: what others record at the same time stays. */
  private simpan(hadir: Map<number, boolean>) {
    const presensi = [...hadir].map(([anggota_id, isHadir]) => ({ anggota_id, status: Number(isHadir) }))
    return this.kirim(
      () => this.repository.presensiBulk(presensi),
      (id) => hadir.get(id),
    )
  }

  private async kirim(send: () => Promise<unknown>, statusOf: (id: number) => boolean | undefined) {
    await send()
    const { peserta, totalPresensi } = this
    const { jumlahHadir } = peserta
    peserta.tandai(statusOf)
    const { value } = totalPresensi
    const now = peserta.jumlahHadir
    // The number does not contradict the ticks until the back end's own is here. Either may know of more people.
    if (value !== undefined) totalPresensi.value = Math.max(value + now - jumlahHadir, now)
  }

  private async scanQr({ code, isSent }: Pick<ScannedCard<unknown>, 'code' | 'isSent'>) {
    const { anggota_id, nama = '' } = (await this.repository.scanQr(code)) ?? {}
    if (!anggota_id) throw new Error('Scan gagal, silahkan coba lagi')
    const peserta = await this.peserta.cari(anggota_id, nama)
    if (!peserta) throw new Error('Peserta tidak ditemukan')
    if (peserta.status && !isSent) throw new Error('Peserta sudah melakukan absensi')
    // Somebody may carry an old card beside the new one.
    const isScanned = this.dataAbsen.cards.some((card) => card.code !== code && card.member?.id === peserta.id)
    if (isScanned) throw new Error(SUDAH_SCAN)
    return peserta
  }
}
