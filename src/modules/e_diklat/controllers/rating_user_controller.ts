/*
 * Turns the templates of a rating into one small form each, and sends all scores together after a
 * confirmation. The kind of rating selects the wording and the flag of the session that tells
 * whether it has been given. That flag also settles the doubt when a submission ends without a
 * clear answer.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { UnsureError } from '@/services/repository/unanswered'
import { Field, Form, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { SavedOnce } from '@/state/saved_once'
import { Nav } from '@/utils/navigation'
import { type Rating, ratings, type Score, type TemplateModel } from '../models/rating_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

const itemOf = ({ id, asesmen }: TemplateModel) => {
  // A score of 0 means that none has been chosen yet; isAllDone relies on this.
  const fields = { skor: new Field(asesmen, 0), masukan: new Field('Beri Masukan', '', optional) }
  return { id, asesmen, fields, form: new Form(fields) }
}
export type RatedItem = ReturnType<typeof itemOf>

/** What a participant thinks of a session. It is said once. */
export class RatingUserController {
  private readonly repository = new EdiklatRepository()
  readonly items = new Remote(() => this.getItems(), { isOnce: true })
  private readonly saved: SavedOnce<Score[], number>

  constructor(
    private readonly rating: Rating,
    private readonly sesi: number,
  ) {
    // Both are called detached from the repository, so they must not need it as their caller.
    const { submitRating, getDesailSession } = this.repository
    const isGiven = async () => (await getDesailSession(sesi))[ratings[rating].isGiven]
    this.saved = new SavedOnce<Score[], number>(undefined, {
      // Only an unsure outcome is looked up. If the lookup fails too, it counts as not given and
      // the first error is thrown.
      create: (scores) =>
        submitRating(rating, sesi, scores).catch(async (error) => {
          // What has arrived closes the form: nobody could try again.
          if (!(error instanceof UnsureError) || !(await isGiven().catch(() => false))) throw error
        }),
      findNew: async () => ((await isGiven()) ? [sesi] : []),
    })
  }

  private async getItems() {
    return (await this.repository.getTemplateList(this.rating, this.sesi)).map(itemOf)
  }

  get forms() {
    return this.items.value?.map(({ form }) => form) ?? []
  }

  /** Whether everything has a score. */
  get isAllDone() {
    // Not done while nothing is loaded or the list is empty. Scores 4, 5 and 0 give false.
    const items = this.items.value ?? []
    return items.length > 0 && items.every(({ fields }) => fields.skor.value > 0)
  }

  submit() {
    const { question, success } = ratings[this.rating]
    const items = this.items.value ?? []
    return runAction({
      form: this.forms,
      confirm: { title: question, textButtonConfirm: 'Selesai', textButtonCancel: 'Batal' },
      // Each entry joins the template's id with its form's values, such as { id: 7, skor: 4,
      // masukan: 'Baik' }.
      run: () => this.saved.save(items.map(({ id, form }) => ({ id, ...form.values }))),
      after: Nav.back,
      success: () => this.saved.told({ message: success, image: DirectoryAsset.infoSuccess }),
    })
  }
}
