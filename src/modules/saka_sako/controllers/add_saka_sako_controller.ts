/*
 * Holds the form for one specialised unit and carries it to the back end. With an id, `load`
 * fetches the unit and fills the form. Saving runs in a fixed order: the form's own checks, the
 * check of the photo, the confirmation, and then `send`, which turns the fields into request keys
 * for SavedOnce. The chairman's name, the person in the photo and the photo itself are kept in
 * step by `chooseKetua` and `isPhotoSure`.
 */
import type { Suggestion } from '@/components/forms/custom_text_field_suggestion'
import { ConfigApps } from '@/config/config_apps'
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { isSamePerson } from '@/members/components/same_person'
import { type HeldFile, heldFiles, isPicked } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { Field, Form, needed, optional } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { nameOf } from '@/utils/file_names'
import { asSearched } from '@/utils/input_formatters'
import { Nav } from '@/utils/navigation'
import { sorry } from '@/utils/sorry'
import { bases } from '../models/saka_sako_model'
import { SakaSakoRepository } from '../services/saka_sako_repository'

const nameTaken = {
  message: 'Nama SAKA/SAKO telah digunakan',
  subTitle: 'Coba gunakan nama lain untuk menghindari duplikasi',
  image: DirectoryAsset.closeBulk,
}
const texts = {
  create: { question: 'Apakah yakin ingin menyimpan SAKA / SAKO ini?', success: 'Berhasil menyimpan SAKA/SAKO' },
  edit: { question: 'Apakah yakin ingin mengubah SAKA / SAKO ini?', success: 'Berhasil mengubah SAKA/SAKO' },
}
const SUGGESTED = 10

type Unit = { nama: string; kode: string; alamat: string }

/** The headquarters to which the units of a manager belong. The back end knows it, too. */
function headquartersOfManager() {
  const { user } = session()
  const { hak_edit_tingkatan: level, kwarda = '', kwarcab = '' } = user ?? {}
  // An admin skips both cases and gets DOLVEK whatever level is set. Somebody else with level
  // "kwarda" gets the name of that kwarda, and a level that is neither of the two falls through to
  // DOLVEK.
  if (!user?.is_admin && level === 'kwarda') return { level: 'Kwarda', name: kwarda }
  if (!user?.is_admin && level === 'kwarcab') return { level: 'Kwarcab', name: kwarcab }
  return { level: 'Dolvek', name: 'DOLVEK' }
}

/** A new specialised unit, or with an id the one that is changed. */
export class AddSakaSakoController {
  private readonly repository = new SakaSakoRepository()
  /**
   * Holds the promise and not its result, so calls made while the first request still runs share
   * it.
   */
  private members?: Promise<NameIdModel[]> = undefined
  readonly unit = new Remote(() => this.load())
  readonly headquarters: Field<string>
  readonly form = new Form(
    {
      basis: new Field<{ id: string; name: string } | undefined>(
        'SAKA / SAKO',
        undefined,
        needed('Pilih basis terlebih dahulu'),
      ),
      nama: new Field('Nama Basis', ''),
      kode: new Field('Kode SAKA / SAKO', ''),
      ketua: new Field('Ketua SAKA / SAKO', ''),
      nomorSk: new Field('SK Pengurus SAKA / SAKO', '', needed('SK Pengurus tidak boleh kosong')),
      /** Whom the photo shows. */
      pictured: new Field('Ketua di foto', '', optional),
      alamat: new Field('Alamat SAKA / SAKO', '', needed('Alamat tidak boleh kosong')),
      sk: new Field<HeldFile[]>('File SK', [], needed('Pilih file SK terlebih dahulu')),
      foto: new Field<HeldFile[]>('Foto Ketua SAKA / SAKO', [], needed('Pilih Foto Ketua terlebih dahulu')),
    },
    { together: [['ketua', 'pictured', 'foto']] },
  )

  private readonly saved

  constructor(private readonly id?: number) {
    const { level, name } = headquartersOfManager()
    this.headquarters = new Field(level, name)
    const { createSakaSako: create, editSakaSako: edit, getListManageSakaSako } = this.repository
    this.saved = new SavedOnce<Unit, number>(id, {
      create,
      edit,
      // Finds units that already look like the one sent: it goes through all pages for the trimmed
      // name and returns the ids of the matches.
      async findAll({ nama, kode, alamat }) {
        const found = await allPages((query) => getListManageSakaSako('', query), nama.trim())
        // A search by name can bring other units too, so code and address are compared as well.
        // What the form calls `nama` is `name` on a unit.
        return found.filter((unit) => isAsSent(unit, { name: nama, kode, alamat })).map(({ id }) => id)
      },
    })
  }

  get isEdit() {
    return this.id !== undefined
  }

  /** Members of the headquarters whose name matches. */
  async suggest(text: string) {
    const { user } = session()
    this.members ??= this.repository.getNamaRef(user?.is_admin ? ConfigApps.dolvekId : `${user?.hak_edit_id_sekolah}`)
    const wanted = asSearched(text)
    try {
      // Both sides go through `asSearched`, so they are compared in the same form. At most ten
      // names are returned.
      return (await this.members).filter(({ name = '' }) => asSearched(name).includes(wanted)).slice(0, SUGGESTED)
    } catch (error) {
      // A rejected promise that stayed here would fail each later call as well; clearing it lets
      // the next one ask again.
      this.members = undefined
      throw error
    }
  }

  /** A member brings the photo along; one without keeps what was picked here. */
  chooseKetua({ name = '', photo_profile }: Suggestion) {
    // Picking a member also records whom the photo shows. If the member has no photo, a loaded one
    // is dropped, since it belongs to the chairman before.
    const { ketua, pictured, foto } = this.form.fields
    ketua.set(name)
    pictured.set(name)
    foto.adapt(photo_profile ? heldFiles(photo_profile) : foto.value.filter(isPicked))
  }

  async onSaveSakaSako() {
    // The photo check can change the form, so it runs only once the form is valid. If either check
    // fails, no confirmation appears.
    if (!this.form.isValid() || !(await this.isPhotoSure())) return
    const { question, success } = texts[this.isEdit ? 'edit' : 'create']
    return runAction({
      form: this.form,
      confirm: { title: question, textButtonCancel: 'Batal' },
      run: () => this.send(),
      after: Nav.back,
      success: { message: success, image: DirectoryAsset.infoSuccess },
      // A refusal whose message contains this phrase is shown as a name that is taken; other
      // errors go to `sorry`.
      failure: (error) => (error.message.includes('isian tidak valid') ? nameTaken : sorry(error)),
    })
  }

  /** Another chairman does not get the photo of the one before. */
  private async isPhotoSure() {
    const { ketua, pictured, foto } = this.form.fields
    // Photos picked here need no question. For a loaded one there are three outcomes: undefined
    // stops the save, true records the present name as the one pictured, and false empties the
    // photo, after which the form is checked again with `foto` required.
    if (foto.value.every(isPicked)) return true
    const isSame = await isSamePerson(ketua.value, pictured.value)
    if (isSame === undefined) return false
    if (isSame) pictured.set(ketua.value)
    else foto.empty()
    return this.form.isValid()
  }

  private async send() {
    // The values are read after the renewal, so they include whatever it changed in the form.
    if (this.isEdit) await this.form.renew(this.load)
    // `pictured` is taken out so that it is not sent. The rest, named `texts` like the constant
    // above, holds `nama`, `kode`, `ketua` and `alamat`, which go out under their own names. A
    // picked photo is sent as the file itself, a loaded one as its address.
    const { basis, nomorSk, sk, foto, pictured, ...texts } = this.form.values
    const [decree] = sk
    const [photo] = foto
    const values = {
      ...texts,
      basis: basis?.id,
      nomor_sk_pengurus: nomorSk,
      ...(photo && isPicked(photo) ? { foto_ketua: photo } : { foto_ketua_url: photo?.file }),
      // An empty address keeps the decree that is there.
      ...(decree && isPicked(decree) ? { doc_sk: decree } : { doc_sk_url: '' }),
    }
    return this.saved.save(values)
  }

  private async load() {
    // The cast checks nothing, so this needs an id.
    const unit = await this.repository.getDetailSakaSako(this.id as number)
    const { name, kode, ketua, alamat, nomor_sk_pengurus, basis, foto_ketua, doc_sk_url, doc_name } = unit
    // The stored photo is taken to show the stored chairman. A basis of "sako" finds SAKO, while
    // an unknown one falls back to the first entry, SAKA. A decree without a name is named after
    // its address, and one without an address gives an empty list.
    this.form.fill({
      nama: name,
      kode,
      ketua,
      pictured: ketua,
      alamat,
      nomorSk: nomor_sk_pengurus,
      basis: bases.find(({ id }) => id === basis) ?? bases[0],
      foto: heldFiles(foto_ketua),
      sk: doc_sk_url ? [{ file: doc_sk_url, name: nameOf(doc_name || doc_sk_url) }] : [],
    })
    return unit
  }
}
