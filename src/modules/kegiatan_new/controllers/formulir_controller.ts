import { detailOf, ikutiKegiatan, untukPengelola } from '@/modules/giat_vantrel/controllers/ikut_kegiatan_controller'
import { KegiatanRepository } from '@/modules/giat_vantrel/services/kegiatan_repository'
import { Field, Form, optional } from '@/state/form'
import { mergeRows } from '@/state/merged_rows'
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
    if (!userId) return ikutiKegiatan(feedKey, this.getJawaban, { form: form.value, after: Nav.back })
    return runAction({
      form: form.value,
      run: async () => {
        // Colleagues may have changed another answer, and the participant may have left.
        await this.peserta.semua.reload()
        await form.value?.renew(async () => form.value?.fill((await this.load()).values))
        return this.repository.ikutiKegiatan(feedKey, true, { ...this.answers, ...this.changed }, userId)
      },
      after: Nav.back,
      success: 'Formulir disimpan',
    })
  }

  /** Organisers may ask something more meanwhile, such as what somebody must not eat. */
  private getJawaban(pertanyaan: string[]) {
    const { fields = {}, values = {} } = this.form.value ?? {}
    const added = pertanyaan.filter((question) => !(question in fields))
    if (!added.length) return values
    this.form.value = new Form({ ...fields, ...this.fieldsFor(added) })
    throw new Error('Ada pertanyaan baru. Silakan jawab dulu')
  }

  /** The others stay as they are stored: an answer may be more than a text. */
  private get changed() {
    const answers = Object.entries(this.form.value?.values ?? {})
    return Object.fromEntries(answers.filter(([question, answer]) => answer !== this.textOf(question)))
  }
  private textOf(question: string) {
    return `${this.answers[question] ?? ''}`
  }

  private get peserta() {
    return Controllers.find(PesertaKegiatanController, this.feedKey)
  }

  private async load() {
    const { feedKey, userId } = this
    const [{ formulir }, all] = await Promise.all([detailOf(feedKey), userId ? this.peserta.ambil() : []])
    const peserta = all.find((user) => user.userId === userId)
    if (userId && !peserta) throw new Error('Peserta tidak ditemukan')
    this.answers = peserta?.formulir ?? {}
    return new Form(this.fieldsFor(formulir))
  }
  private fieldsFor(questions: string[]): Record<string, Field<string>> {
    // Who corrects an answer of somebody else does not have to make up those to later questions.
    const check = this.userId ? optional : undefined
    const fieldFor = (question: string) => new Field(camelcaseTitle(question), this.textOf(question), check)
    return Object.fromEntries(questions.map((question) => [question, fieldFor(question)]))
  }
}

/** The questions themselves, a line each. */
export class FormKegiatanController {
  private readonly repository = new KegiatanRepository()
  readonly isi = new Remote(() => this.load())
  readonly form = new Form({ pertanyaan: new Field('Pertanyaan', '', optional) })

  /** As they were when the form was opened: others may have added some since. */
  private questions: string[] = []
  /** What may have been saved without an answer. */
  private sent?: string[] = undefined

  constructor(private readonly feedKey: string) {}

  simpan() {
    const { form, feedKey } = this
    return runAction({
      form,
      run: async () => {
        const lines = form.values.pertanyaan.split('\n').map((line) => line.trim())
        const own = [...new Set(lines)].filter(Boolean)
        const { formulir } = await detailOf(feedKey)
        const questions = mergeRows(own, this.questions, formulir, this.sent)
        this.sent = own
        await this.repository.simpanFormulir(feedKey, questions)
      },
      after: Nav.back,
      success: 'Formulir disimpan',
    })
  }

  private async load() {
    await untukPengelola(this.feedKey)
    const { formulir } = await detailOf(this.feedKey)
    this.questions = formulir
    this.form.fill({ pertanyaan: formulir.join('\n') })
    return true
  }
}
