import { Controllers } from '@/state/registry'
import { runAction } from '@/state/run_action'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { showVerdict } from '../components/verdict_dialog'
import { isMatching, isSoal, restore, rowsOf } from '../models/jenis_soal'
import type { ResponseJawabanModel } from '../models/materi_model'
import { SfhRepository } from '../services/sfh_repository'
import { DetailModulController } from './detail_modul_controller'

/** Walks through the items of a module, beginning with one of them. */
export class SubMateriController {
  private readonly sfhRepository = new SfhRepository()
  private readonly modul: DetailModulController
  /** What is chosen in each item that was opened, also in those that were left without sending it. */
  private readonly pilihan = new Map<number, Map<string, string>>()

  constructor(
    private readonly kursusId: number,
    private readonly modulId: number,
    private materiId: number,
    private subMateriId: number,
  ) {
    this.modul = Controllers.find(DetailModulController, modulId)
  }

  /** All items in their order. Materials without any are passed over. */
  private get semua() {
    const { materi = [] } = this.modul.detailMateri.value ?? {}
    return materi.flatMap((materi) => materi.sub_materi.map((soal, index) => ({ materi, soal, nomor: index + 1 })))
  }
  private get tempat() {
    return this.semua.findIndex(({ materi, soal }) => materi.id === this.materiId && soal.id === this.subMateriId)
  }
  get kini() {
    return this.semua[this.tempat]
  }
  get isFirst() {
    return this.tempat <= 0
  }

  /** Begins with what was saved when the item was last answered. */
  get dipilih() {
    const { soal } = this.kini ?? {}
    if (!soal) return new Map<string, string>()
    return this.pilihan.get(soal.id) ?? new Map(restore(soal))
  }
  choose(line: string, option?: string) {
    const dipilih = new Map(this.dipilih)
    if (option === undefined) dipilih.delete(line)
    else dipilih.set(line, option)
    this.pilihan.set(this.subMateriId, dipilih)
  }

  funcBack() {
    this.getSubMateri(-1)
  }

  uploadJawaban() {
    const { kini } = this
    if (!kini) return
    const { id, type_soal: type } = kini.soal
    const jawaban = rowsOf(kini.soal, this.dipilih)
    if (!jawaban) return MessageUtils.failed('Mohon isi jawaban')
    const page = Nav.key()
    return runAction({
      isStep: true,
      run: () => this.sfhRepository.uploadJawaban(kini.materi.id, { sub_materi: id, type, jawaban, bahasa: 'id' }),
      // Who has left meanwhile is not led on from another page.
      after: (verdict) => Nav.key() === page && this.judge(verdict),
    })
  }

  /** What is only read has no verdict. Who closes the dialog without a choice stays. */
  private async judge({ type, success }: ResponseJawabanModel) {
    const answer = isSoal(type) ? await showVerdict(!!success) : 'Lanjut'
    if (answer === 'Ulangi' && isMatching(type)) this.pilihan.set(this.subMateriId, new Map())
    if (answer === 'Lanjut') this.goOn()
  }

  private goOn() {
    if (this.tempat < this.semua.length - 1) return this.getSubMateri(1)
    return Nav.to('/hasil-akhir-page', this.kursusId)
  }

  private getSubMateri(steps: number) {
    const next = this.semua[this.tempat + steps]
    if (!next) return
    this.materiId = next.materi.id
    this.subMateriId = next.soal.id
    const { kursusId, modulId, materiId, subMateriId } = this
    Nav.showing('/sub-materi-page', { kursusId, modulId, materiId, subMateriId })
  }
}
