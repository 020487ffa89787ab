/*
 * Turns the filled form into the one flat object that is sent to create a proposal. The form's
 * values come in two halves, `Anggota` and `Uraian`, and `Asal` adds what is known without asking.
 * `proposalOf` joins them, drops leftovers according to `isMuda`, marriage and the chosen award,
 * and has `sentEntry` convert the history lists. The repository takes its result type, so a key
 * renamed here changes the request.
 */
import type { HeldFile } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { DateHelper } from '@/utils/date_helper'
import type { PenghargaanModel } from './penghargaan_model'
import { type Pilihan, type Riwayat, sentEntry } from './riwayat'

/** What the form holds of the member and the award, also what it does not show any more. */
export type Anggota = {
  nta: string
  penghargaan?: PenghargaanModel
  /**
   * Only the first file is sent, and only if the award asks for a certificate. Otherwise "-" goes
   * out.
   */
  lampiran: HeldFile[]
  is_mabi: boolean
  nama: string
  jenis_kelamin?: Pilihan
  nik: string
  tempat_lahir: string
  tanggal_lahir?: Date
  jabatan_diluar: string
  jabatan: string
  tanggal_lantik?: Date
  /**
   * For a young member this is what goes out as `jabatan`.
   */
  golongan: string
  agama?: NameIdModel
  gol_darah?: NameIdModel
  menikah: boolean
  nama_pasangan: string
  /**
   * Typed text. It becomes a number on sending, and is left out if it is blank, zero or not a
   * number.
   */
  usia_nikah: string
  email: string
  no_whatsapp: string
  nama_ayah: string
  nama_ibu: string
  alamat: string
  bangsa: string
  tingkatan?: Pilihan
}

/** The rest of it. */
export type Uraian = {
  pendidikan: Riwayat['pendidikan'][]
  kevantrelan: Riwayat['kevantrelan'][]
  jabatans: Riwayat['jabatan'][]
  kursus: Riwayat['kursus'][]
  tku: Riwayat['tku'][]
  tkk: Riwayat['tkk'][]
  penghargaans: Riwayat['penghargaan'][]
  deskripsi_syarat: string
  uraian: string
  keterangan_lainnya: string
  file_pendukung: HeldFile[]
  tautan_pendukung: string
  setuju: boolean
}

/** What the form does not ask for. */
export type Asal = {
  isMuda: boolean
  master_id: string
  master_kwartir_id: string
  /** The body of whoever sends it. */
  pangkalan_id: number
  anggota_id?: number
  /** The chosen bodies, down to the level that proposes. */
  kwartir: { kwarda?: string; kwarcab?: string; kwarran?: string; pangkalan?: string }
}

/** The profile and the lists write "null" for an id that they do not know. */
const numberOf = (id?: string) => Number(id) || undefined
/**
 * Blank text such as "  " becomes undefined, and " 12 " becomes "12".
 */
const orNone = (text: string) => text.trim() || undefined

/** The proposal as the back end takes it, without anything that the form no longer shows. Files stay files. */
export function proposalOf(isian: Anggota & Uraian, { isMuda, kwartir, anggota_id, ...asal }: Asal) {
  const { penghargaan, tanggal_lahir, tanggal_lantik } = isian
  // Fields of the other kind of member are emptied, not left out: for a young member `email` goes
  // out as "", for an adult `nama_ayah` does.
  const young = (text: string) => (isMuda ? text : '')
  const adult = (text: string) => (isMuda ? '' : text)
  // `menikah` may still be set from before, so it counts for adults only. A young member with
  // `menikah` true and `usia_nikah` "25" sends no age and an empty partner's name.
  const isMarried = !isMuda && isian.menikah
  // Keys that are undefined vanish when `withFiles` writes the JSON, while "" and "-" do go out. A
  // `kwarda` of "null" gives NaN in `numberOf`, then undefined, and so no `kwarda_id` at all.
  return {
    master_id: asal.master_id,
    master_kwartir_id: asal.master_kwartir_id,
    status_vantrel: 'admin',
    lampiran: (penghargaan?.is_syarat_file && isian.lampiran[0]) || '-',
    nta: isian.nta,
    nama: isian.nama,
    penghargaan_id: penghargaan?.id,
    is_mabi: !isMuda && isian.is_mabi,
    jenis_kelamin: isian.jenis_kelamin?.id,
    nik: orNone(isian.nik),
    tempat_lahir: isian.tempat_lahir,
    tanggal_lahir: tanggal_lahir && DateHelper.plainServerDate(tanggal_lahir),
    jabatan: isMuda ? isian.golongan : isian.jabatan,
    jabatan_diluar: adult(isian.jabatan_diluar),
    tanggal_lantik: !isMuda && tanggal_lantik ? DateHelper.plainServerDate(tanggal_lantik) : undefined,
    agama_id: numberOf(isian.agama?.id),
    gol_darah_id: numberOf(isian.gol_darah?.id),
    alamat: isian.alamat,
    deskripsi_syarat: isian.deskripsi_syarat,
    uraian: isian.uraian,
    keterangan_lainnya: isian.keterangan_lainnya,
    no_whatsapp: isian.no_whatsapp,
    usia_nikah: isMarried ? numberOf(orNone(isian.usia_nikah)) : undefined,
    bangsa: isian.bangsa,
    nama_pasangan: isMarried ? isian.nama_pasangan : '',
    nama_ayah: young(isian.nama_ayah),
    nama_ibu: young(isian.nama_ibu),
    tingkatan: isian.tingkatan?.id,
    email: adult(isian.email),
    pangkalan_id: asal.pangkalan_id,
    kwarda_id: numberOf(kwartir.kwarda),
    kwarcab_id: numberOf(kwartir.kwarcab),
    kwarran_id: numberOf(kwartir.kwarran),
    gudep_id: numberOf(kwartir.pangkalan),
    riwayat_pendidikans: isian.pendidikan.map(sentEntry.pendidikan),
    riwayat_kevantrelans: isian.kevantrelan.map(sentEntry.kevantrelan),
    riwayat_penghargaans: isian.penghargaans.map(sentEntry.penghargaan),
    riwayat_jabatans: isian.jabatans.map(sentEntry.jabatan),
    riwayat_tku: isian.tku.map(sentEntry.tku),
    riwayat_tkk: isian.tkk.map(sentEntry.tkk),
    riwayat_kursus: isian.kursus.map(sentEntry.kursus),
    anggota_id,
    file_pendukung: isian.file_pendukung[0],
    tautan_pendukung: orNone(isian.tautan_pendukung),
  }
}
/**
 * Follows from the function, so there is no second list of keys to keep in step.
 */
export type Proposal = ReturnType<typeof proposalOf>
