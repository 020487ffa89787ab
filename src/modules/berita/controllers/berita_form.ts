import { session } from '@/controllers/user_controller'
import { type HeldFile, heldFiles } from '@/models/file_model'
import { filesToSend } from '@/services/repository/download'
import { Field, Form, needed, optional } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { momentOf } from '@/utils/date_helper'
import { Validator } from '@/utils/validator'
import type { ManageBeritaModel } from '../models/manage_berita_model'
import { BeritaRepository, type WrittenBerita } from '../services/berita_repository'

/** Whether readers find an article, and whether it goes further, such as to the portal. */
export type Terbit = { isPublished: boolean; isFurther: boolean }
export const terbitOf = ({ is_published: isPublished, is_warta }: ManageBeritaModel): Terbit => ({
  isPublished,
  isFurther: isPublished && is_warta,
})

type Labels = { title: string; details: string; isEmpty: string }

/** In what an article is written, for the news desk and for the news of one headquarters. */
export const beritaForm = (labels: Labels) =>
  new Form({
    foto: new Field<HeldFile[]>('Thumbnail', [], needed('Upload thumbnail terlebih dahulu')),
    title: new Field(labels.title, '', Validator.emptyValidation),
    details: new Field(labels.details, '', needed(labels.isEmpty)),
    terbit: new Field<Terbit>('Terbitkan Berita', { isPublished: false, isFurther: false }, optional),
    /** The levels that a stored article is for, which nobody chooses. */
    tingkatan: new Field<number[]>('Tingkatan', [], optional),
  })
export type BeritaForm = ReturnType<typeof beritaForm>

const repository = new BeritaRepository()

/** Fills it with the article that is to be changed, if any. `terbitOf`: how far it has gone already. */
export async function fillWith(
  form: BeritaForm,
  id: number | undefined,
  terbitOf: (berita: ManageBeritaModel) => Terbit,
) {
  if (id === undefined) return true
  const berita = await repository.getDetailById(id)
  if (!berita) throw new Error('Berita tidak ditemukan')
  const { thumbnail, title, details } = berita
  form.fill({ foto: heldFiles(thumbnail), title, details, terbit: terbitOf(berita), tingkatan: tingkatanOf(berita) })
  return true
}

type Ways<V> = { create: (berita: V) => Promise<unknown>; edit: (id: number, berita: V) => Promise<unknown> }

/** No two articles have the same title: it tells whether one whose answer was lost has arrived. */
export const savedOnce = <V extends WrittenBerita>(id: number | undefined, ways: Ways<V>) =>
  new SavedOnce<V, number>(id, {
    ...ways,
    async findNew({ title }, since) {
      const found = await allPages((query) => repository.getListMyBerita(query), title.trim())
      const isIt = (berita: ManageBeritaModel) => isAsSent(berita, { title }) && momentOf(berita.created_at) >= since
      return found.filter(isIt).map(({ id }) => id)
    },
  })

/** From the lowest, as the back end numbers them: what profiles call them, and what articles do. */
const levels = ['pangkalan', 'kwarran', 'kwarcab', 'kwarda', 'dolvek']
const names = ['sekolah', 'kwarran', 'kwarcab', 'kwarda', 'nasional']

export const levelName = (level: number) => levels[level - 1] ?? ''

const tingkatanOf = ({ tingkatanWilayah, categories }: ManageBeritaModel) =>
  (tingkatanWilayah.length ? tingkatanWilayah : categories)
    .map(({ name }) => names.indexOf(name.toLowerCase()) + 1)
    .filter((level) => level > 0)

/** What both endpoints take. They keep no picture that does not come along. */
export async function writtenIn({ values }: BeritaForm): Promise<WrittenBerita> {
  const { foto, title, details, terbit, tingkatan } = values
  const [file] = await filesToSend(foto)
  const own = levels.indexOf(session().user?.hak_edit_tingkatan ?? '') + 1
  const wilayah = tingkatan.length ? tingkatan : [own || 1]
  return { title, details, 'wilayah_id[]': wilayah, is_published: Number(terbit.isPublished), foto: file }
}
