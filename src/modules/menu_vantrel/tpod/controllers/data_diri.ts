/*
 * Holds the first step of the application form and keeps the member, the unit and the details that
 * depend on them in agreement. Choosing a member runs isi, which fills fields and notes each value
 * in filled; a later change of member or unit takes back just what is still as it was filled.
 * Typing a name sets those values aside in taken until the typing is undone. A begun application
 * enters through the constructor or resume, and both end in complete, which rebuilds this state
 * from the form.
 */
import { compareStructural, reaction } from 'mobx'
import { RegionChoice, regionIds } from '@/controllers/region_choice'
import type { HeldFile } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { knownText } from '@/models/profile_vantrel_model'
import { ReferenceRepository } from '@/services/repository/reference_repository'
import { Field, Form, isSame, needed, optional } from '@/state/form'
import { observed } from '@/state/observed'
import { Remote } from '@/state/remote'
import type { DataDiri } from '../models/isian_tpod'
import { isTeladan } from '../models/user_tpod_model'
import { TpodRepository } from '../services/tpod_service'
import { year } from './riwayat_tpod'

const references = new ReferenceRepository()
const { getPenghargaanRef } = new TpodRepository()
const wilayah: Record<string, string> = { Kwarda: 'Provinsi', Kwarcab: 'Kabupaten', Kwarran: 'Kecamatan' }

/** What came with a member, and is taken back with the member unless somebody has changed it. */
// biome-ignore lint/suspicious/noExplicitAny: fields of several kinds
type Filled = { field: Field<any>; value: unknown }

/** The first step: which award, and for whom. */
export class DataDiriTpod {
  /**
   * Made before the form, which takes over its four region fields as its own: a choice made there
   * is at once a value of the form.
   */
  readonly regions: RegionChoice
  /** The name is typed: the member stands in no list. */
  readonly isAnggotaManual = new Field<boolean>('Tidak menemukan anggota ?', false, optional)
  readonly form: Form<DataDiri>
  /** The members of the chosen unit. */
  listNama?: Remote<NameIdModel[]>
  readonly listPenghargaan = new Remote(getPenghargaanRef)
  readonly listGolVantrel = new Remote(() => references.getGolVantrel())
  readonly listAgama = new Remote(references.getAgamaRef)
  readonly listGolDarah = new Remote(references.getGoldarRef)
  private filled: Filled[] = []
  /** What comes back with the member once no other name is typed. */
  private taken: Filled[] = []

  constructor(begun?: DataDiri) {
    this.regions = new RegionChoice({
      own: begun ? undefined : 'start',
      canType: true,
      // An empty 'Kwarcab' gives 'Kabupaten tidak boleh kosong'. A label outside wilayah means the
      // unit, whose wording depends on whether it is typed.
      isRequired: (chosen, label) => {
        if (chosen) return undefined
        const unit = this.regions.typed?.value ? 'Nama Gudep/Pangkalan' : 'Pangkalan'
        return `${wilayah[label] ?? unit} tidak boleh kosong`
      },
    })
    // The same field objects go into the form below, so they must not be replaced later.
    const { kwarda, kwarcab, kwarran, pangkalan } = this.regions.fields
    /** What only some applications ask for. */
    const neededIf = (isAsked: () => boolean, message: string) => (value: unknown) =>
      isAsked() ? needed(message)(value) : undefined
    const choice = (label: string, check?: (value: unknown) => string | undefined) =>
      new Field<NameIdModel | undefined>(label, undefined, check)
    const day = (label: string, message: string) => new Field<Date | undefined>(label, undefined, needed(message))
    // A function and not a value, like the other conditions: the award can change after the form
    // is built, and each check has to see the current one.
    const isAdult = () => !this.isTeladan
    const noName = 'Nama Anggota tidak boleh kosong'
    this.form = new Form<DataDiri>({
      penghargaan_id: choice('Tanda Penghargaan', needed('Penghargaan tidak boleh kosong')),
      is_mabi: new Field<boolean>('Pejabat Kwartir', false, optional),
      anggota_id: choice(
        'Nama Anggota',
        neededIf(() => !this.isTyped, noName),
      ),
      nama: new Field(
        'Nama Anggota',
        '',
        neededIf(() => this.isTyped, noName),
      ),
      tanggal_lahir: day('Tanggal Lahir', 'Tanggal lahir tidak boleh kosong'),
      tempat_lahir: new Field('Tempat Lahir', '', needed('Tempat lahir tidak boleh kosong')),
      jenis_kelamin: new Field('Jenis Kelamin', '', needed('Pilih jenis kelamin terlebih dahulu')),
      jabatan_vantrel: new Field(
        'Jabatan Dalam Vantrel (Saat Ini)',
        '',
        neededIf(isAdult, 'Jabatan tidak boleh kosong'),
      ),
      jabatan: new Field('Jabatan Diluar Vantrel (Saat Ini)', '', neededIf(isAdult, 'Jabatan tidak boleh kosong')),
      tanggal_lantik: day('Tanggal Diangkat / Dikukuhkan', 'Tanggal Dikukuhkan tidak boleh kosong'),
      provinsi_id: kwarda,
      kabupaten_id: kwarcab,
      kecamatan_id: kwarran,
      pangkalan_id: pangkalan,
      negara: new Field('Bangsa', ''),
      agama_id: choice('Agama'),
      gol_darah_id: choice('Golongan Darah'),
      nama_pasangan: new Field('Nama Istri/Suami', '', optional),
      alamat: new Field('Alamat', ''),
      no_whatsapp: new Field('No. WhatsApp', ''),
      email: new Field('Email', '', optional),
      gol_vantrel_id: choice(
        'Tingkatan Vantrel',
        neededIf(() => this.isTeladan, 'Tingkatan Vantrel tidak boleh kosong'),
      ),
      tahun_garuda: new Field('Tahun Vantrel Garuda', '', (value) =>
        this.isTeladan ? year('Tahun Vantrel tidak boleh kosong')(value) : undefined,
      ),
      lampiran: new Field<HeldFile[]>(
        'Lampiran',
        [],
        neededIf(() => !!this.syarat, 'Lampiran tidak boleh kosong'),
      ),
    })
    this.listNama = this.members()
    observed(this)
    // Comes last, since filling needs the form and the regions to be there.
    if (begun) this.fill(begun)
  }

  get isTeladan() {
    return isTeladan(this.form.fields.penghargaan_id.value)
  }
  /**
   * The flag may stay set in the form when the award changes, so it is read together with the
   * award.
   */
  get isMabi() {
    return this.form.fields.is_mabi.value && !this.isTeladan
  }
  /** The terms of the award. A document has to show that they are met. */
  get syarat() {
    // Empty without an award or without terms, and then the attachment is not required.
    return this.form.fields.penghargaan_id.value?.syarat_dan_ketentuan ?? ''
  }
  /** No list of members belongs to a unit that was typed. */
  get isTyped() {
    return this.isAnggotaManual.value || !!this.regions.typed?.value
  }
  /**
   * The field may still hold a member while a name is typed, so the number is dropped here and not
   * in the form.
   */
  get values(): DataDiri {
    const { values } = this.form
    return this.isTyped ? { ...values, anggota_id: undefined } : values
  }

  /** Another unit has other members. Where a record told none, the member stays when it is chosen. */
  followUnit() {
    const { typed, fields } = this.regions
    // A typed unit counts as 'typed' whatever its letters are, so further typing does not look
    // like another unit.
    const place = () => [fields.kwarran.value?.id, typed?.value ? 'typed' : fields.pangkalan.value?.id]
    const follow = (now: ReturnType<typeof place>, before: typeof now) => {
      // Done before the early return, because the list has to match the new unit even when the
      // member stays.
      this.listNama = this.members()
      // From [undefined, undefined] to ['7', '31'] the member stays, as nothing known has changed.
      // From ['7', '31'] to ['7', '32'] the member and the details filled with it go.
      if (before.every((id, index) => !id || id === now[index])) return
      this.form.fields.anggota_id.reset()
      this.isi()
    }
    // The caller gets the disposer and has to call it to end the watching. The place is a new
    // array each time, so it is compared by content; by identity any touched field would count as
    // a move.
    return reaction(place, follow, { equals: compareStructural })
  }

  ketikNama(isTyped: boolean) {
    const { anggota_id, nama } = this.form.fields
    this.isAnggotaManual.set(isTyped)
    anggota_id.error = ''
    if (!isTyped) return this.giveBack()
    // Nothing of a member goes out with the name of somebody else.
    this.taken = this.takeBack(this.filled.filter(({ field }) => field !== nama))
    // Only an empty name is filled, and put notes it in filled. That is why the line above leaves
    // nama out: otherwise typing again would wipe the name.
    if (!nama.value) this.put([[nama, anggota_id.value?.name]])
  }

  /** Fills in what is known of a member, in place of what came with the one before. */
  isi(anggota?: NameIdModel) {
    // Has to run before filled is emptied, as that list is the only record of what came with the
    // member before.
    this.takeBack(this.filled)
    this.filled = []
    this.taken = []
    if (!anggota) return
    const { fields } = this.form
    const { tanggal_lahir, tempat_lahir, alamat_primer, agama_id, gol_darah_id } = anggota
    // The lists hold their ids as text, so a 3 from the member is compared as '3'. If a list has
    // not arrived or has no match, put skips the field.
    this.put([
      [fields.tanggal_lahir, tanggal_lahir],
      [fields.tempat_lahir, knownText(tempat_lahir)],
      [fields.alamat, knownText(alamat_primer)],
      [fields.agama_id, this.listAgama.value?.find(({ id }) => id === `${agama_id}`)],
      [fields.gol_darah_id, this.listGolDarah.value?.find(({ id }) => id === `${gol_darah_id}`)],
    ])
  }

  private takeBack(filled: Filled[]) {
    // If 'Malang' was filled in and is now 'Batu', the field is left alone and is missing from the
    // result, so giveBack will not touch it either.
    const taken = filled.filter(({ field, value }) => isSame(field.value, value))
    for (const { field } of taken) field.reset()
    return taken
  }
  private giveBack() {
    // Entries noted by complete can be empty, and those are passed over. filled still lists the
    // values, so a later isi can take them back.
    for (const { field, value } of this.taken) if (value) field.set(value)
    this.taken = []
  }

  private put(values: [Filled['field'], unknown][]) {
    for (const [field, value] of values) {
      // An empty value neither overwrites what stands in the field nor gets noted as filled.
      if (!value) continue
      field.set(value)
      this.filled.push({ field, value })
    }
  }

  private members() {
    const { kwarda, kwarcab, kwarran, pangkalan } = this.regions.fields
    if (!pangkalan.value?.id) return undefined
    // Copied now, so this list keeps asking for the unit it was made for even after the fields
    // have moved on.
    const chosen = {
      kwarda: kwarda.value,
      kwarcab: kwarcab.value,
      kwarran: kwarran.value,
      pangkalan: pangkalan.value,
    }
    return new Remote(() => references.getNamaRef(regionIds(chosen)))
  }

  private fill(begun: DataDiri) {
    this.form.fill(begun)
    this.complete()
  }
  /** All of it: what was sent is no change any more. */
  get written() {
    // Undefined while the form is unchanged; otherwise the full set of values, not just the
    // changed ones.
    return this.form.isChanged ? this.values : undefined
  }
  resume(written: Partial<DataDiri>) {
    this.form.resume(written)
    this.complete()
  }

  /** What the form does not hold itself follows from what it holds. */
  private complete() {
    const { anggota_id, nama, pangkalan_id } = this.form.values
    this.regions.typed?.reset(pangkalan_id?.id === '')
    // A name without a member number can only have been typed.
    this.isAnggotaManual.reset(!anggota_id && !!nama)
    this.listNama = this.members()
    if (!anggota_id) return
    const { tanggal_lahir, tempat_lahir, alamat, agama_id, gol_darah_id } = this.form.fields
    // The record does not say where these values came from, so they count as the member's:
    // choosing another member replaces those left unchanged.
    this.filled = [tanggal_lahir, tempat_lahir, alamat, agama_id, gol_darah_id].map((field) => ({
      field,
      value: field.value,
    }))
  }
}
