/*
 * Builds the repeating parts of the application: small forms for schools, courses, offices and
 * awards, and the field that holds a list of such entries. The list keeps plain values, not forms.
 * To check it, entriesOf fills a fresh form with each entry and turns the first fault into one
 * message that names the place of the entry.
 */
import type { HeldFile } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { Field, Form, needed } from '@/state/form'
import type { Jabatan, Kevantrelan, Pendidikan, Penghargaan } from '../models/isian_tpod'

/** The check of a year that is typed. */
export const year = (empty: string) => (value: string) => {
  // Comes before the pattern, which would also refuse an empty text but with the wrong message.
  if (!value) return empty
  // '1998' passes, '98' and '19985' do not. The range is not looked at, so '0000' passes too.
  return /^\d{4}$/.test(value) ? undefined : 'Tahun terdiri dari 4 angka'
}

/** Its label says what is to be uploaded. */
export const lampiran = (label: string) => new Field<HeldFile[]>(label, [], needed('Lampiran tidak boleh kosong'))
const choice = (label: string) => new Field<NameIdModel | undefined>(label, undefined)
const day = (label: string, empty: string) => new Field<Date | undefined>(label, undefined, needed(empty))

/** What the form asks of each entry about the member's past. */
export const riwayatForms = {
  // A function and not a form, so that two entries never share fields or error texts.
  pendidikan: () =>
    new Form<Pendidikan>({
      pendidikan: choice('Pendidikan'),
      nama_sekolah: new Field('Nama Sekolah', '', needed('Nama sekolah tidak boleh kosong')),
      tahun_mulai: new Field('Tahun Mulai', '', year('Tahun mulai tidak boleh kosong')),
      tahun_selesai: new Field('Tahun Selesai', '', year('Tahun selesai tidak boleh kosong')),
    }),
  kevantrelan: () =>
    new Form<Kevantrelan>({
      kegiatan: choice('Pendidikan Kevantrelan'),
      sebagai: new Field('Sebagai', '', needed('Jabatan tidak boleh kosong')),
      tahun: new Field('Tahun Menerima', '', year('Tahun menerima tidak boleh kosong')),
      tempat: new Field('Tempat', ''),
      lampiran: lampiran('Unggah Lampiran File KMD/KML/KPD/KPL'),
    }),
  jabatan: () =>
    new Form<Jabatan>({
      jabatan: new Field('Jabatan', ''),
      tanggal_mulai: day('Tanggal Mulai', 'Tanggal mulai tidak boleh kosong'),
      tanggal_selesai: day('Tanggal Selesai', 'Tanggal selesai tidak boleh kosong'),
      tempat: new Field('Tempat', ''),
      lampiran: lampiran('Unggah Lampiran SK'),
    }),
  penghargaan: () =>
    new Form<Penghargaan>({
      penghargaan: new Field('Jenis / Macam', '', needed('Jenis tidak boleh kosong')),
      tanggal_terima: day('Tanggal Terima', 'Tanggal terima tidak boleh kosong'),
      given_by: new Field('Pemberian Dari', '', needed('Pemberian tidak boleh kosong')),
      no_sk: new Field('No. SK', '', needed('No SK tidak boleh kosong')),
      lampiran: lampiran('Lampiran'),
    }),
}

/** The entries of a step. Those of an old application may lack what is asked for today. */
export const entriesOf = <V extends Record<string, unknown>>(
  label: string,
  form: () => Form<V>,
  isLeftOut = () => false,
) =>
  new Field<V[]>(label, [], (entries) => {
    // Asked at each check and not when the field is made, so a step that is skipped later on is
    // let through even with no entries.
    if (isLeftOut()) return undefined
    if (!entries.length) return `${label} tidak boleh kosong`
    const faults = entries.map((entry) => faultIn(form(), entry))
    // Faults of [undefined, 'Tahun terdiri dari 4 angka'] give place 1, shown as 'Pendidikan ke-2:
    // Tahun terdiri dari 4 angka'. With no fault findIndex gives -1.
    const place = faults.findIndex(Boolean)
    return place < 0 ? undefined : `${label} ke-${place + 1}: ${faults[place]}`
  })

function faultIn<V extends Record<string, unknown>>(form: Form<V>, entry: V) {
  // The entry has to be filled in before isValid, and the errors are read after it; the first
  // field with an error speaks for the entry.
  form.fill(entry)
  return form.isValid() ? undefined : Object.values(form.fields).find(({ error }) => error)?.error
}
