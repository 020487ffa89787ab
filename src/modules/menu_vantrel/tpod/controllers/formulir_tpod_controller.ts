/*
 * Collects a region, a name, a WhatsApp number and an award, and has the back end send the
 * application form to that person. The region fields and the personal ones share one form, and
 * kirimFormulir parts them again for TpodRepository.tpodForm, which takes them as two arguments.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { RegionChoice, regionIds } from '@/controllers/region_choice'
import type { NameIdModel } from '@/models/name_id_model'
import { Field, Form, needed } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Nav } from '@/utils/navigation'
import { TpodRepository } from '../services/tpod_service'

/** Sends the form to somebody who is to fill it in. */
export class FormulirTpodControlller {
  /**
   * The order of these fields matters: listPenghargaan reads repository and form reads regions
   * while the object is still being built.
   */
  private readonly repository = new TpodRepository()
  readonly regions = new RegionChoice({ own: 'start', labels: { pangkalan: 'Pangkalan' } })
  readonly listPenghargaan = new Remote(this.repository.getPenghargaanRef)
  readonly form = new Form({
    ...this.regions.fields,
    nama: new Field('Nama', '', needed('Nama lengkap tidak boleh kosong')),
    nomor_whatsapp: new Field('No Whatsapp', ''),
    penghargaan_id: new Field<NameIdModel | undefined>(
      'Tanda Penghargaan',
      undefined,
      needed('Penghargaan tidak boleh kosong'),
    ),
  })

  kirimFormulir() {
    return runAction({
      form: this.form,
      run: () => {
        // Whatever is not named here counts as region, so a new personal field must be taken out
        // as well.
        const { nama, nomor_whatsapp, penghargaan_id, ...regions } = this.form.values
        const person = { nama, nomor_whatsapp, penghargaan_id: penghargaan_id?.id }
        return this.repository.tpodForm(regionIds(regions), person)
      },
      after: Nav.back,
      success: { message: 'Formulir berhasil dikirim', image: DirectoryAsset.check },
      failure: 'Gagal menyimpan data',
    })
  }
}
