import { DirectoryAsset } from '@/constants/directory_asset'
import { tapLightly } from '@/platform/haptics'
import { Field, Form, needed } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Nav } from '@/utils/navigation'
import { SoundUtils } from '@/utils/sound_utils'
import { SfhRepository } from '../services/sfh_repository'

/** How a course has ended for the member. */
export class HasilAkhirController {
  private readonly sfhRepository = new SfhRepository()
  /** The result of an earlier try would be news that is no longer true. */
  readonly hasilAkhir = new Remote(() => this.sfhRepository.cekKelususan(this.idKursus), { isOnce: true })

  constructor(private readonly idKursus: number) {}

  /** Back to where the member chooses what to do next. */
  kembali() {
    const before = Nav.opened().findLast(({ name }) => name === '/detail-modul-page' || name === '/sfh-modul-page')
    if (before) Nav.backTo(before.name)
    else Nav.replace('/sfh-modul-page', this.idKursus)
  }
}

/** What the member thinks of the course. */
export class EvaluasiController {
  private readonly sfhRepository = new SfhRepository()
  readonly form = new Form({
    poin: new Field('Beri Skor Evaluasi', 0),
    masukan: new Field('Beri Masukan', '', needed('Mohon isi masukkan')),
  })

  constructor(private readonly idKursus: number) {}

  async submitEvaluasi(kembali: () => void) {
    let isSent = false
    await runAction({
      form: this.form,
      run: () => this.sfhRepository.evaluasi({ kursus_id: this.idKursus, ...this.form.values }),
      after() {
        isSent = true
        SoundUtils.alertSuccess()
        tapLightly()
      },
      success: { message: 'Masukan dikirim', image: DirectoryAsset.success, isPrimary: true },
    })
    if (isSent) kembali()
  }
}
