import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { known } from '@/models/profile_vantrel_model'
import { Field, Form, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { SavedOnce } from '@/state/saved_once'
import { asSearched } from '@/utils/input_formatters'
import { MessageUtils } from '@/utils/message_utils'
import { done, failed } from '../../controllers/deeds'
import { type KwardaModel, receiversOf, type SuratKeluarModel } from '../../models/surat_keluar_model'
import { office } from '../../office'
import { VadozaravRepository } from '../../services/vadozarav_repository'
import { rightsTo } from './detail_surat_keluar_controller'

type Chosen = { kwarda: KwardaModel[]; kwarcab: KwardaModel[] }
export type UnitLevel = 'kwarda' | 'kwarcab'

/** A unit without a clerk has nobody who would receive a letter. */
export const hasClerk = (unit: KwardaModel, level: UnitLevel) => unit[`user_${level}`].length > 0

const FINISHED = 'Surat selesai tanpa dikirim ke Dolvek, Kwarda, atau Kwarcab'
const unsent = {
  title: 'Apakah Anda yakin untuk menyelesaikan surat ini?',
  subTitle: 'Surat tidak akan dikirim ke Dolvek, Kwarda, atau Kwarcab',
  textButtonCancel: 'Batal',
}

/** To which headquarters a letter is sent. What was chosen stays while the letter is open. */
export class DitujukanController {
  private readonly repository = new VadozaravRepository()
  readonly kwarda = new Remote(this.repository.getLisKwarda)
  readonly kwarcab = new Remote(async () => {
    const all = await this.repository.getLisKwarcab()
    // Regions and branches write to the branches around them.
    const region = office().isKwartir && known(session().user?.propinsi_name)
    return region ? all.filter(({ kwarda }) => asSearched(kwarda) === asSearched(region)) : all
  })
  readonly form = new Form<Chosen>(
    {
      kwarda: new Field<KwardaModel[]>('Kwarda', [], optional),
      kwarcab: new Field<KwardaModel[]>('Kwarcab', [], optional),
    },
    { isFleeting: true },
  )
  /** The letter as the person has seen it, and as it is before and after it is sent: a colleague may be faster. */
  private shown?: SuratKeluarModel = undefined
  private found?: SuratKeluarModel = undefined
  /** After a lost answer the letter tells whether it has been sent: it has moved on, or has more receivers. */
  private readonly saved = new SavedOnce<Chosen & { isToDolvek: boolean }, string>(undefined, {
    create: async ({ isToDolvek, kwarda, kwarcab }) => {
      const { found, shown } = this
      // Nobody gets it from each of two clerks. Who sends it again has heard of the first time.
      this.shown = found
      if (found && shown && courseOf(found) !== courseOf(shown)) throw new Error(sentTo(found))
      await this.repository.saveDitujukan(this.id, isToDolvek, kwarda, kwarcab)
      this.found = undefined
    },
    wish: ({ isToDolvek, kwarda, kwarcab }) => [
      isToDolvek,
      ...[kwarda, kwarcab].map((units) => units.map(({ id }) => id)),
    ],
    findAll: async () => {
      this.found = await this.repository.getDetailSuratKeluar(this.id)
      return [courseOf(this.found)]
    },
  })

  constructor(private readonly id: string) {}

  /** What is chosen, in words. */
  summaryOf(level: UnitLevel) {
    const { value: chosen } = this.form.fields[level]
    const able = this[level].value?.filter((unit) => hasClerk(unit, level))
    if (chosen.length < 2) return chosen[0]?.[level]
    return chosen.length === able?.length ? `Semua ${level}` : `${chosen.length} ${level}`
  }

  onSaveDitujukan(surat: SuratKeluarModel, isToDolvek: boolean, after: () => void) {
    const { kwarda, kwarcab } = this.form.values
    const isSent = isToDolvek || kwarda.length + kwarcab.length > 0
    if (!isSent && !rightsTo(surat).mayFinish) return MessageUtils.failed('Pilih Kwarda atau Kwarcab terlebih dahulu')
    return runAction({
      form: this.form,
      confirm: isSent ? undefined : unsent,
      run: () => {
        this.shown ??= surat
        return this.saved.save({ ...this.form.values, isToDolvek })
      },
      after,
      success: () => {
        this.shown = undefined
        const told = this.saved.close(done(isSent ? 'Kirim Surat Berhasil' : FINISHED))
        return this.found ? { message: sentTo(this.found), image: DirectoryAsset.infoYellow } : told
      },
      failure: failed,
    })
  }
}

const courseOf = (surat: SuratKeluarModel) => `${surat.posisi} ${receiversOf(surat)}`
const sentTo = (surat: SuratKeluarModel) => {
  const receivers = receiversOf(surat)
  return receivers.length ? `Surat sudah dikirim ke ${receivers.join(', ')}` : FINISHED
}
