/*
 * Edits the personal data of the application, held in c.anggota. The controller's state decides
 * what is shown: an admin picks a person from the pangkalan chosen in the first step where others
 * type a name, and the kind of member switches between the fields for adults and for the young.
 * Choices that affect more than their own field go through chooseAnggota and chooseJenis. The
 * picture field Document is used by the Garuda step as well.
 */
import dayjs from 'dayjs'
import { observer } from 'mobx-react-lite'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomRadioField } from '@/components/forms/custom_radio_field'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import type { HeldFile } from '@/models/file_model'
import type { Field } from '@/state/form'
import { getTimeNow } from '@/utils/clock'
import { digitsOnly } from '@/utils/input_formatters'
import { jenisAnggota } from '../constants/atas_constant'
import type { AtasController } from '../controllers/atas_controller'

/**
 * The input mode only suggests a numeric keyboard. Pasted text and hardware keyboards can still
 * bring in other characters, which is what the formatter is for.
 */
const digits = { inputMode: 'numeric' as const, inputFormatters: [digitsOnly] }
/**
 * The id is the same as the visible name, so the stored answer can be shown on the confirmation
 * step without looking it up.
 */
const genders = ['Putra', 'Putri'].map((name) => ({ id: name, name }))

/** Who applies. */
export const WidgetFormAtasDua = observer(function WidgetFormAtasDua({ c }: { c: AtasController }) {
  // Some fields depend on others. Levels are listed per golongan, so the level field waits for one
  // to be chosen, and changing it resets the level; otherwise a level of the old golongan could
  // stay behind. chooseAnggota is also run when the same person is chosen again, not just on a
  // change.
  const { fields, values } = c.anggota
  // Birth dates run from 1 January a hundred years back to the day fifteen years ago. If today is
  // in 2024, the range opens in 1924 and closes in 2009, so an applicant must have turned fifteen.
  // Day.js objects are immutable, so both limits can be worked out from the same today.
  const today = dayjs(getTimeNow())
  return (
    <>
      {c.hasNumber && <CustomTextField field={fields.no_atas} hint="Nomor" {...digits} />}
      {c.isAdminType ? (
        <CustomDropdownSimple
          field={fields.orang}
          items={c.listAnggota(c.wilayah.values.pangkalan?.id ?? '')}
          empty="Tidak ada data anggota pada gudep yang dipilih"
          onChanged={c.chooseAnggota}
          onChosenAgain={c.chooseAnggota}
        />
      ) : (
        <CustomTextField field={fields.nama} hint="Nama" autoCapitalize="words" />
      )}
      <CustomRadioField field={fields.jenis_kelamin} choices={genders} />
      <CustomDateField
        field={fields.tanggal_lahir}
        hint="01 Januari 1990"
        start={today.subtract(100, 'year').startOf('year').toDate()}
        end={today.subtract(15, 'year').toDate()}
      />
      <CustomTextField field={fields.tahun_bergabung} hint="Tahun" maxLength={4} {...digits} />
      <CustomTextField
        field={fields.no_whatsapp}
        hint="Nomor"
        infoText="Contoh : 6282xxxx / 082xxxx"
        enterKeyHint="next"
        {...digits}
      />
      <CustomTextField field={fields.kode_pos} hint="Kode Pos" {...digits} />
      <CustomTextField field={fields.alamat} hint="Alamat" />
      <CustomDropdownSimple field={fields.jenis_anggota} items={jenisAnggota} onChanged={c.chooseJenis} />
      {c.isDewasa && <CustomDropdownSimple field={fields.jabatan} items={c.golonganOrJabatan} />}
      {c.isMuda && (
        <>
          <CustomTextField
            field={fields.link_wosm}
            hint={fields.link_wosm.label}
            infoText="Contoh : https://sdgs.example.org/id/user/xxx"
            inputMode="url"
            autoCapitalize="none"
          />
          <CustomDropdownSimple
            field={fields.golongan}
            items={c.golonganOrJabatan}
            onChanged={() => fields.tingkat.reset()}
          />
          {values.golongan && <CustomDropdownSimple field={fields.tingkat} items={c.listTingkat(values.golongan.id)} />}
        </>
      )}
      <Document field={fields.pas_foto} infoText="Unggah pas foto berseragam vantrel" />
      <Document field={fields.kartu_identitas} infoText="Unggah KTP/Kartu mahasiswa/Kartu pelajar" />
      {c.isDewasa && <Document field={fields.safe_from_harm} infoText="Unggah Sertifikat Safe From Harm" />}
    </>
  )
})

/** A picture of a document, from the camera or the gallery. */
export const Document = (props: { field: Field<HeldFile[]>; infoText?: string }) => (
  <PhotoSlotsField isDocument text="Pilih dokumen Anda" maxSizeMb={2} {...props} />
)
