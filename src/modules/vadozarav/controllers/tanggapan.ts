import type { HeldFile } from '@/models/file_model'
import { isPicked } from '@/models/file_model'
import { Field, Form, needed, optional } from '@/state/form'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import type { Catatan } from '../models/letter_parts'
import { ownRoles } from '../office'
import type { Answer } from '../services/vadozarav_repository'

/** What has been written to a letter or memo, and whether this person is still asked to respond. */
type Given = { notes: Catatan[]; can_tanggapan: boolean }
type Written = { tanggapan: string; gambar: HeldFile[]; isBack: boolean }

/** A response to a letter or memo. Nobody can take it back, so it is given once. */
export class Tanggapan {
  readonly form = new Form<Written>({
    tanggapan: new Field('Tanggapan', '', needed('Form tidak boleh kosong')),
    gambar: new Field<HeldFile[]>('Gambar', [], optional),
    isBack: new Field('Kembalikan Ke Sekretaris Kwarda', false, optional),
  })
  private readonly saved: SavedOnce<Written, number>

  constructor(give: (answer: Answer, isBack: boolean) => Promise<unknown>, getGiven: () => Promise<Given>) {
    this.saved = new SavedOnce<Written, number>(undefined, {
      create: ({ tanggapan: catatan, gambar, isBack }) => give({ catatan, file: gambar.find(isPicked) }, isBack),
      async findNew({ tanggapan: catatan }, since) {
        const { notes, can_tanggapan } = await getGiven()
        // A colleague may have answered in the same words.
        const isMeant = (note: Catatan) =>
          note.is_tanggapan &&
          (note.created_at ?? 0) >= since &&
          isAsSent(note, { catatan }) &&
          (!can_tanggapan || isByOwnRole(note))
        return notes.some(isMeant) ? [1] : []
      },
    })
  }

  send = () => this.saved.save(this.form.values)
  told = () => this.saved.told()
}

/** Behind the role stands the name of the person. */
const isByOwnRole = ({ role = '', nama_jabatan = '' }: Catatan) =>
  ownRoles().some((own) => own && [role, nama_jabatan].some((by) => by.toLowerCase().startsWith(own.toLowerCase())))
