import { DirectoryAsset } from '@/constants/directory_asset'
import type { NameIdModel } from '@/models/name_id_model'
import { Field, Form } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import type { Ticks } from '@/state/ticks'
import { Nav } from '@/utils/navigation'
import type { Tujuan } from '../../models/letter_parts'
import { office } from '../../office'
import { VadozaravRepository } from '../../services/vadozarav_repository'

type Chosen = Ticks<Pick<Tujuan, 'id'>>

/** Where a letter goes next. */
export class TujuanController {
  private readonly repository = new VadozaravRepository()
  /** As it was saved, whatever the page before shows. */
  readonly surat = new Remote(() => this.repository.getDetailSuratMasuk(this.id), { isOnce: true })
  readonly ditujukan = new Remote(() => this.repository.getListDitujukanKepada(office().unit))
  readonly disposisi = new Remote(() => this.repository.getListDisposisi(office().unit))
  readonly form = new Form({ bidang: new Field<NameIdModel[]>('Teruskan Kepada', []) })
  readonly bidang = new Remote(async () => {
    const all = await this.repository.getBidangSurat()
    // There is nothing to choose.
    if (all.length === 1) this.form.fill({ bidang: all })
    return all
  })

  constructor(private readonly id: string) {}

  saveDitujukanSurat(chosen: Chosen) {
    return this.save(() => this.repository.saveDitujukanSurat(Number(this.id), idsOf(chosen)))
  }
  saveDisposisiSurat(chosen: Chosen) {
    return this.save(() => this.repository.saveDisposisiSurat(Number(this.id), idsOf(chosen)))
  }
  private save = (run: () => Promise<unknown>) => runAction({ run, after: Nav.back })

  teruskanSurat() {
    const { form, repository, id } = this
    return runAction({
      form,
      confirm: { title: 'Apakah yakin untuk meneruskan surat ini?', textButtonCancel: 'Batal' },
      run: () =>
        repository.saveTeruskanSurat(
          id,
          form.values.bidang.map((bidang) => bidang.id),
        ),
      after: Nav.back,
      success: { message: 'Surat Berhasil Diteruskan', image: DirectoryAsset.success },
    })
  }
}

const idsOf = ({ rows }: Chosen) => rows.map(({ id }) => id)
