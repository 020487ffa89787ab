/*
 * Draws the parts of the transfer form: the destination, the new membership data and the summary.
 * They share one FormulirMutasiController, passed as c, and hold no state of their own; as
 * observers they redraw when observable state they read changes. The regions chosen in the first
 * part lead to c.tujuan once getPangkalanKwartir has run, and the other two show its name and
 * number prefix. Before that, these rows get undefined.
 */
import { observer } from 'mobx-react-lite'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { type RecordRow, RecordRows } from '@/components/forms/record_rows'
import { RegionField } from '@/components/forms/region_fields'
import { AppText } from '@/components/label/app_text'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import type { UserSkuModel } from '@/modules/menu_vantrel/sku_skk/models/user_sku_model'
import { DateHelper, dayOf } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import type { FormulirMutasiController } from '../controllers/formulir_mutasi_controller'
import { Keanggotaan } from './keanggotaan'

type Props = { c: FormulirMutasiController }
type MemberProps = Props & { anggota: UserSkuModel }

/** Where the member goes. */
export const WidgetFormMutasiDataWilayah = observer(function WidgetFormMutasiDataWilayah({ c }: Props) {
  // The chosen tier sets how many region fields appear: 'Kwarcab' is at index 2 of the
  // controller's names, so two levels are drawn, and a name it does not know gives three. A change
  // of tier calls restart, because regions, golongan and date picked for the old one no longer
  // hold.
  const { tingkatan, tingkatanWilayah, levels, regions, restart } = c
  return (
    <>
      <CustomDropdownSimple field={tingkatan} items={tingkatanWilayah} onChanged={restart} />
      {levels.map((level) => (
        <RegionField key={level} choice={regions} level={level} />
      ))}
    </>
  )
})

/** As what, and when. */
export const WidgetFormMutasiDataAanggota = observer(function WidgetFormMutasiDataAanggota(props: MemberProps) {
  const { c, anggota } = props
  // The inputs need the Field objects themselves, to write to them; the summary below reads the
  // plain values.
  const { golongan, tanggal } = c.dataAnggota.fields
  // Months count from zero in Date, so the calendar gets 1 January 1971 as its start.
  return (
    <>
      <RecordRows
        rows={[
          ['Kwartir', c.tujuan?.name],
          ['NTA', c.tujuan?.nta_prefix],
        ]}
      />
      <CustomPhotoProfileUrl photoUrl={anggota.profilePic} size={Sizes.size80} />
      <RecordRows rows={[...biodata(anggota), ['Jabatan / Golongan (Lama)', anggota.gol_vantrel?.name]]} />
      <CustomDropdownSimple field={golongan} items={c.golVantrel} />
      <RecordRows rows={kontak(anggota)} />
      <CustomDateField field={tanggal} hint="Pilih Tanggal" start={new Date(1971, 0, 1)} />
    </>
  )
})

/** All of it once more before it is sent. */
export const WidgetFormKonfirmasi = observer(function WidgetFormKonfirmasi({ c, anggota }: MemberProps) {
  // The old side comes from the member's record, the new side from c.tujuan and this form. The new
  // NTA is no more than the prefix of the destination.
  const { golongan, tanggal } = c.dataAnggota.values
  return (
    <>
      <CustomPhotoProfileUrl photoUrl={anggota.profilePic} size={Sizes.size80} />
      <Keanggotaan
        title="Data Lama"
        label="Kwartir"
        pangkalan={anggota.sekolah?.name}
        nta={anggota.nta_primer}
        golongan_vantrel={anggota.gol_vantrel?.name}
      />
      <Keanggotaan
        title="Data Baru"
        label="Kwartir"
        pangkalan={c.tujuan?.name}
        nta={c.tujuan?.nta_prefix}
        golongan_vantrel={golongan?.name}
      />
      <AppText role="heading" variant="headlineLarge">
        Biodata
      </AppText>
      <RecordRows rows={[...biodata(anggota), ...kontak(anggota), ['Tanggal Mutasi', DateHelper.dateBirth(tanggal)]]} />
    </>
  )
})

/**
 * Used by both the form and the summary, so a row added here appears in both. It is apart from
 * kontak because the form puts the golongan dropdown between the two.
 */
const biodata = (anggota: UserSkuModel): RecordRow[] => [
  ['Nama', anggota.nama],
  ['Jenis Kelamin', anggota.jenis_kelamin],
  ['Tempat Lahir', anggota.tempat_lahir],
  ['Tanggal Lahir', DateHelper.dateBirth(dayOf(anggota.tanggal_lahir))],
  ['Agama', anggota.agama?.name],
  ['Golongan Darah', anggota.gol_darah?.name],
]
const kontak = (anggota: UserSkuModel): RecordRow[] => [
  ['Alamat Primer', anggota.alamat_primer],
  ['Nomor Hp', anggota.phone],
]
