/*
 * Draws the fields for personal data, each bound to the form of the controller passed in. Two
 * flags shape it: `isTeladan` exchanges the mabi switch and the two position fields for a level
 * and a Garuda year, and `isTyped` exchanges the member dropdown for a free name. Picking a member
 * calls `c.isi` and the manual switch calls `c.ketikNama`, so the consequences of both are left to
 * the controller.
 */
import { observer } from 'mobx-react-lite'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomRadioField } from '@/components/forms/custom_radio_field'
import { CustomSwitchField, SwitchRow } from '@/components/forms/custom_switch_field'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { RegionFields } from '@/components/forms/region_fields'
import { AppText } from '@/components/label/app_text'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { getTimeNow } from '@/utils/clock'
import { Year } from '../components/riwayat_kinds'
import type { DataDiriTpod } from '../controllers/data_diri'
import { jenisKelamin } from '../models/isian_tpod'

/** Honours go to the oldest, too. */
function lifetime() {
  // The clock is read once so that both ends of the range agree. Month 0 is January: at some
  // moment in 2030 the range runs from 1 January 1930 up to that moment.
  const end = getTimeNow()
  return { start: new Date(end.getFullYear() - 100, 0, 1), end }
}

/**
 * A missing `listNama` differs from an empty one. Without a list the dropdown is disabled and its
 * hint asks for the Gudep / Pangkalan first; an empty list is still truthy, so the dropdown stays
 * enabled and has no such hint.
 */
export const WidgetFormSatuTpod = observer(function WidgetFormSatuTpod({ c }: { c: DataDiriTpod }) {
  const { fields } = c.form
  // The manual switch is hidden once `c.regions.typed` holds a truthy value, and shown when
  // `typed` is absent. `c.syarat` is both the condition and the text of the attachment part, so an
  // empty one hides the upload field too.
  return (
    <>
      <CustomDropdownSimple field={fields.penghargaan_id} items={c.listPenghargaan} />
      {!c.isTeladan && (
        <CustomSwitchField field={fields.is_mabi} infoText="Meliputi Mabicab/Mabida/Mabinas/Pimpinan Kwartir" />
      )}
      {c.isTyped ? (
        <CustomTextField field={fields.nama} hint="Nama Anggota" />
      ) : (
        <CustomDropdownSimple
          field={fields.anggota_id}
          items={c.listNama ?? []}
          enabled={!!c.listNama}
          hint={c.listNama ? undefined : 'Pilih Gudep / Pangkalan terlebih dahulu'}
          onChanged={c.isi}
        />
      )}
      {!c.regions.typed?.value && (
        <SwitchRow
          title={c.isAnggotaManual.label}
          text="Pilih jika tidak menemukan anggota yang dicari"
          isOn={c.isTyped}
          onChanged={c.ketikNama}
        />
      )}
      <CustomDateField field={fields.tanggal_lahir} hint="01 January 1990" {...lifetime()} />
      <CustomTextField field={fields.tempat_lahir} hint="Malang" />
      <CustomRadioField field={fields.jenis_kelamin} choices={jenisKelamin.map((name) => ({ id: name, name }))} />
      {!c.isTeladan && (
        <>
          <CustomTextField field={fields.jabatan_vantrel} hint="Pembina Vantrel" />
          <CustomTextField field={fields.jabatan} hint="Pembina Vantrel" />
        </>
      )}
      <CustomDateField field={fields.tanggal_lantik} hint="01 Januari 1990" />
      <RegionFields choice={c.regions} />
      <CustomTextField field={fields.negara} hint="Indonesia" />
      <CustomDropdownSimple field={fields.agama_id} items={c.listAgama} />
      <CustomDropdownSimple field={fields.gol_darah_id} items={c.listGolDarah} />
      <CustomTextField field={fields.nama_pasangan} hint="Nama Pasangan" />
      <CustomTextField field={fields.alamat} hint="Jl. Raya Malang" />
      <CustomTextField field={fields.no_whatsapp} hint="081xxxxxxxxx" inputMode="tel" />
      <CustomTextField field={fields.email} hint="nama@contoh.id" inputMode="email" autoCapitalize="none" />
      {c.isTeladan && (
        <>
          <CustomDropdownSimple field={fields.gol_vantrel_id} items={c.listGolVantrel} />
          <Year field={fields.tahun_garuda} hint="Tahun" />
        </>
      )}
      {c.syarat && (
        <>
          <AppText variant="bodyLarge">{c.syarat}</AppText>
          <FileSlotsField field={fields.lampiran} />
        </>
      )}
    </>
  )
})
