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
  private readonly repository = new TpodRepository()
  readonly regions = new RegionChoice({ own: 'start', labels: { pangkalan: 'Pangkalan' } })
  readonly listPenghargaan = new Remote(this.repository.getPenghargaanRef)
  readonly form = new Form({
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
        const { kwarda, kwarcab, kwarran, pangkalan } = this.regions.fields
        const { penghargaan_id, ...person } = this.form.values
        const region = regionIds({
          kwarda: kwarda.value,
          kwarcab: kwarcab.value,
          kwarran: kwarran.value,
          pangkalan: pangkalan.value,
        })
        return this.repository.tpodForm(region, { ...person, penghargaan_id: penghargaan_id?.id })
      },
      after: Nav.back,
      success: { message: 'Formulir berhasil dikirim', image: DirectoryAsset.check },
      failure: 'Gagal menyimpan data',
    })
  }
}
