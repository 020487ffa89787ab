/*
 * Loads, edits and saves a member's biodata, with the schools kept in a list beside the main form.
 * load fetches the profile, the reference lists and the signed-in user together, sets
 * `pendidikans` and `stored`, and returns the form that `isi` holds. updateBiodata checks that
 * form and runs send, which renews it from the server and writes form and schools in one request.
 * `written` and `resume` carry changed schools over into a later session.
 */
import { session } from '@/controllers/user_controller'
import { saving } from '@/members/controllers/record_actions'
import type { NameIdModel } from '@/models/name_id_model'
import { type Golongan, known, type Pendidikans, type ProfileVantrelModel } from '@/models/profile_vantrel_model'
import type { UserModel } from '@/models/user_model'
import { BiodataRepository } from '@/modules/menu_vantrel/home_vantrel/services/biodata_repository'
import { ReferenceRepository } from '@/services/repository/reference_repository'
import { Field, Form, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { DateHelper, dayOf } from '@/utils/date_helper'
import { MessageUtils } from '@/utils/message_utils'

const text = (label: string, value?: string) => new Field(label, known(value), optional)
/**
 * Makes a check that returns a message for an empty value and undefined for any other:
 * `filled('Tahun Mulai')('')` gives "Tahun Mulai tidak boleh kosong".
 */
const filled = (name: string) => (value: string) => (value ? undefined : `${name} tidak boleh kosong`)
const bare = (name = '') => name.trim().toLowerCase()
/** The member's record knows it by another number than the list does, and may write its name in capital letters. */
function chosen(label: string, items: NameIdModel[], { name }: Partial<Golongan> = {}) {
  // "ISLAM" and "Islam" both come down to "islam" and match. Without a name nothing matches, and
  // the field starts out undefined.
  const listed = items.find((item) => name && bare(item.name) === bare(name))
  return new Field(label, listed)
}

/** A school that the member has gone to, and on which level. */
const schoolOf = ({
  tingkatan_id,
  tingkatan_name = '',
  nama_sekolah,
  tahun_mulai,
  tahun_selesai,
}: Partial<Pendidikans>) => {
  const year = (label: string, name: string, date?: string) =>
    new Field(label, dayOf(date) ? DateHelper.getYearFromString(date) : '', filled(name))
  // The level's name becomes the label of the school field, and `written` reads it back from
  // there. Another label here would change what a resumed session restores.
  return {
    tingkatan_id,
    fields: new Form({
      nama_sekolah: new Field(tingkatan_name, known(nama_sekolah), filled('Nama Sekolah')),
      tahun_mulai: year('Tahun Masuk', 'Tahun Mulai', tahun_mulai),
      tahun_selesai: year('Tahun Lulus', 'Tahun Selesai', tahun_selesai),
    }),
  }
}
export type School = ReturnType<typeof schoolOf>

type Lists = { agama: NameIdModel[]; golDarah: NameIdModel[] }

const biodataForm = (user: UserModel, profile: ProfileVantrelModel, { agama, golDarah }: Lists) => {
  // With a day on record the field is not optional, so the day can be changed but not cleared;
  // without one it may stay empty.
  const lantik = dayOf(profile.tanggal_lantik)
  return new Form({
    // The back end takes another day, but no word that there is none.
    tanggal_lantik: new Field('Tanggal Lantik', lantik, lantik ? undefined : optional),
    jalan: text('Alamat Lengkap', user.sekunder_jalan),
    agama: chosen('Agama', agama, user.agama),
    gol_darah: chosen('Golongan Darah', golDarah, user.gol_darah),
    no_hp: text('Nomor WhatsApp', user.sekunder_no_hp),
    warga_negara: text('Kewarganegaraan', profile.warga_negara),
    facebook: text('Facebook', user.facebook),
    twitter: text('Twitter', user.twitter),
    linkedin: text('LinkedIn', user.linkedin),
    instagram: text('Instagram', user.instagram),
  })
}

/** The part of a member's data that is the member's own to keep. */
export class EditProfileVantrelController {
  readonly biodataRepository = new BiodataRepository()
  readonly referenceRepository = new ReferenceRepository()
  readonly agama = new Remote(this.referenceRepository.getAgamaRef)
  readonly golDarah = new Remote(this.referenceRepository.getGoldarRef)
  readonly tingkatPendidikan = new Remote(this.referenceRepository.getPendidikanRef)
  /** All of it is sent again: whatever is missing in the form is lost. */
  readonly isi = new Remote(() => this.load(), { isOnce: true })
  pendidikans: School[] = []
  /** As the record had them. */
  private stored: School[] = []
  /** Those that were being written when the session before this one broke off. */
  private begun?: School[] = undefined

  constructor(private readonly anggotaId: number) {}

  get form() {
    // The cast hides that the value is undefined until `isi` has loaded, so read the form only
    // after that.
    return this.isi.value as ReturnType<typeof biodataForm>
  }

  addPendidikan({ id, name }: NameIdModel) {
    this.pendidikans.push(schoolOf({ tingkatan_id: Number(id), tingkatan_name: name }))
  }
  removePendidikan(school: School) {
    // This has to come before the school leaves the list, since the `keep` calls after a save
    // reach just those still in it.
    school.fields.keep()
    this.pendidikans = this.pendidikans.filter((other) => other !== school)
  }
  /** Whether schools have been added or taken out. */
  get hasOtherSchools() {
    const { pendidikans, stored } = this
    // The lengths alone would miss a swap: with 2 stored, one taken out and one added, the count
    // is still 2, but the new object is not in `stored`.
    return pendidikans.length !== stored.length || pendidikans.some((school) => !stored.includes(school))
  }

  private get areSchoolsChanged() {
    return this.hasOtherSchools || this.pendidikans.some(({ fields }) => fields.isChanged)
  }
  /**
   * Undefined while the schools are as loaded. Otherwise it holds plain values in place of forms,
   * in the shape that `resume` takes.
   */
  get written() {
    const schools = this.pendidikans.map(({ tingkatan_id, fields }) => {
      return { tingkatan_id, tingkatan_name: fields.fields.nama_sekolah.label, values: fields.values }
    })
    return this.areSchoolsChanged ? { schools } : undefined
  }
  resume({ schools }: NonNullable<EditProfileVantrelController['written']>) {
    // They are only set aside here. load puts them in place after filling `stored`, and as new
    // objects they then count as different from the record's schools.
    this.begun = schools.map(({ values, ...level }) => {
      const school = schoolOf(level)
      school.fields.resume(values)
      return school
    })
  }

  updateBiodata() {
    if (!this.form.isValid()) {
      const { agama, gol_darah } = this.form.fields
      // They may stand on a tab that is not open.
      return MessageUtils.general(agama.error || gol_darah.error)
    }
    const { after, ...rest } = saving(
      'Apakah Anda yakin ingin menyimpan perubahan?',
      'Perubahan Biodata berhasil disimpan',
    )
    // Runs before the `after` from saving, so that the schools no longer count as changed by the
    // time it is called.
    const leave = () => {
      for (const { fields } of this.pendidikans) fields.keep()
      // A copy, because addPendidikan pushes into `pendidikans`, and a shared array would hide the
      // addition from hasOtherSchools.
      this.stored = [...this.pendidikans]
      after()
    }
    return runAction({ ...rest, form: this.form, run: () => this.send(), after: leave })
  }

  /** Schools have no numbers by which they are known again: the person has changed all of them, or none. */
  private async renew() {
    // Read before loading, because load replaces both `pendidikans` and `stored`, after which the
    // person's changes could no longer be told.
    const { form, pendidikans, areSchoolsChanged } = this
    try {
      await form.renew(async () => form.fill((await this.load()).values))
    } finally {
      // In `finally`, so that the person's schools also come back if renewing fails after load has
      // replaced the list.
      if (areSchoolsChanged) this.pendidikans = pendidikans
    }
  }

  private async send() {
    await this.renew()
    // These three are split off because they are sent in another form: two as ids, the day through
    // plainServerDate. For the schools, level 3 goes as "3", and a missing level leaves
    // `pendidikan_id` out.
    const { agama, gol_darah, tanggal_lantik, ...values } = this.form.values
    await this.biodataRepository.editProfil(session().user?.userId ?? '', {
      ...values,
      agama_id: agama?.id,
      gol_darah_id: gol_darah?.id,
      tanggal_lantik: tanggal_lantik && DateHelper.plainServerDate(tanggal_lantik),
      pendidikans: this.pendidikans.map(({ tingkatan_id, fields }) => ({
        ...(tingkatan_id && { pendidikan_id: `${tingkatan_id}` }),
        sekolah_id: 0,
        ...fields.values,
      })),
    })
    // Not awaited, so the save does not wait for the signed-in user's data to be fetched again.
    session().getProfileMe()
  }

  private async load() {
    const { getAgamaRef, getGoldarRef, getPendidikanRef } = this.referenceRepository
    const [profile, agama, golDarah] = await Promise.all([
      this.biodataRepository.getDataProfilVantrel(this.anggotaId),
      getAgamaRef(),
      getGoldarRef(),
      session().getProfileMe(),
    ])
    // The user is read from the session, not from the result of getProfileMe. An error kept there
    // is thrown, so that no form is built without a user.
    const { value: user, error } = session().profile
    if (error) throw new Error(error)
    const schools = profile.pendidikans
    // The levels are fetched only if some school lacks its level id; for an empty list `every` is
    // true, and the call is spared too.
    const levels = schools.every(({ tingkatan_id }) => tingkatan_id) ? [] : await getPendidikanRef()
    this.pendidikans = schools.map((school) => {
      const level = levels.find(({ name }) => name === school.tingkatan_name)
      // The record's own id comes first, then that of the level with the same name, so "4" becomes
      // 4. With neither it stays undefined.
      return schoolOf({ ...school, tingkatan_id: school.tingkatan_id || (level && Number(level.id)) })
    })
    this.stored = [...this.pendidikans]
    if (this.begun) this.pendidikans = this.begun
    // Used up once, so that a later load, such as the one before saving, starts from the record's
    // schools.
    this.begun = undefined
    return biodataForm(user as UserModel, profile, { agama, golDarah })
  }
}
