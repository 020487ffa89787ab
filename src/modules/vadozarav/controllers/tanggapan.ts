import type { HeldFile } from '@/models/file_model'
import { isPicked } from '@/models/file_model'
import { Field, Form, needed, optional } from '@/state/form'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import type { Catatan } from '../models/letter_parts'
import type { Answer } from '../services/vadozarav_repository'

type Written = { tanggapan: string; gambar: HeldFile[]; isBack: boolean }

/** A response to a letter or memo. Nobody can take it back, so it is given once. */
export class Tanggapan {
  readonly form = new Form<Written>({
    tanggapan: new Field('Tanggapan', '', needed('Form tidak boleh kosong')),
    gambar: new Field<HeldFile[]>('Gambar', [], optional),
    isBack: new Field('Kembalikan Ke Sekretaris Kwarda', false, optional),
  })
  private readonly saved: SavedOnce<Written, number>

  constructor(give: (answer: Answer, isBack: boolean) => Promise<unknown>, getNotes: () => Promise<Catatan[]>) {
    this.saved = new SavedOnce<Written, number>(undefined, {
      create: ({ tanggapan: catatan, gambar, isBack }) => give({ catatan, file: gambar.find(isPicked) }, isBack),
      async find({ tanggapan: catatan }, since) {
        const isMeant = (note: Catatan) =>
          note.is_tanggapan && (note.created_at ?? 0) >= since && isAsSent(note, { catatan })
        return (await getNotes()).some(isMeant) ? 1 : undefined
      },
    })
  }

  send = () => this.saved.save(this.form.values)
  told = () => this.saved.told()
}
