import { session } from '@/controllers/user_controller'
import { saving } from '@/members/controllers/record_actions'
import { NameIdModel } from '@/models/name_id_model'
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
const filled = (name: string) => (value: string) => (value ? undefined : `${name} tidak boleh kosong`)
/** The back end also names nothing with a record that has no values. */
const chosen = (label: string, value?: Golongan) =>
  new Field(label, value?.id === undefined ? undefined : NameIdModel.fromJson(value))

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

const biodataForm = (user: UserModel, profile: ProfileVantrelModel) => {
  const lantik = dayOf(profile.tanggal_lantik)
  return new Form({
    // The back end takes another day, but no word that there is none.
    tanggal_lantik: new Field('Tanggal Lantik', lantik, lantik ? undefined : optional),
    jalan: text('Alamat Lengkap', user.sekunder_jalan),
    agama: chosen('Agama', user.agama),
    gol_darah: chosen('Golongan Darah', user.gol_darah),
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
  readonly agama = new Remote(() => this.listed('agama', this.referenceRepository.getAgamaRef))
  readonly golDarah = new Remote(() => this.listed('gol_darah', this.referenceRepository.getGoldarRef))
  readonly tingkatPendidikan = new Remote(this.referenceRepository.getPendidikanRef)
  /** All of it is sent again: whatever is missing in the form is lost. */
  readonly isi = new Remote(() => this.load(), { isOnce: true })
  pendidikans: School[] = []

  constructor(private readonly anggotaId: number) {}

  get form() {
    return this.isi.value as ReturnType<typeof biodataForm>
  }

  addPendidikan({ id, name }: NameIdModel) {
    this.pendidikans.push(schoolOf({ tingkatan_id: Number(id), tingkatan_name: name }))
  }
  removePendidikan(school: School) {
    this.pendidikans = this.pendidikans.filter((other) => other !== school)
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
    const leave = () => {
      for (const { fields } of this.pendidikans) fields.keep()
      after()
    }
    return runAction({ ...rest, form: this.form, run: () => this.send(), after: leave })
  }

  /** The member's record may know it by another number than the list does, or it may no longer be there. */
  private async listed(key: 'agama' | 'gol_darah', load: () => Promise<NameIdModel[]>) {
    const items = await load()
    const field = this.form.fields[key]
    const held = session().user?.[key]
    const isHeld = ({ id }: NameIdModel) => id === `${held?.id}`
    if (!field.isChanged) field.reset(items.find(({ name }) => name === held?.name) ?? items.find(isHeld))
    return items
  }

  private async send() {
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
    await session().getProfileMe()
  }

  private async load() {
    const [profile] = await Promise.all([
      this.biodataRepository.getDataProfilVantrel(this.anggotaId),
      session().getProfileMe(),
    ])
    const { value: user, error } = session().profile
    if (error) throw new Error(error)
    const schools = profile.pendidikans
    const levels = schools.every(({ tingkatan_id }) => tingkatan_id)
      ? []
      : await this.referenceRepository.getPendidikanRef()
    this.pendidikans = schools.map((school) => {
      const level = levels.find(({ name }) => name === school.tingkatan_name)
      return schoolOf({ ...school, tingkatan_id: school.tingkatan_id || (level && Number(level.id)) })
    })
    return biodataForm(user as UserModel, profile)
  }
}
