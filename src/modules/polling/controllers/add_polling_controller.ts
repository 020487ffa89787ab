/*
 * Holds the form of a poll and saves it, as a new poll or, with a key, as a change. For a stored
 * poll `polling` loads the record and fills the form from it, and `hasVotes` reads that record to
 * lock question and options. A save first loads the record again, since votes may have come in,
 * then builds what is sent and passes it to `SavedOnce`. That gets the functions to create, to
 * edit and to look for a new poll among the person's own.
 */
import type { HeldFile } from '@/models/file_model'
import { posts } from '@/posts/controllers/posts_controller'
import { filesToSend, withoutArrived } from '@/services/repository/download'
import { Field, Form, needed, optional } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { momentOf } from '@/utils/date_helper'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import type { PollingModel } from '../models/polling_model'
import { PollingRepository, type WrittenPolling } from '../services/polling_repository'

/** How long a poll can last, as the back end names it. */
export const lengths = [
  { id: '2 hour', name: '2 Jam' },
  { id: '6 hour', name: '6 Jam' },
  { id: '8 hour', name: '8 Jam' },
  { id: '1 day', name: '1 hari' },
  { id: '2 day', name: '2 hari' },
  { id: 'custom', name: 'Custom' },
]
/**
 * `id` becomes part of the length that is sent, as in "12 day". `most` is the highest number
 * allowed, and `tooMany` the message above it.
 */
export const units = [
  { id: 'hour', name: 'Jam', most: 24, tooMany: 'Tidak boleh melebihi 24 jam' },
  { id: 'day', name: 'Hari', most: 365, tooMany: 'Tidak boleh melebihi 365 Hari' },
]
const CUSTOM = 'custom'

/**
 * Counts filled options when the form is checked, but lines, blank or not, when one is removed.
 */
const FEWEST = 2

/** A new poll, or with a key the one that is changed. */
export class AddPollingController {
  private readonly pollingRepository = new PollingRepository()
  /**
   * The form starts with three lines, of which two must hold more than spaces: "Ya" with two blank
   * lines is refused. `count` calls its check through an arrow, because that check reads the
   * finished form.
   */
  readonly form = new Form({
    images: new Field<HeldFile[]>('Thumbnail', [], needed('Upload Thumbnail terlebih dahulu')),
    title: new Field('Nama Polling', '', needed('Masukkan Nama Polling terlebih dahulu')),
    description: new Field('Deskripsi Polling', '', needed('Masukkan Deskripsi terlebih dahulu')),
    length: new Field('Waktu Berakhir', '', optional),
    count: new Field('Custom Waktu Berakhir', '', (count) => this.checkCount(count)),
    unit: new Field('Satuan Waktu', units[0]),
    pertanyaan: new Field('Pertanyaan Polling', '', needed('Masukkan Pertanyaan terlebih dahulu')),
    options: new Field('Pilihan', ['', '', ''], (options) =>
      options.filter((option) => option.trim()).length < FEWEST ? 'Masukkan minimal 2 pilihan' : undefined,
    ),
  })
  /** Holds the form back until it has what is stored. Null for a new poll. */
  readonly polling = new Remote(() => this.initDataForEdit())
  private readonly saved

  constructor(private readonly key?: string) {
    // Only a new poll starts with a length. A stored one gets its own when the form is filled.
    if (!key) this.form.fields.length.reset('2 hour')
    const { postPolling: create, editPolling: edit, getListMyPolling } = this.pollingRepository
    this.saved = new SavedOnce<WrittenPolling, string>(key, {
      create,
      edit,
      // Takes only polls with the title just sent that were created at `since` or later, so an
      // older poll of the same name is not mistaken for the new one. All pages are read before the
      // search.
      async findNew({ title }, since) {
        const own = await allPages(getListMyPolling)
        const isIt = (polling: PollingModel) => isAsSent(polling, { title }) && momentOf(polling.createdAt) >= since
        return own.filter(isIt).map(({ key }) => key)
      },
    })
  }

  get isCustom() {
    return this.form.fields.length.value === CUSTOM
  }
  /** Nobody changes a question that others have answered. */
  get hasVotes() {
    // False as well for a new poll, whose record is null, and while a stored one is still loading.
    return !!this.polling.value?.total_count
  }

  /** A second tap leaves the end of a stored poll where it is. */
  chooseLength(length: string) {
    const { fields } = this.form
    // A new poll has no key, so a second tap there keeps the length. The number and the unit adapt
    // afterwards, as the check of the number applies to the custom length alone.
    fields.length.set(this.key && fields.length.value === length ? '' : length)
    fields.count.adapt()
    fields.unit.adapt()
  }

  tambahForm() {
    const { options } = this.form.fields
    options.value = [...options.value, '']
  }
  change(place: number, text: string) {
    const { options } = this.form.fields
    options.set(options.value.map((option, index) => (index === place ? text : option)))
  }
  remove(place: number) {
    const { options } = this.form.fields
    if (this.hasVotes) return MessageUtils.general('Perubahan tidak dapat dilakukan')
    // From three lines one can go; at two the tap only brings the message.
    if (options.value.length === FEWEST) return MessageUtils.general('Pilihan minimal 2')
    options.set(options.value.filter((_, index) => index !== place))
  }

  submitButton() {
    return runAction({
      form: this.form,
      permission: 'post-polling',
      run: this.save,
      after: Nav.back,
      failure: ({ message }) => `Gagal menyimpan polling\n${message}`,
    })
  }

  private async save() {
    // Has to come before the values are read, as it can change the form or stop the save by
    // throwing.
    await this.renew()
    const { images, title, description, length, count, unit, pertanyaan, options } = this.form.values
    // A custom "05" with the unit day is sent as "5 day"; the other lengths are already in that
    // form. With votes the question is left undefined, so the save carries no change to it.
    return this.saved.save({
      title,
      description,
      waktu_selesai: length === CUSTOM ? `${Number(count)} ${unit?.id}` : length,
      question: this.hasVotes ? undefined : { pertanyaan, options },
      images: await filesToSend(images),
    })
  }

  /** The first vote may have come in while the poll was being changed. */
  private async renew() {
    if (!this.key) return
    const { pertanyaan, options } = this.form.fields
    // Must be worked out before the reload, which replaces the record behind `hasVotes` and fills
    // the form anew.
    const isOther = !this.hasVotes && (pertanyaan.isChanged || options.isChanged)
    await this.form.renew(async () => {
      this.polling.value = await this.initDataForEdit()
    }, withoutArrived)
    const { value } = this.polling
    // Goes on only if the question or the options were changed and the first vote came in
    // meanwhile. Both are put back to what is stored, and the error ends this save. On the next
    // try `hasVotes` is already true, so the remaining changes can be saved.
    if (!isOther || !this.hasVotes || !value) return
    pertanyaan.reset(value.pertanyaan)
    options.reset(value.polling.map(({ answer }) => answer))
    throw new Error('Sudah ada yang memilih, sehingga pertanyaan dan pilihan tidak dapat diubah lagi')
  }

  private checkCount(count: string): string | undefined {
    if (!this.isCustom) return
    const { unit } = this.form.values
    // An empty number and 0 are refused alike, as both convert to 0. The limit itself is allowed:
    // 24 hours pass, 25 do not.
    if (!Number(count)) return 'Masukkan waktu berakhir'
    if (unit && Number(count) > unit.most) return unit.tooMany
  }

  private async initDataForEdit() {
    if (!this.key) return null
    const polling = await this.pollingRepository.getDetaillPolling(this.key)
    if (!polling) throw new Error('Polling tidak ditemukan')
    // Awaited before the form is filled, so if it rejects, nothing of the poll gets into the form.
    await posts().refuseOthers(polling)
    const { imagePath, title, description, pertanyaan, waktu_input } = polling
    const images = imagePath.map((file) => ({ file }))
    const options = polling.polling.map(({ answer }) => answer)
    this.form.fill({ images, title, description, pertanyaan, options, ...lengthIn(waktu_input) })
    return polling
  }
}

/** What the form shows of a length such as "12 day". */
function lengthIn(waktu_input?: string) {
  // A length that has a tile, such as "2 day", selects that tile. "12 day" has none and becomes
  // the custom length with "12" and the unit day. A unit that is not in `units` comes out
  // undefined.
  if (!waktu_input || lengths.some(({ id }) => id === waktu_input)) return { length: waktu_input }
  const [count, unit] = waktu_input.split(' ')
  return { length: CUSTOM, count, unit: units.find(({ id }) => id === unit) }
}
