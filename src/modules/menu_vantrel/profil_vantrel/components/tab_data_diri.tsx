import { type RecordRow, RecordRows } from '@/components/forms/record_rows'
import { known, type ProfileVantrelModel } from '@/models/profile_vantrel_model'
import type { UserModel } from '@/models/user_model'
import { DateHelper } from '@/utils/date_helper'

type Props = {
  profile: ProfileVantrelModel
  /** Those of the signed-in person, who alone sees all of it. */
  me?: UserModel
}

export function TabDataDiri({ profile, me }: Props) {
  return (
    <RecordRows
      rows={[
        ['Tanggal Lantik', DateHelper.simpleDateFromString(profile.tanggal_lantik)],
        me && ['Alamat Lengkap', known(me.sekunder_jalan)],
        ...initGudep(profile),
        me && ['Golongan Darah', me.gol_darah?.name],
        me && ['Nomor Whatsapp', known(me.sekunder_no_hp)],
        me && ['Agama', me.agama?.name],
        me && ['Kewarganegaraan', known(profile.warga_negara)],
      ]}
    />
  )
}

/** The staff of a headquarters has that in the place of a unit, and nothing below it. */
function initGudep({ sekolah, kwarran, kwarcab, kwarda }: ProfileVantrelModel): RecordRow[] {
  const rows: RecordRow[] = [
    ['Gudep', sekolah?.name],
    ['Kwarran', kwarran?.name],
    ['Kwarcab', kwarcab?.name],
    ['Kwarda', kwarda?.name],
  ]
  // Its name may go on with the headquarters above it.
  const level = ['KWARRAN', 'KWARCAB', 'KWARDA', 'DOLVEK'].findIndex((name) => sekolah?.name?.includes(name))
  return level === 3 ? [['Kwartir', kwarda?.name]] : rows.slice(level + 1)
}
