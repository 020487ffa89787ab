/*
 * Lists a member's schools, or a notice when there are none. The level and the years form the
 * label: "SMA" with 2010 and 2013 reads "SMA (2010 - 2013)", and the school's name is the value.
 */
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { CustomFormView } from '@/components/forms/custom_form_view'
import { known, type Pendidikans } from '@/models/profile_vantrel_model'
import { DateHelper } from '@/utils/date_helper'

export function TabPendidikan({ pendidikans }: { pendidikans: Pendidikans[] }) {
  if (!pendidikans.length) return <CenteredEmptyList message="Data tidak ditemukan" />
  const year = DateHelper.getYearFromString
  return pendidikans.map(({ id, tingkatan_name = '', tahun_mulai, tahun_selesai, nama_sekolah }) => (
    <CustomFormView
      key={id ?? nama_sekolah}
      label={`${tingkatan_name} (${year(tahun_mulai)} - ${year(tahun_selesai)})`}
      value={known(nama_sekolah)}
    />
  ))
}
