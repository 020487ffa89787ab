/*
 * Builds the form for a new memo, sends it and goes on to the page of the stored memo. `load`
 * fetches the reference lists first, because the choices of the form are built from them, and
 * keeps them for the dropdowns. `onCreate` gives the values to `saved`, which has one function to
 * create the memo and another to recognise one that is already stored.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { type HeldFile, isPicked } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { Field, Form, needed, optional } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { Nav } from '@/utils/navigation'
import { hasChosen, isOnDay, loadReferences, onlyOne, type References } from '../../controllers/letter_references'
import type { SuratNotaModel } from '../../models/surat_nota_model'
import { VadozaravRepository } from '../../services/vadozarav_repository'

type Isian = {
  perihal: string
  bidang?: NameIdModel
  tanggal?: Date
  ringkasan: string
  sifat?: NameIdModel
  klasifikasi?: NameIdModel
  jenis?: NameIdModel
  files: HeldFile[]
}
const NOT_SENT = 'Nota gagal terkirim, coba lagi beberapa saat.'

/** Writes a memo. Nobody can change it afterwards. */
export class AddNotaController {
  private readonly repository = new VadozaravRepository()
  readonly form = new Remote(() => this.load(), { isOnce: true })
  references?: References = undefined
  private readonly saved = new SavedOnce<Isian, number>(undefined, {
    create: async ({ perihal, ringkasan, tanggal, files, bidang, jenis, sifat, klasifikasi }) => {
      // A choice without an id goes out as an empty string, and of the files only those that pass
      // `isPicked` are sent.
      const id = await this.repository.createNota({
        perihal_nota: perihal,
        ringkasan_nota: ringkasan,
        tanggal_nota: tanggal as Date,
        surat_bidang_id: bidang?.id ?? '',
        surat_jenis_id: jenis?.id ?? '',
        surat_sifat_id: sifat?.id ?? '',
        surat_klasifikasi_id: klasifikasi?.id ?? '',
        lampirans: files.filter(isPicked),
      })
      // An answer without an id counts as a failure. Otherwise the next step would open the detail
      // page for a memo called "undefined".
      if (id === undefined) throw new Error(NOT_SENT)
      return id
    },
    idOf: (id) => id as number,
    wish: ({ perihal }) => perihal,
    // A stored memo counts as this one only if its time, texts, day and choices all agree. One
    // without `created_at` is taken as 0 and so drops out for any positive `since`.
    findNew: async ({ perihal: perihal_nota, ringkasan: ringkasan_nota, tanggal, bidang, jenis }, since) => {
      // Colleagues write about the same, too.
      const isMeant = (nota: SuratNotaModel) =>
        (nota.created_at ?? 0) >= since &&
        isAsSent(nota, { perihal_nota, ringkasan_nota }) &&
        isOnDay(nota.tanggal_nota, tanggal) &&
        hasChosen([nota.bidang_surat?.bidang, bidang], [nota.jenis_surat?.nama, jenis])
      // The back end is searched by the trimmed subject over all pages, and `isMeant` then narrows
      // the result here.
      const found = await allPages((query) => this.repository.getListSuratNota(query), perihal_nota.trim())
      return found.filter(isMeant).map(({ id }) => id)
    },
  })

  onCreate() {
    const { value: form } = this.form
    // Until the references have arrived there is no form, and sending does nothing.
    if (!form) return
    return runAction({
      form,
      confirm: { title: 'Apakah Anda yakin ingin mengirim nota?', textButtonCancel: 'Batal' },
      run: () => this.saved.save(form.values),
      // The form gives way to the new memo instead of staying beneath it, so that going back does
      // not lead to a form already sent.
      after: (id) => Nav.replace('/detail-nota-page', `${id}`),
      success: () => this.saved.told({ message: 'Berhasil Mengirim Nota', image: DirectoryAsset.infoSuccess }),
      failure: ({ message }) => ({ message: 'Mohon Maaf', subTitle: message, image: DirectoryAsset.closeBulk }),
    })
  }

  private async load() {
    const references = await loadReferences('nota')
    this.references = references
    // `name` is used in the message only and falls back to the label: the field 'Bidang' complains
    // with "Bidang Nota Tidak Boleh Kosong", 'Sifat Nota' with "Sifat Nota Tidak Boleh Kosong".
    const choice = (label: string, list: keyof References, name = label) =>
      new Field(label, onlyOne(references[list]), needed(`${name} Tidak Boleh Kosong`))
    return new Form<Isian>({
      perihal: new Field('Perihal', ''),
      bidang: choice('Bidang', 'bidang', 'Bidang Nota'),
      tanggal: new Field<Date | undefined>('Tanggal Nota', undefined),
      ringkasan: new Field('Ringkasan Nota', '', optional),
      sifat: choice('Sifat Nota', 'sifat'),
      klasifikasi: choice('Klasifikasi Nota', 'klasifikasi'),
      jenis: choice('Jenis Nota', 'jenis'),
      files: new Field<HeldFile[]>('Unggah File Nota', [], needed('File nota wajib diisi')),
    })
  }
}
