import { CustomConfirmDialog } from '@/components/dialogs/custom_confirm_dialog'
import { Field, optional } from '@/state/form'
import { PagedList } from '@/state/paged_list'
import { Controllers } from '@/state/registry'
import { runAction } from '@/state/run_action'
import { rowIn, Seen } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import type { LaporanAnggotaKbModel } from '../models/laporan_model'
import { KaryaBaktiRepository } from '../services/karya_bakti_repository'
import { LaporanKbController } from './laporan_kb_controller'

export type Putusan = { status: 0 | 1 | 2; title: string }

/** What one participant has handed in, and what is decided about it. */
export class DetailLaporanKbController {
  private readonly repository = new KaryaBaktiRepository()
  /** All come at once. They have no numbers of their own. */
  readonly laporan = new PagedList(
    async () => (await this.repository.getDetailLaporan(this.row.peserta_kb_id)).map((entry, id) => ({ ...entry, id })),
    Number.POSITIVE_INFINITY,
  )
  /** One for each verdict: what was written for a refusal is not sent with an approval. */
  private readonly catatan = [0, 1, 2].map(() => new Field('Masukan', '', optional))

  private readonly daftar = Controllers.find(LaporanKbController).laporan.list

  constructor(private readonly opened: LaporanAnggotaKbModel) {}

  /** With the verdict of now: a colleague may have decided since the page was opened. */
  get row() {
    return this.daftar.rows.find(({ id }) => id === this.opened.id) ?? this.opened
  }

  async putuskan({ status, title }: Putusan, inputNotes: (catatan: Field<string>, simpan: () => unknown) => unknown) {
    const seen = [new Seen(this.laporan), rowIn(this.daftar, this.row, 'status')] as const
    const isSure = await CustomConfirmDialog.show(title, { textButtonConfirm: 'Konfirmasi' })
    const catatan = this.catatan[status]
    if (isSure && catatan) inputNotes(catatan, () => this.updateLaporan(seen, status, catatan.value))
  }

  private updateLaporan([about, row]: readonly [Seen, Seen], status: number, catatan: string) {
    const { laporanId, event_kb_id, peserta_kb_id } = this.row
    return runAction({
      about,
      run: async () => {
        await row.confirm()
        return this.repository.updateLaporan(laporanId, event_kb_id, status, peserta_kb_id, catatan)
      },
      // The sheet with the note closes with its page.
      after: Nav.back,
      success: 'Berhasil memperbarui laporan',
    })
  }
}
