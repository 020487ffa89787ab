/*
 * Stores where an incoming letter goes next: the positions it is addressed to, those who have to
 * deal with it, and the departments it is forwarded to. The first two share one save method that
 * works out the ids from the ticked rows before sending them. Forwarding reads its own form and
 * goes through a holder that can check the letter's rights and history for an earlier success.
 * That check needs the loaded departments, as the history knows them by name and the form by id.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import type { NameIdModel } from '@/models/name_id_model'
import { orRepeat } from '@/services/repository/unanswered'
import { Field, Form } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { SavedOnce } from '@/state/saved_once'
import type { Ticks } from '@/state/ticks'
import { Nav } from '@/utils/navigation'
import { SharedChoice } from '../../controllers/shared_choice'
import type { Tujuan } from '../../models/letter_parts'
import { ownUnit } from '../../office'
import { VadozaravRepository } from '../../services/vadozarav_repository'
import { rightsTo } from './detail_surat_masuk_controller'

type Chosen = Ticks<Pick<Tujuan, 'id'>>
type List = 'ditujukan' | 'disposisi'

/** Where a letter goes next. */
export class TujuanController {
  private readonly repository = new VadozaravRepository()
  /** As it was saved, whatever the page before shows. */
  readonly surat = new Remote(() => this.repository.getDetailSuratMasuk(this.id), { isOnce: true })
  readonly ditujukan = new Remote(async () => this.repository.getListDitujukanKepada(await ownUnit()))
  readonly disposisi = new Remote(async () => this.repository.getListDisposisi(await ownUnit()))
  private readonly choice = new SharedChoice()
  readonly form = new Form({ bidang: new Field<NameIdModel[]>('Teruskan Kepada', []) })
  /**
   * Loading also writes to the form: a single department is filled in at once, while with none or
   * several the field is left alone. The full list is returned in each case.
   */
  readonly bidang = new Remote(async () => {
    const all = await this.repository.getBidangSurat()
    // There is nothing to choose.
    if (all.length === 1) this.form.fill({ bidang: all })
    return all
  })
  /** The departments are told of a letter once. */
  private readonly forwarded = new SavedOnce<string[], string>(undefined, {
    create: (bidang) => this.repository.saveTeruskanSurat(this.id, bidang),
    wish: (bidang) => bidang,
    findNew: (bidang) => this.findForwarded(bidang),
  })

  constructor(private readonly id: string) {}

  saveDitujukanSurat(chosen: Chosen) {
    // The repository's method is handed over without its object, so it has to work without being
    // called on the repository.
    return this.save('ditujukan', this.repository.saveDitujukanSurat, chosen)
  }
  saveDisposisiSurat(chosen: Chosen) {
    return this.save('disposisi', this.repository.saveDisposisiSurat, chosen)
  }
  private save(list: List, send: (id: number, ids: string[]) => Promise<unknown>, { rows }: Chosen) {
    // Fetches the list as it is stored now, next to the one loaded when the page opened. The
    // choice gets both, along with the ticked rows, to work out the ids.
    const load = async () => (await this.repository.getDetailSuratMasuk(this.id))[list]
    return runAction({
      run: async () => {
        const ids = await this.choice.idsOf(rows, this.surat.value?.[list], load)
        // The id arrives as text and is sent as a number here, "17" as 17.
        await send(Number(this.id), ids).catch(orRepeat)
      },
      after: Nav.back,
    })
  }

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

  /** A colleague may have forwarded it, to others. */
  private async findForwarded(ids: string[]) {
    // As long as the letter may still be forwarded, nobody has done it, and the empty result says
    // that nothing was found.
    if (rightsTo(await this.repository.getDetailSuratMasuk(this.id)).mayForward) return []
    const steps = await this.repository.getListRiwayatSuratMasuk(this.id)
    // Steps that name no department have nothing to do with forwarding and are dropped.
    const told = steps.map(({ bidang }) => bidang).filter(({ length }) => length)
    // Turns the ids into names, because the history holds names. An id that is not among the
    // loaded departments is left out.
    const sent = this.bidang.value?.filter(({ id }) => ids.includes(id)).map(({ name = '' }) => name) ?? []
    // One step with exactly these departments counts as the own forwarding. Otherwise the letter
    // went to others, and the error names them, or "bidang lain" if the history names none.
    if (told.some((bidang) => isSameList(bidang, sent))) return [this.id]
    throw new Error(`Surat sudah diteruskan ke ${told.flat().join(', ') || 'bidang lain'}`)
  }
}

/**
 * Order, case and outer spaces do not matter: ["Umum", "Keuangan"] and [" keuangan", "UMUM"] both
 * become "keuangan,umum". Duplicates do count. Sorting works on the copy that map makes, so the
 * lists passed in keep their order.
 */
const isSameList = (one: string[], other: string[]) => `${one.map(plain).sort()}` === `${other.map(plain).sort()}`
const plain = (name: string) => name.trim().toLowerCase()
