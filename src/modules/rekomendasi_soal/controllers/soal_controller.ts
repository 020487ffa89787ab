import { PagedList } from '@/state/paged_list'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { rowIn } from '@/state/seen'
import type { ItemRekomendasiSoalModel } from '../models/item_rekomendasi_soal_model'
import { RekomendasiSoalRepository } from '../services/rekomendasi_soal_repository'

/** The questions that the member proposes, and what has become of them. */
export class SoalController {
  private readonly repository = new RekomendasiSoalRepository()
  readonly points = new Remote(this.repository.getMyPoint)
  readonly soal = new PagedList(this.repository.getRekomendasiSoal)
  readonly diterima = new PagedList(this.repository.getRekomendasiSoalAccepted)

  hapusSoal(item: ItemRekomendasiSoalModel) {
    return runAction({
      // It may have been accepted, and brought points.
      about: rowIn(this.soal, item, 'rekomendasi_soal', 'total_point_accepted'),
      confirm: { title: 'Hapus rekomendasi soal ini?', isRed: true },
      run: () => this.repository.deleteRekomendasiSoal(item.id),
      after: () => {
        // What was taken stands in both lists.
        for (const list of [this.soal, this.diterima]) list.remove(item)
      },
      success: 'Berhasil hapus soal',
      failure: 'Gagal hapus soal',
    })
  }
}

/** As one of the lists shows it. */
export function listedSoal(id: string) {
  if (!Controllers.isRegistered(SoalController)) return undefined
  const { soal, diterima } = Controllers.find(SoalController)
  return [...soal.rows, ...diterima.rows].find((item) => item.id === id)
}
