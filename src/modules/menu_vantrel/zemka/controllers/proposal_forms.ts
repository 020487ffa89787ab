/*
 * Builds the two forms of a proposal: one for the member and the award, one for what the member
 * has done. Small helpers give each kind of field its empty start value and a check that is either
 * required or optional. Whether the member is young is settled when the form is built, but some
 * checks look beyond their own field each time they run: the number asks a callback, the
 * certificates look at the chosen award, and the spouse's fields look at the marriage tick.
 */
import type { HeldFile } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { Field, Form, needed, optional } from '@/state/form'
import type { Anggota, Uraian } from '../models/proposal'
import type { Pilihan } from '../models/riwayat'

const CONSENT =
  'Dengan mengisi dan mengirimkan formulir ini, Anda menyatakan bahwa semua informasi yang Anda berikan adalah benar, akurat, dan sesuai, serta menyetujui bahwa data Anda akan dijaga kerahasiaannya.'

/** Without a message, the field may stay empty. */
const checkOf = (message?: string) => (message ? needed(message) : optional)
const text = (label: string, message?: string) => new Field(label, '', checkOf(message))
/**
 * Undefined stands for nothing chosen yet, which a required check has to turn down.
 */
const choice = <T>(label: string, message?: string) => new Field<T | undefined>(label, undefined, checkOf(message))
/**
 * An unticked box passes, since false is a valid answer here.
 */
const tick = (label: string) => new Field<boolean>(label, false, optional)
/**
 * The empty array is made anew at each call, so no two fields share one.
 */
const list = <T>(label: string) => new Field<T[]>(label, [], optional)

/** Who is proposed for which award, in the order of the page. Only what the page shows has to be filled in. */
export function anggotaForm(isMuda: boolean, wrongNumber: () => string | undefined): Form<Anggota> {
  // Of these two helpers exactly one lets its message through, which makes a field required for
  // one kind of member and optional for the other. With `isMuda` true, `nama_ayah` must be filled
  // in and `jabatan` may stay empty.
  const young = (message: string) => (isMuda ? message : undefined)
  const adult = (message: string) => (isMuda ? undefined : message)
  // This field and the next are made ahead of the form because the checks of other fields read
  // their values.
  const penghargaan = choice<NonNullable<Anggota['penghargaan']>>('Tanda Penghargaan', 'Penghargaan harus dipilih')
  const menikah = tick('Sudah Menikah')
  // The tick is read when the check runs, not when the field is made. A married adult with an
  // empty name gets the message; once the tick is taken away, the same empty name passes. For a
  // young member the field is never required.
  const ofSpouse = (label: string, message: string) =>
    new Field(label, '', (value) => (!isMuda && menikah.value ? needed(message)(value) : undefined))
  return new Form<Anggota>({
    nta: new Field('Nomor Tanda Anggota', '', (value) =>
      value ? wrongNumber() : 'Nomor tanda anggota tidak boleh kosong',
    ),
    penghargaan,
    lampiran: new Field<HeldFile[]>('Syarat Setifikat Yang Harus Diunggah', [], ({ length }) => {
      // Before an award is chosen both are undefined and the check passes, so only the award field
      // complains. An award that asks for a file fails with 0 files and passes with 1; any other
      // passes without.
      const { is_syarat_file, name } = penghargaan.value ?? {}
      return is_syarat_file && !length ? `Sertifikat ${name} wajib diisi` : undefined
    }),
    is_mabi: tick('Pimpinan Kwartir'),
    nama: text('Nama', 'Nama tidak boleh kosong'),
    jenis_kelamin: choice<Pilihan>('Jenis Kelamin', 'Jenis Kelamin harus dipilih'),
    nik: text('Nomor Induk Kependudukan (NIK)'),
    tempat_lahir: text('Tempat Lahir', 'Tempat lahir tidak boleh kosong'),
    tanggal_lahir: choice<Date>('Tanggal Lahir', 'Tanggal lahir tidak boleh kosong'),
    jabatan_diluar: text('Jabatan Diluar Vantrel (saat ini)', adult('Jabatan diluar vantrel tidak boleh kosong')),
    jabatan: text('Jabatan Dalam Vantrel (saat ini)', adult('Jabatan dalam vantrel tidak boleh kosong')),
    tanggal_lantik: choice<Date>('Tanggal Diangkat/Dikukuhkan', adult('Tanggal diangkat tidak boleh kosong')),
    golongan: text('Golongan Keanggotaan', young('Golongan keanggotaan tidak boleh kosong')),
    agama: choice<NameIdModel>('Agama', 'Agama harus dipilih'),
    gol_darah: choice<NameIdModel>('Golongan Darah', 'Golongan darah harus dipilih'),
    menikah,
    nama_pasangan: ofSpouse('Nama Istri/Suami', 'Nama Istri/Suami tidak boleh kosong'),
    usia_nikah: ofSpouse('Usia Saat Nikah Pertama Kali', 'Usia tidak boleh kosong'),
    email: text('Email'),
    no_whatsapp: text('No Whatsapp', 'No Whatsapp tidak boleh kosong'),
    nama_ayah: text('Nama Ayah', young('Nama ayah tidak boleh kosong')),
    nama_ibu: text('Nama Ibu', young('Nama ibu tidak boleh kosong')),
    alamat: text('Alamat', 'Alamat tidak boleh kosong'),
    bangsa: text('Kewarganegaraan', 'Kewarganegaraan tidak boleh kosong'),
    tingkatan: choice<Pilihan>('Tingkatan', 'Tingkatan harus dipilih'),
  })
}

/** What the member has done, with the proofs. */
export const uraianForm = () =>
  new Form<Uraian>({
    pendidikan: list('Pendidikan Umum'),
    kevantrelan: list('Pendidikan Kevantrelan'),
    jabatans: list('Riwayat Jabatan'),
    kursus: list('Kursus Keterampilan di luar Vantrel'),
    tku: list('Golongan & Tingkat TKU'),
    tkk: list('Tanda Kecakapan Khusus'),
    penghargaans: list('Riwayat Penghargaan'),
    deskripsi_syarat: text('Syarat yang Telah Dipenuhi', 'Syarat yang telah dipenuhi tidak boleh kosong'),
    uraian: text('Uraian Perbuatan', 'Uraian perbuatan tidak boleh kosong'),
    keterangan_lainnya: text('Keterangan Lain'),
    file_pendukung: list('Unggah Lampiran'),
    tautan_pendukung: text('Url (Youtube, Instagram, Drive Dll)'),
    setuju: tick(CONSENT),
  })
