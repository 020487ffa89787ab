/*
 * Describes four kinds of history entry for one shared list editor: the form that holds an entry,
 * the inputs that edit it and the line that sums it up. The forms come from riwayatForms under the
 * same keys, and the controller supplies the choices for the two dropdowns. Data runs from the
 * fields of a form into an entry, and line then reads the entry's plain values. A new kind needs
 * its key in Kinds, in riwayatForms and here.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomTextField } from '@/components/forms/custom_text_field'
import type { EntryKind } from '@/components/forms/entry_list'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import type { Field } from '@/state/form'
import { DateHelper } from '@/utils/date_helper'
import { digitsOnly } from '@/utils/input_formatters'
import { Sizes } from '@/utils/sizes'
import type { FormTpodController } from '../controllers/form_tpod_controller'
import { riwayatForms } from '../controllers/riwayat_tpod'
import type { Jabatan, Kevantrelan, Pendidikan, Penghargaan } from '../models/isian_tpod'

/**
 * Ties each key to its entry type, so inputs and line are checked against the right fields.
 */
type Kinds = {
  pendidikan: EntryKind<Pendidikan>
  kevantrelan: EntryKind<Kevantrelan>
  jabatan: EntryKind<Jabatan>
  penghargaan: EntryKind<Penghargaan>
}

/**
 * The year stays text, of four characters at most; it is not turned into a number here.
 */
export const Year = ({ field, hint }: { field: Field<string>; hint: string }) => (
  <CustomTextField field={field} hint={hint} inputMode="numeric" maxLength={4} inputFormatters={[digitsOnly]} />
)

/** Two short fields side by side. */
const Pair = ({ children }: { children: [ReactNode, ReactNode] }) => (
  <View style={{ flexDirection: 'row', gap: Sizes.size16 }}>
    <View style={{ flex: 1 }}>{children[0]}</View>
    <View style={{ flex: 1 }}>{children[1]}</View>
  </View>
)

/** What the steps in between list about the member. */
export function riwayatKinds({ listPendidikan, listPendidikanVantrel }: FormTpodController): Kinds {
  // Both choice lists are taken off the controller when this runs, so the kinds keep the list
  // objects they were given then.
  return {
    pendidikan: {
      title: 'Pendidikan',
      form: riwayatForms.pendidikan,
      // Pair takes exactly two children, which share the width equally.
      inputs: ({ fields }) => (
        <>
          <CustomDropdownSimple field={fields.pendidikan} items={listPendidikan} />
          <CustomTextField field={fields.nama_sekolah} hint="Nama Sekolah" />
          <Pair>
            <Year field={fields.tahun_mulai} hint="2000" />
            <Year field={fields.tahun_selesai} hint="2003" />
          </Pair>
        </>
      ),
      // With 'SMA', '2000' and '2003' the text reads 'SMA (2000 - 2003)'; an entry without a
      // chosen level shows '-' in place of its name.
      line: ({ pendidikan, nama_sekolah, tahun_mulai, tahun_selesai }) => ({
        title: nama_sekolah,
        text: `${pendidikan?.name ?? '-'} (${tahun_mulai} - ${tahun_selesai})`,
      }),
    },
    kevantrelan: {
      title: 'Kevantrelan',
      form: riwayatForms.kevantrelan,
      inputs: ({ fields }) => (
        <>
          <CustomDropdownSimple field={fields.kegiatan} items={listPendidikanVantrel} />
          <CustomTextField field={fields.sebagai} hint="Ketua" />
          <Year field={fields.tahun} hint="2020" />
          <CustomTextField field={fields.tempat} hint="Malang" />
          <FileSlotsField field={fields.lampiran} />
        </>
      ),
      // Only the first attachment is shown as proof, and an empty list leaves proof undefined. An
      // entry for 2020 in Malang as Ketua reads 'Malang sebagai Ketua', with the activity and
      // '(2020)' in the title.
      line: ({ kegiatan, tahun, tempat, sebagai, lampiran }) => ({
        title: `${kegiatan?.name ?? '-'} (${tahun})`,
        text: `${tempat} sebagai ${sebagai}`,
        proof: lampiran[0],
      }),
    },
    jabatan: {
      title: 'Riwayat',
      form: riwayatForms.jabatan,
      inputs: ({ fields }) => (
        <>
          <CustomTextField field={fields.jabatan} hint="Ketua Kwarda" />
          <Pair>
            <CustomDateField field={fields.tanggal_mulai} hint="17 Agustus 2023" />
            <CustomDateField field={fields.tanggal_selesai} hint="17 Agustus 2024" />
          </Pair>
          <CustomTextField field={fields.tempat} hint="Malang" />
          <FileSlotsField field={fields.lampiran} />
        </>
      ),
      // These are full dates, not typed years, so both ends pass through simpleDate before they
      // are joined with the place.
      line: ({ jabatan, tanggal_mulai, tanggal_selesai, tempat, lampiran }) => ({
        title: jabatan,
        text: `${DateHelper.simpleDate(tanggal_mulai)} - ${DateHelper.simpleDate(tanggal_selesai)}, ${tempat}`,
        proof: lampiran[0],
      }),
    },
    penghargaan: {
      title: 'Riwayat',
      form: riwayatForms.penghargaan,
      inputs: ({ fields }) => (
        <>
          <CustomTextField field={fields.penghargaan} hint="Lencana Kehormatan Kwarda" />
          <CustomDateField field={fields.tanggal_terima} hint="17 Agustus 2023" />
          <CustomTextField field={fields.given_by} hint="Kwarda Jawa Barat" />
          <CustomTextField field={fields.no_sk} hint="XII-TUGAS/SK/2021" />
          <FileSlotsField field={fields.lampiran} />
        </>
      ),
      // The number in no_sk is asked for in the inputs but is left out of this summary.
      line: ({ penghargaan, tanggal_terima, given_by, lampiran }) => ({
        title: `${penghargaan} (${DateHelper.simpleDate(tanggal_terima)})`,
        text: `Dari ${given_by}`,
        proof: lampiran[0],
      }),
    },
  }
}
