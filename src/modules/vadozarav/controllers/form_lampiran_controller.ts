/*
 * Holds the form for an archive entry of one memo and sends it through SavedOnce, which gets both
 * the way to create an entry and the way to find it again among those already filed. The page
 * closes after a successful save.
 */
import { type HeldFile, isPicked } from '@/models/file_model'
import { Field, Form, needed } from '@/state/form'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { Nav } from '@/utils/navigation'
import { VadozaravRepository } from '../services/vadozarav_repository'

type Isian = { nama: string; no_nota: string; deskripsi: string; lampirans: HeldFile[] }

/** Files documents with a finished memo. */
export class FormLampiranController {
  private readonly repository = new VadozaravRepository()
  readonly form = new Form<Isian>({
    nama: new Field('Nama', ''),
    no_nota: new Field('Nomor Nota', ''),
    deskripsi: new Field('Deskripsi', ''),
    lampirans: new Field<HeldFile[]>('Unggah Foto', [], needed('File tidak boleh kosong')),
  })
  /**
   * These functions read this.id when they are called, not while the field is set up, so they may
   * stand above the constructor.
   */
  private readonly saved = new SavedOnce<Isian, number>(undefined, {
    create: ({ lampirans, ...texts }) =>
      this.repository.addLampiranNota(this.id, { ...texts, lampirans: lampirans.filter(isPicked) }),
    wish: ({ nama }) => nama,
    // An entry is recognised by its three texts alone; the files play no part in the comparison.
    findAll: async ({ nama, no_nota, deskripsi }) => {
      const entries = await this.repository.getListArsipNota(this.id)
      return entries.filter((entry) => isAsSent(entry, { nama, no_nota, deskripsi })).map(({ id }) => id)
    },
  })

  constructor(private readonly id: string) {}

  addLampiran() {
    return runAction({
      form: this.form,
      run: () => this.saved.save(this.form.values),
      after: Nav.back,
      success: () => this.saved.told('Lampiran arsip nota berhasil ditambah'),
    })
  }
}
