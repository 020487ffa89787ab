/*
 * Runs the form in which a member writes pairs of question and answer for a quiz. The choices come
 * from Remotes, and the quizzes depend on the chosen subject. Each pair has a Form of its own
 * inside the soal field, so validation and the check for changes have to look at both levels. With
 * an id, setValue loads the proposal into the form and send updates it; without one, send goes
 * through SavedOnce, which gets a way to find a proposal that was already stored.
 */
import { GameRepository } from '@/modules/game/services/game_repository'
import { Field, Form, needed } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { SavedOnce } from '@/state/saved_once'
import { momentOf } from '@/utils/date_helper'
import { DialogUtils } from '@/utils/dialog_utils'
import { Nav } from '@/utils/navigation'
import { holds } from '@/utils/permissions_utils'
import type { ItemRekomendasiSoalModel, RekomendasiSoal } from '../models/item_rekomendasi_soal_model'
import { RekomendasiSoalRepository, type WrittenSoal } from '../services/rekomendasi_soal_repository'

type Choice = { id: string; name?: string }
/** A question with its answer. The number tells it from the others while both are empty. */
export type Pair = { id: number; form: Form<RekomendasiSoal> }

/**
 * Spaces alone count as blank, but one filled half is enough to make the pair worth a question
 * before it is removed.
 */
const isBlank = ({ form: { values } }: Pair) => !`${values.pernyataan_soal}${values.jawaban_soal}`.trim()

/** Proposes questions for a quiz, or with an id changes those that were proposed. */
export class FormSoalController {
  private readonly repository = new RekomendasiSoalRepository()
  private readonly gameRepository = new GameRepository()
  readonly kategori = new Remote(this.gameRepository.getCategoryReferensi)
  readonly tingkatan = new Remote(this.repository.getFilterTingkatan)
  /** The quizzes of the chosen subject. */
  readonly kuis = new Remote(() => this.getListKategori(), { isOnce: true })
  /**
   * tingkatan is the one choice without a needed check: left open, it is sent as an empty string.
   */
  readonly form = new Form({
    kategori: new Field<Choice | undefined>(
      'Kategori Pelajaran',
      undefined,
      needed('Kategori pelajaran tidak boleh kosong'),
    ),
    kuis: new Field<Choice | undefined>('Kategori Soal', undefined, needed('Kategori soal tidak boleh kosong')),
    tingkatan: new Field<Choice | undefined>('Tingkatan', undefined),
    soal: new Field<Pair[]>('Soal', []),
  })
  /** Holds the form back until it has what was proposed. */
  readonly isi = new Remote(() => this.setValue(), { isOnce: true })
  private readonly saved

  constructor(private readonly id?: string) {
    // These can be taken off the repository because they are arrow functions that keep its this;
    // as ordinary methods they would lose it.
    const { saveRekomendasiSoal, editRekomendasiSoal, getRekomendasiSoal } = this.repository
    this.saved = new SavedOnce<WrittenSoal, string>(undefined, {
      create: saveRekomendasiSoal,
      // Whoever may only propose finds the first one as it was sent.
      edit: holds('update-game-rekomendasi-soal') ? editRekomendasiSoal : undefined,
      // Quiz and first question stand for the whole proposal; a change in a later question leaves
      // the wish the same.
      wish: ({ kuis, soal }) => [kuis, soal[0]?.pernyataan_soal],
      async findNew({ soal }, since) {
        // Looks through all pages of the member's proposals for those created at or after since
        // whose first question matches apart from outer spaces. It answers _id, the key that
        // changes go by.
        const own = await allPages(getRekomendasiSoal)
        const isIt = ({ rekomendasi_soal, created_at = '' }: ItemRekomendasiSoalModel) =>
          momentOf(created_at) >= since &&
          rekomendasi_soal[0]?.pernyataan_soal.trim() === soal[0]?.pernyataan_soal.trim()
        return own.filter(isIt).map(({ _id }) => _id)
      },
    })
  }

  /** The pairs as texts: their forms are gone with the app. */
  get written() {
    const { soal } = this.form.fields
    // The field notices pairs added or removed, but typing happens in the form of a pair, so both
    // are asked.
    const isChanged = soal.isChanged || soal.value.some(({ form }) => form.isChanged)
    return isChanged ? { soal: soal.value.map(({ form }) => form.values) } : undefined
  }
  resume({ soal }: { soal: RekomendasiSoal[] }) {
    // Emptied first, so that resumed pairs replace the present ones and their ids start at 1
    // again.
    this.form.fields.soal.value = []
    for (const one of soal) this.addSoal(one)
  }

  chooseKategori() {
    // The old quiz belongs to the former subject. The new subject must already be in the field, as
    // the reload reads it from there.
    this.form.fields.kuis.reset()
    this.kuis.value = undefined
    this.kuis.reload()
  }

  addSoal(soal: RekomendasiSoal = { pernyataan_soal: '', jawaban_soal: '' }) {
    const { soal: field } = this.form.fields
    // One above the highest id in use: 1 and 3 give 4, where counting the pairs would give 3 a
    // second time. An empty list gives 1.
    const id = Math.max(0, ...field.value.map((pair) => pair.id)) + 1
    // Looked up at each validation, because removals shift the places: with the first of three
    // pairs gone, id 3 is reported as "Soal ke 2 kosong".
    const place = () => field.value.findIndex((pair) => pair.id === id) + 1
    const inPlace = (what: string) => (value: string) => (value.trim() ? undefined : `${what} ke ${place()} kosong`)
    const form = new Form<RekomendasiSoal>({
      pernyataan_soal: new Field('Pertanyaan', '', inPlace('Soal')),
      jawaban_soal: new Field('Jawaban', '', inPlace('Jawaban')),
    })
    form.fill(soal)
    field.set([...field.value, { id, form }])
  }

  async removeSoal(pair: Pair) {
    if (!isBlank(pair) && !(await DialogUtils.showConfirmDialog({ title: 'Hapus soal ini?', isRed: true }))) return
    const { soal } = this.form.fields
    pair.form.keep()
    soal.set(soal.value.filter(({ id }) => id !== pair.id))
  }

  submit() {
    // The forms of the pairs are listed beside the main one so that their empty fields are checked
    // too. Only a change asks for the update permission.
    return runAction({
      form: [this.form, ...this.form.fields.soal.value.map(({ form }) => form)],
      permission: this.id ? 'update-game-rekomendasi-soal' : undefined,
      run: this.send,
      after: Nav.back,
      // The page below may show the accepted ones, where this is not to be seen.
      success: () => this.saved.told('Soal berhasil disimpan'),
    })
  }

  private async send() {
    const { kategori, kuis, tingkatan, soal } = this.form.values
    const written = {
      kategori: kategori?.id ?? '',
      kuis: kuis?.id ?? '',
      tingkatan: tingkatan?.id ?? '',
      soal: soal.map(({ form }) => form.values),
    }
    // A loaded proposal is updated directly by its _id; a new one has null in isi and goes to
    // SavedOnce.
    const edited = this.isi.value?._id
    if (edited) await this.repository.editRekomendasiSoal(edited, written)
    else await this.saved.save(written)
  }

  private async getListKategori(): Promise<Choice[]> {
    const { kategori } = this.form.fields
    // Without a subject there is nothing to ask the server for, so the list is simply empty.
    if (!kategori.value) return []
    const { id } = kategori.value
    const all = await allPages((query) => this.gameRepository.getCategoryGame(id, query))
    return all.map(({ id, title }) => ({ id, name: title }))
  }

  /** What is no longer listed keeps the name that it had. */
  private async setValue() {
    if (!this.id) return null
    const item = await this.repository.findRekomendasiSoal(this.id)
    const { kategori, game_header, golongan, tingkatan_id, rekomendasi_soal } = item
    this.form.fill({
      kategori: kategori && { id: kategori.id, name: kategori.description },
      kuis: game_header && { id: game_header.id, name: game_header.title },
      tingkatan: tingkatan_id ? { id: tingkatan_id, name: golongan?.name } : undefined,
    })
    const { soal } = this.form.fields
    // Pairs that were resumed or typed while this was loading win over the proposed ones. The item
    // is still returned, since send needs its _id.
    if (soal.isChanged) return item
    for (const one of rekomendasi_soal) this.addSoal(one)
    // Comes after the adding, so that the loaded pairs become the starting point and written does
    // not take them for changes.
    soal.keep()
    return item
  }
}
