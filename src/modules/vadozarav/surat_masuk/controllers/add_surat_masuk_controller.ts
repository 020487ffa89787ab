/*
 * Fills a form for an incoming letter and stores it, as a new letter or as a change to an existing
 * one, depending on whether an id was given. Loading fetches the two option lists for the own unit
 * and, with an id, the letter, and turns them into fields; sending reads that same form, so it has
 * no effect before loading is done. Both ways pass the values through one conversion on their way
 * to the repository. A new letter goes through a holder that is also told how to find it in the
 * list, while an edit first checks the rights again and renews the form.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { type HeldFile, isPicked } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { withoutArrived } from '@/services/repository/download'
import { orRepeat } from '@/services/repository/unanswered'
import { Field, Form, needed, optional } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { Nav } from '@/utils/navigation'
import { failedAs, Missing } from '../../controllers/deeds'
import { onlyOne } from '../../controllers/letter_references'
import type { SuratMasukModel } from '../../models/surat_masuk_model'
import { ownUnit } from '../../office'
import { VadozaravRepository } from '../../services/vadozarav_repository'
import { rightsTo } from './detail_surat_masuk_controller'

/**
 * The values as the form holds them, before they are converted for the repository. The two dates
 * and the two choices can be missing here, and the attachments mix stored files with newly picked
 * ones.
 */
type Isian = {
  asal_surat: string
  no_surat: string
  tanggal_surat?: Date
  perihal_surat: string
  tanggal_surat_masuk?: Date
  ringkasan_surat: string
  sifat?: NameIdModel
  klasifikasi?: NameIdModel
  no_whatsapp: string
  lampiran: HeldFile[]
}

const SORRY = 'Mohon Maaf'
const NOT_SENT = 'Surat masuk gagal terkirim, coba lagi beberapa saat.'
const notChanged = failedAs('Surat masuk gagal diubah, coba lagi beberapa saat.')

/** Registers a letter that came in, or corrects the one with this number. */
export class AddSuratMasukController {
  private readonly repository = new VadozaravRepository()
  readonly form = new Remote(() => this.load(), { isOnce: true })
  /**
   * Both lists stay empty until load has run. They hold what can be chosen; what has been chosen
   * is in the form.
   */
  sifat: NameIdModel[] = []
  klasifikasi: NameIdModel[] = []
  /** Nobody can change a new letter before it has gone on. */
  private readonly saved = new SavedOnce<Isian, number>(undefined, {
    create: async (isian) => {
      const id = await this.repository.createSuratMasuk(this.written(isian))
      // An answer without an id counts as a failure, because the id is needed to open the letter
      // afterwards.
      if (id === undefined) throw new Error(NOT_SENT)
      return id
    },
    idOf: (id) => id as number,
    // Sender and number tell one letter from another, and the subject steps in where the number is
    // blank. Sender "A" with number " 12 " gives ["A", "12"]; with a number of spaces and the
    // subject "Rapat" it gives ["A", "Rapat"].
    wish: ({ asal_surat, no_surat, perihal_surat }) => [asal_surat, no_surat.trim() || perihal_surat],
    findNew: async ({ asal_surat, no_surat, perihal_surat }, since) => {
      const letters = await allPages((query) => this.repository.getListSuratMasuk(query), perihal_surat.trim())
      // A letter without a creation time counts as created at 0, so it cannot pass for the new one
      // unless since is 0 or less. Being recent is not enough: sender, number and subject are
      // compared as well.
      const isMeant = (letter: SuratMasukModel) =>
        (letter.created_at ?? 0) >= since && isAsSent(letter, { asal_surat, no_surat, perihal_surat })
      return letters.filter(isMeant).map(({ id }) => id)
    },
  })

  constructor(private readonly id?: string) {}

  /**
   * Returns without doing anything while the form has not loaded. With an id the letter is
   * changed, without one it is created.
   */
  send() {
    const { value: form } = this.form
    if (!form) return
    return this.id ? this.edit(form, this.id) : this.create(form)
  }

  private create(form: Form<Isian>) {
    return runAction({
      form,
      confirm: { title: 'Apakah Anda yakin ingin mengirim surat masuk?', textButtonCancel: 'Batal' },
      run: () => this.saved.save(form.values),
      // The id is a number here, but the detail page takes its argument as text.
      after: (id) => Nav.replace('/detail-surat-masuk-page', `${id}`),
      success: () => this.saved.told({ message: 'Berhasil Mengirim Surat Masuk', image: DirectoryAsset.infoSuccess }),
      failure: ({ message }) => ({ message: SORRY, subTitle: message, image: DirectoryAsset.closeBulk }),
    })
  }

  /**
   * The order inside run matters: rights first, then the renewed form, then the files to keep,
   * then the request. An error in any of these ends the run before the later ones and is worded by
   * notChanged.
   */
  private edit(form: Form<Isian>, id: string) {
    const { repository } = this
    return runAction({
      form,
      confirm: { title: 'Apakah Anda yakin ingin mengubah surat masuk?', textButtonCancel: 'Batal' },
      run: async () => {
        // The secretary may have been faster.
        if (!rightsTo(await repository.getDetailSuratMasuk(id)).mayChange) throw new Missing('Surat sudah diteruskan')
        // Loads the letter once more, so kept and written below have to read form.values after
        // this line and not before. Calling load also replaces the two option lists.
        await form.renew(async () => form.fill((await this.load()).values), withoutArrived)
        // Collects the stored files that are still in the field, by their url, while written sends
        // the picked ones. With a picked a.pdf and a stored b.pdf at url "u", kept is ["u"]. An
        // entry without a url is left out.
        const kept = form.values.lampiran.flatMap((file) => (isPicked(file) ? [] : (file.file ?? [])))
        await repository.editSuratMasuk(id, this.written(form.values), kept).catch(orRepeat)
      },
      after: Nav.back,
      success: { message: 'Berhasil Mengubah Surat Masuk', image: DirectoryAsset.infoSuccess },
      failure: (error) => ({ message: SORRY, subTitle: notChanged(error), image: DirectoryAsset.closeBulk }),
    })
  }

  /**
   * Takes out the fields that need converting and passes the other texts on unchanged. The casts
   * on the dates do nothing at run time, so a missing date has to be stopped by the form before
   * this is called.
   */
  private written({ tanggal_surat, tanggal_surat_masuk, sifat, klasifikasi, no_whatsapp, lampiran, ...texts }: Isian) {
    return {
      ...texts,
      tanggal_surat: tanggal_surat as Date,
      tanggal_surat_masuk: tanggal_surat_masuk as Date,
      surat_sifat_id: this.idOf('sifat', sifat),
      surat_klasifikasi_id: this.idOf('klasifikasi', klasifikasi),
      // The letter does not tell it, so nobody has emptied it.
      no_whatsapp: no_whatsapp || (this.id ? undefined : ''),
      lampiran: lampiran.filter(isPicked),
    }
  }
  /** What a letter had and the list no longer holds stays as it is, unless somebody chooses anew. */
  private idOf(name: 'sifat' | 'klasifikasi', chosen?: NameIdModel) {
    // With an id, an empty choice gives undefined while the field is untouched and an empty string
    // once it was changed. For a new letter an empty choice gives an empty string either way.
    const isTouched = this.form.value?.fields[name].isChanged
    return chosen?.id ?? (this.id && !isTouched ? undefined : '')
  }

  /**
   * Serves the first display and is called again by edit, so it must return a complete form each
   * time and keep nothing from the one before.
   */
  private async load() {
    const { repository, id } = this
    // The unit has to be known first, as both list requests take it. The three requests after it
    // run side by side, and if one fails the whole load fails.
    const unit = await ownUnit()
    const [sifat, klasifikasi, surat] = await Promise.all([
      repository.getListSifatSurat('masuk', unit),
      repository.getListKlasifikasiSurat('masuk', unit),
      id ? repository.getDetailSuratMasuk(id) : undefined,
    ])
    // Set before the form is returned, so the dropdowns find their options as soon as the fields
    // are there.
    Object.assign(this, { sifat, klasifikasi })
    // The WhatsApp number starts empty even for an existing letter, which is why written has to
    // tell an empty field on an edit from an empty one on a new letter. Stored attachments are
    // renamed here from filename and url to name and file.
    return new Form<Isian>({
      asal_surat: new Field('Asal Surat', surat?.asal_surat ?? ''),
      no_surat: new Field('Nomor Surat', surat?.no_surat ?? '', optional),
      tanggal_surat: new Field('Tanggal Surat', surat?.tanggal_surat),
      perihal_surat: new Field('Perihal', surat?.perihal_surat ?? '', optional),
      tanggal_surat_masuk: new Field('Tanggal Surat Masuk', surat?.tanggal_surat_masuk),
      ringkasan_surat: new Field('Ringkasan Surat', surat?.ringkasan_surat ?? '', optional),
      sifat: new Field('Sifat Surat', among(sifat, surat, surat?.surat_sifat), optional),
      klasifikasi: new Field('Klasifikasi Surat', among(klasifikasi, surat, surat?.surat_klasifikasi), optional),
      no_whatsapp: new Field('Nomor WhatsApp', '', optional),
      lampiran: new Field<HeldFile[]>(
        'Lampiran',
        (surat?.lampiran ?? []).map(({ filename: name, url: file }) => ({ name, file })),
        needed('Pilih lampiran/dokumen terlebih dahulu!'),
      ),
    })
  }
}

/** Letters name what they have; a new one takes the only one there is. */
function among(offered: NameIdModel[], surat?: SuratMasukModel, name?: string) {
  if (!surat) return onlyOne(offered)
  // Compares names regardless of case and takes the last match: of "Biasa" and "biasa" the second
  // one wins. Without a match the field starts empty, and idOf then gives undefined as long as
  // nobody touches it.
  return offered.findLast((one) => one.name?.toLowerCase() === name?.toLowerCase())
}
