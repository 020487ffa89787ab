import { DirectoryAsset } from '@/constants/directory_asset'
import type { NameIdModel } from '@/models/name_id_model'
import { orRepeat } from '@/services/repository/unanswered'
import { Field, Form } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { SavedOnce } from '@/state/saved_once'
import type { Ticks } from '@/state/ticks'
import { Nav } from '@/utils/navigation'
import type { Tujuan } from '../../models/letter_parts'
import { office } from '../../office'
import { VadozaravRepository } from '../../services/vadozarav_repository'
import { rightsTo } from './detail_surat_masuk_controller'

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
  /** The departments are told of a letter once. */
  private readonly forwarded = new SavedOnce<string[], string>(undefined, {
    create: (bidang) => this.repository.saveTeruskanSurat(this.id, bidang),
    find: async () => (rightsTo(await this.repository.getDetailSuratMasuk(this.id)).mayForward ? undefined : this.id),
  })

  constructor(private readonly id: string) {}

  saveDitujukanSurat(chosen: Chosen) {
    return this.save(() => this.repository.saveDitujukanSurat(Number(this.id), idsOf(chosen)))
  }
  saveDisposisiSurat(chosen: Chosen) {
    return this.save(() => this.repository.saveDisposisiSurat(Number(this.id), idsOf(chosen)))
  }
  private save = (run: () => Promise<unknown>) => runAction({ run: () => run().catch(orRepeat), after: Nav.back })

  teruskanSurat() {
    const { form, forwarded } = this
    return runAction({
      form,
      confirm: { title: 'Apakah yakin untuk meneruskan surat ini?', textButtonCancel: 'Batal' },
      run: () => forwarded.save(form.values.bidang.map(({ id }) => id)),
      after: Nav.back,
      success: () => forwarded.told({ message: 'Surat Berhasil Diteruskan', image: DirectoryAsset.infoSuccess }),
    })
  }
}

const idsOf = ({ rows }: Chosen) => rows.map(({ id }) => id)
