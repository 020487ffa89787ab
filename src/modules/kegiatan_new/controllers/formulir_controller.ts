import { detailOf, ikutiKegiatan, untukPengelola } from '@/modules/giat_vantrel/controllers/ikut_kegiatan_controller'
import { KegiatanRepository } from '@/modules/giat_vantrel/services/kegiatan_repository'
import { Field, Form, optional } from '@/state/form'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { camelcaseTitle } from '@/utils/extention_utils'
import { Nav } from '@/utils/navigation'
import { PesertaKegiatanController } from './peserta_kegiatan_controller'

/** What somebody answers who takes part in an activity. `userId` names another participant, for those who run it. */
export class FormulirController {
  private readonly repository = new KegiatanRepository()
  readonly form = new Remote(() => this.load(), { isOnce: true })
  /** Those to questions that are no longer asked stay, too. */
  private answers: Record<string, unknown> = {}

  constructor(
    private readonly feedKey: string,
    private readonly userId?: string,
  ) {}

  ikuti() {
    const { form, feedKey, userId } = this
    if (!form.value) return
    const jawaban = form.value.values
    if (!userId) return ikutiKegiatan(feedKey, jawaban, { form: form.value, after: Nav.back })
    return runAction({
      form: form.value,
      run: () => this.repository.ikutiKegiatan(feedKey, true, { ...this.answers, ...jawaban }, userId),
      after: Nav.back,
      success: 'Formulir disimpan',
    })
  }

  private async load() {
    const { feedKey, userId } = this
    const [{ formulir }, all] = await Promise.all([
      detailOf(feedKey),
      userId ? Controllers.find(PesertaKegiatanController, feedKey).ambil() : [],
    ])
    this.answers = all.find((user) => user.userId === userId)?.formulir ?? {}
    const fields = formulir.map((question) => [
      question,
      new Field(camelcaseTitle(question), `${this.answers[question] ?? ''}`),
    ])
    return new Form<Record<string, string>>(Object.fromEntries(fields))
  }
}

/** The questions themselves, a line each. */
export class FormKegiatanController {
  private readonly repository = new KegiatanRepository()
  readonly isi = new Remote(() => this.load())
  readonly form = new Form({ pertanyaan: new Field('Pertanyaan', '', optional) })

  constructor(private readonly feedKey: string) {}

  simpan() {
    const { form, feedKey } = this
    const questions = form.values.pertanyaan.split('\n').map((line) => line.trim())
    return runAction({
      form,
      run: () => this.repository.simpanFormulir(feedKey, [...new Set(questions)].filter(Boolean)),
      after: Nav.back,
      success: 'Formulir disimpan',
    })
  }

  private async load() {
    await untukPengelola(this.feedKey)
    const { formulir } = await detailOf(this.feedKey)
    this.form.fill({ pertanyaan: formulir.join('\n') })
    return true
  }
}
