/*
 * Loads, checks and sends the form for an outgoing letter, new or returned for correction; an `id`
 * in the constructor decides which. `load` fetches the reference lists and, for a correction, the
 * letter, then builds the form from them. `onCreate` asks for confirmation and hands the values to
 * a `SavedOnce`, which uses `written` to turn them into what the repository takes. The functions
 * given to `SavedOnce` also look up whether an earlier attempt has already arrived, so that trying
 * again does not store a letter twice.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { type FileModel, type HeldFile, isPicked } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { withoutArrived } from '@/services/repository/download'
import { Field, Form, needed, optional } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { Nav } from '@/utils/navigation'
import { hasChosen, isOnDay, loadReferences, onlyOne, type References } from '../../controllers/letter_references'
import type { Lampiran } from '../../models/letter_parts'
import type { SuratKeluarModel } from '../../models/surat_keluar_model'
import { office, ownBody } from '../../office'
import { isReturned } from '../../rights'
import { type SuratKeluarValues, VadozaravRepository } from '../../services/vadozarav_repository'
import { rightsTo } from './detail_surat_keluar_controller'

/**
 * What the form holds, as opposed to what is sent: choices are whole objects here, and `written`
 * takes their ids. `template` is a list like `lampiran`, although only one file in it counts.
 */
type Isian = {
  perihal: string
  bidang?: NameIdModel
  tanggal?: Date
  ringkasan: string
  tujuan: string
  tembusan: string
  sifat?: NameIdModel
  klasifikasi?: NameIdModel
  penandaTangan?: Signatory
  jenis?: NameIdModel
  template: HeldFile[]
  lampiran: HeldFile[]
}
type Signatory = { id: string; name: string }
/** A file that the letter has: what is shown may stand at another address than what the back end knows it by. */
type Kept = FileModel & { url?: string }

/**
 * The `id` is what goes out as `final_approve`, and `load` finds the signatory again by the same
 * text. Changing an id here would leave the field empty for letters that were stored with the old
 * one.
 */
const signatories = {
  kwarda: [
    { id: 'sekretariskwarda', name: 'Sekretaris Kwarda' },
    { id: 'kakwarda', name: 'Ka Kwarda' },
  ],
  kwarcab: [
    { id: 'sekretariskwarcab', name: 'Sekretaris Kwarcab' },
    { id: 'kakwarcab', name: 'Ka Kwarcab' },
  ],
}
const NOT_SENT = 'Surat keluar gagal terkirim, coba lagi beberapa saat.'

/**
 * `file` is `url_doc`, or `url` if that is undefined. The original `url` is kept beside it because
 * `addressesOf` must send that one back, not the address that is shown.
 */
const keptFile = ({ filename: name, url, url_doc: file = url }: Lampiran): Kept => ({ name, file, url })
/**
 * Picked files have no address yet and are left out, as is a stored file without a `url`.
 */
const addressesOf = (files: HeldFile[]) => files.flatMap((file) => (isPicked(file) ? [] : ((file as Kept).url ?? [])))

/** Whether each that was picked is there: then it takes the place of a stored one. */
async function hasFiles({ lampirans, lampirans_lainnya }: SuratKeluarModel, files: HeldFile[]) {
  // With 3 stored files and 1 picked, 4 go into `withoutArrived`. If the picked one is among the
  // stored, 3 come back and the lengths match; if it is not, 4 come back and the answer is false.
  // With nothing picked, only the stored ones are compared with themselves.
  const stored = [...lampirans, ...lampirans_lainnya].map(keptFile)
  return (await withoutArrived([...files.filter(isPicked), ...stored])).length === stored.length
}

/** Writes a letter, or corrects the one with this number. */
export class AddSuratKeluarController {
  private readonly repository = new VadozaravRepository()
  readonly form = new Remote(() => this.load(), { isOnce: true })
  references?: References = undefined
  /**
   * Every level other than kwarda gets the signatories of a kwarcab.
   */
  readonly signatories = office().level === 'kwarda' ? signatories.kwarda : signatories.kwarcab
  /** Only what has come back to the own office can be changed. */
  mayWrite = true
  /**
   * One for the whole life of the controller, so that a second attempt goes through the same
   * `SavedOnce` as the first.
   */
  private readonly saved: SavedOnce<Isian, number>

  constructor(private readonly id?: string) {
    this.saved = id ? this.correction(id) : this.creation()
  }

  /** Nobody can change a new letter before it comes back. */
  private creation() {
    return new SavedOnce<Isian, number>(undefined, {
      create: async (isian) => {
        const id = await this.repository.createSuratKeluar(await this.written(isian))
        // An answer without an id counts as a failure. Let through, it would open the detail page
        // for a letter called "undefined".
        if (id === undefined) throw new Error(NOT_SENT)
        return id
      },
      idOf: (id) => id as number,
      wish: ({ perihal }) => perihal,
      // Finds letters that an earlier attempt may have created, by comparing them with what was
      // sent. The subject alone is not enough, so the time, summary, date, department and kind
      // must agree as well.
      findNew: async ({ perihal: perihal_surat, ringkasan: ringkasan_surat, tanggal, bidang, jenis }, since) => {
        // Colleagues write about the same, too.
        const isMeant = (surat: SuratKeluarModel) =>
          (surat.created_at ?? 0) >= since &&
          isAsSent(surat, { perihal_surat, ringkasan_surat }) &&
          isOnDay(surat.tanggal_surat, tanggal) &&
          hasChosen([surat.bidang_konseptor, bidang], [surat.jenis_surat, jenis])
        // The search by subject only narrows the list, over all its pages; `isMeant` decides. A
        // letter without `created_at` counts as created at 0, and so as older than the attempt.
        const found = await allPages((query) => this.repository.getListSuratKeluar(query), perihal_surat.trim())
        return found.filter(isMeant).map(({ id }) => id)
      },
    })
  }

  /** A letter that is no longer with its author has been corrected, perhaps by a colleague, and cannot be once more. */
  private correction(id: string) {
    return new SavedOnce<Isian, number>(undefined, {
      create: async (isian) => {
        // Stored files that stay are named by address, while picked ones travel in `written`. If
        // the attachments are one stored at "a" and one picked, `kept.lainnya` is ["a"] and the
        // picked file is uploaded. A newly picked template leaves `template` undefined here.
        const [template] = addressesOf(isian.template)
        const kept = { template, lainnya: addressesOf(isian.lampiran) }
        return this.repository.editSuratKeluar(id, await this.written(isian), kept)
      },
      findAll: async ({ perihal: perihal_surat, ringkasan: ringkasan_surat, tujuan, tembusan, ...files }) => {
        // Fetched anew, because the form only knows the letter as it was when loaded.
        const surat = await this.repository.getDetailSuratKeluar(id)
        // Still returned means that no correction has arrived, so there is nothing to find and the
        // letter can be sent.
        if (isReturned(surat)) return []
        const isSent = isAsSent(surat, { perihal_surat, ringkasan_surat, tujuan, tembusan })
        // The letter has moved on with just this content and these files, so the correction counts
        // as saved. With any other content the error below stops it, and nobody's version is
        // overwritten.
        if (isSent && (await hasFiles(surat, [...files.template, ...files.lampiran]))) return [surat.id]
        throw new Error('Surat sudah diteruskan dengan isi lain')
      },
    })
  }

  onCreate() {
    const { value: form } = this.form
    // There is no form until `load` has succeeded, so a tap before that does nothing.
    if (!form) return
    return runAction({
      form,
      confirm: { title: 'Apakah Anda yakin ingin mengirim surat keluar?', textButtonCancel: 'Batal' },
      run: async () => {
        // A correction is first brought up to date with the letter as it is now stored.
        // `form.values` must be read after that, or the save would work with the values from
        // before. Loading again also sets `references` and `mayWrite` anew.
        if (this.id) await form.renew(async () => form.fill((await this.load()).values))
        return this.saved.save(form.values)
      },
      // A correction returns to the page it came from. A new letter's page takes the place of the
      // form, so that going back does not lead to a form already sent.
      after: (created) => (this.id ? Nav.back() : Nav.replace('/detail-surat-keluar-page', `${created}`)),
      success: () => this.saved.told({ message: 'Berhasil Mengirim Surat Keluar', image: DirectoryAsset.infoSuccess }),
      failure: ({ message }) => ({ message: 'Mohon Maaf', subTitle: message, image: DirectoryAsset.closeBulk }),
    })
  }

  private async written(isian: Isian): Promise<SuratKeluarValues> {
    // Only picked files are handed over for upload; stored ones are left to `kept`. The cast on
    // `tanggal` checks nothing, so a date must be there by the time this is called.
    const { bidang, jenis, penandaTangan, template, lampiran } = isian
    return {
      surat_klasifikasi_id: this.idOf('klasifikasi', isian.klasifikasi),
      surat_sifat_id: this.idOf('sifat', isian.sifat),
      surat_bidang_id: bidang?.id ?? '',
      surat_jenis_id: jenis?.id ?? '',
      perihal_surat: isian.perihal,
      ringkasan_surat: isian.ringkasan,
      tembusan: isian.tembusan,
      tujuan: isian.tujuan,
      final_approve: penandaTangan?.id ?? '',
      tanggal_surat_dibuat: isian.tanggal as Date,
      sekolah_id: await ownBody(),
      template: template.find(isPicked),
      lainnya: lampiran.filter(isPicked),
    }
  }
  /** What a letter had and the list no longer holds stays as it is, unless somebody chooses anew. */
  private idOf(name: 'sifat' | 'klasifikasi', chosen?: NameIdModel) {
    // Three results are possible: the id of the choice; undefined for a correction whose field was
    // not touched; an empty string for a new letter or a choice that was cleared. If a letter's
    // `sifat` has left the list, its field starts empty but unchanged, so undefined goes out.
    const isTouched = this.form.value?.fields[name].isChanged
    return chosen?.id ?? (this.id && !isTouched ? undefined : '')
  }

  private async load() {
    const { repository, id } = this
    // Both requests run at once, and if either fails there is no form at all.
    const [references, surat] = await Promise.all([
      loadReferences('keluar'),
      id ? repository.getDetailSuratKeluar(id) : undefined,
    ])
    this.references = references
    // A new letter may always be written; a stored one only if the user's rights to it say so.
    this.mayWrite = !surat || rightsTo(surat).mayChange
    // A letter carries the names of its choices, not their ids, so a correction looks them up by
    // name and gets undefined if the list no longer has that name. For a new letter `onlyOne`
    // decides whether something is chosen beforehand.
    const chosen = (list: keyof References, name?: string) =>
      surat ? references[list].find((one) => one.name === name) : onlyOne(references[list])
    // A new letter has no files, and the default turns that into an empty list.
    const files = (kept: Lampiran[] = []) => kept.map(keptFile) as HeldFile[]
    // Fields marked `optional` may stay empty, and those with `needed` show their own message.
    // Only the first of `lampirans` becomes the template, as the form edits just one.
    return new Form<Isian>({
      perihal: new Field('Perihal', surat?.perihal_surat ?? ''),
      bidang: new Field('Bidang', chosen('bidang', surat?.bidang_konseptor), needed('Bidang Surat Tidak Boleh Kosong')),
      tanggal: new Field('Tanggal Surat Keluar', surat?.tanggal_surat),
      ringkasan: new Field('Ringkasan Surat', surat?.ringkasan_surat ?? '', optional),
      tujuan: new Field('Tujuan', surat?.tujuan ?? '', optional),
      tembusan: new Field('Tembusan', surat?.tembusan ?? '', optional),
      sifat: new Field('Sifat Surat', chosen('sifat', surat?.sifat_surat), optional),
      klasifikasi: new Field('Klasifikasi Surat', chosen('klasifikasi', surat?.klasifikasi_surat), optional),
      penandaTangan: new Field<Signatory | undefined>(
        'Tanda Tangan / Tujuan',
        this.signatories.find((one) => one.id === surat?.final_approve),
        needed('Tanda Tangan / Tujuan Tidak Boleh Kosong'),
      ),
      jenis: new Field(
        'Jenis Surat Keluar',
        chosen('jenis', surat?.jenis_surat),
        needed('Jenis Surat Tidak Boleh Kosong'),
      ),
      template: new Field('Unggah Template', files(surat?.lampirans.slice(0, 1)), needed('Template wajib diisi')),
      lampiran: new Field('Unggah Lampiran', files(surat?.lampirans_lainnya), optional),
    })
  }
}
