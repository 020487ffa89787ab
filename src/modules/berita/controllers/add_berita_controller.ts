/*
 * Creates or changes an article. The constructor picks the way of saving by id, isi fills the form
 * from what is stored, and onSaveBerita asks, saves and goes back. The stored article is looked at
 * twice, on opening and again just before saving, since it may be settled in between.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { doubtShown } from '@/state/shown'
import { Nav } from '@/utils/navigation'
import { sorry } from '@/utils/sorry'
import { BeritaRepository } from '../services/berita_repository'
import { beritaForm, fillWith, savedOnce, terbitOf, writtenIn } from './berita_form'
import { APPROVED, ask, done, isNationalEditor, isSettled } from './news_desk'

const DRAFT = 0
const SUBMITTED = 2

export const SETTLED = 'Berita ini sudah disetujui dan tidak dapat diubah lagi'

const questions = {
  create: 'Apakah yakin ingin menyimpan berita ini?',
  draft: 'Apakah yakin ingin menyimpan berita ini sebagai draf?',
  edit: 'Apakah yakin ingin menyimpan perubahan berita ini?',
}
const titleUsed = {
  message: 'Judul berita telah digunakan',
  subTitle: 'Coba gunakan judul lain untuk menghindari duplikasi',
  image: DirectoryAsset.closeBulk,
}

/** A new article, or with an id the one that is changed. */
export class AddBeritaController {
  readonly form = beritaForm({
    title: 'Judul Berita',
    details: 'Konten Berita',
    isEmpty: 'Isi konten berita terlebih dahulu',
  })
  /** Holds the form back until it has what is stored. Tells whether that can still be changed. */
  readonly isi = new Remote(() => this.load())
  private readonly saved

  constructor(private readonly id?: number) {
    // One repository call of the two is used, depending on the id; savedOnce gets both.
    const { createBerita: create, editBerita: edit } = new BeritaRepository()
    this.saved = savedOnce(id, { create, edit })
  }

  /** `isDraft`: nobody is asked to approve it yet. */
  onSaveBerita(isDraft = false) {
    // With an id the question is about the changes, even when they are saved as a draft.
    const question = this.id ? questions.edit : isDraft ? questions.draft : questions.create
    return runAction({
      form: this.form,
      confirm: ask(question),
      run: () => this.saveBerita(isDraft),
      after: Nav.back,
      success: done('Berhasil menyimpan berita'),
      // A message containing 'isian tidak valid' is shown as a title already in use; other errors
      // go through sorry.
      failure: (error) => (error.message.includes('isian tidak valid') ? titleUsed : sorry(error)),
    })
  }

  private async saveBerita(isDraft: boolean) {
    // Loads again before anything is sent. If the article has been settled meanwhile, the error
    // stops the save before writtenIn and the repository are reached.
    await this.form.renew(async () => {
      if (!(await this.load())) throw new Error(SETTLED)
    })
    const berita = await writtenIn(this.form)
    // The switch becomes a number for the back end: true gives 1, false gives 0.
    const is_warta = Number(this.form.values.terbit.isFurther)
    // The draft comes first, so even a national editor's draft gets 0. Otherwise a national
    // editor's article is approved at once and anybody else's is submitted with 2.
    const status = isDraft ? DRAFT : isNationalEditor() ? APPROVED : SUBMITTED
    return this.saved.save({ ...berita, is_warta, status })
  }

  private async load() {
    // Stays true unless fillWith hands over a stored article that is settled.
    let mayChange = true
    await fillWith(this.form, this.id, (berita) => {
      mayChange = !isSettled(berita)
      // The page below does not say so yet.
      if (!mayChange) doubtShown()
      return terbitOf(berita)
    })
    return mayChange
  }
}
