import { KegiatanRepository } from '@/modules/giat_vantrel/services/kegiatan_repository'
import { camelcaseTitle } from '@/utils/extention_utils'
import { Field, Form, optional } from '@/utils/form'
import { Nav } from '@/utils/navigation'
import { Remote } from '@/utils/remote'
import { runAction } from '@/utils/run_action'

/** What somebody answers who takes part in an activity. `userId` names another participant, for those who run it. */
export class FormulirController {
  private readonly repository = new KegiatanRepository()
  readonly form = new Remote(() => this.load(), { isOnce: true })

  constructor(
    private readonly feedKey: string,
    private readonly userId?: string,
  ) {}

  ikuti() {
    const { form, feedKey, userId } = this
    if (!form.value?.isValid()) return
    const { values } = form.value
    return runAction({
      confirm: userId ? undefined : 'Apakah Anda yakin ingin mengikuti kegiatan ini?',
      run: () => this.repository.ikutiKegiatan(feedKey, true, values, userId),
      after: Nav.back,
      success: userId ? 'Formulir disimpan' : 'Anda mengikuti kegiatan ini',
    })
  }

  private async load() {
    const { feedKey, userId, repository } = this
    const [{ formulir }, all] = await Promise.all([
      repository.getDetailKegiatan(feedKey),
      userId ? repository.getDaftarPesertaKegiatan(feedKey, userId) : [],
    ])
    const answers = all.find((user) => user.userId === userId)?.formulir ?? {}
    const fields = formulir.map((question) => [
      question,
      new Field(camelcaseTitle(question), `${answers[question] ?? ''}`),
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
    if (!form.isValid()) return
    const questions = form.values.pertanyaan.split('\n').map((line) => line.trim())
    return runAction({
      run: () => this.repository.simpanFormulir(feedKey, [...new Set(questions)].filter(Boolean)),
      after: Nav.back,
      success: 'Formulir disimpan',
    })
  }

  private async load() {
    const { formulir } = await this.repository.getDetailKegiatan(this.feedKey)
    this.form.fill({ pertanyaan: formulir.join('\n') })
    return true
  }
}
