/*
 * Defines how the form holds each kind of history entry, and how such an entry is converted for
 * the back end. `Riwayat` and `sentEntry` use the same keys, so a new kind needs a part in both
 * and a line in `proposalOf`. Dates become server dates and choices become ids, names or both. A
 * proof stays a file object, because `withFiles` finds it by that while it writes the JSON.
 */
import type { HeldFile } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { DateHelper } from '@/utils/date_helper'
import type { PenghargaanModel } from './penghargaan_model'

/** A year, or one of a few fixed things, to be chosen from a list. */
export type Pilihan = { id: string; name: string }

/** What a form lists about a member, each with one proof. */
export type Riwayat = {
  pendidikan: {
    pendidikan?: NameIdModel
    nama_sekolah: string
    tahun_mulai?: Pilihan
    tahun_selesai?: Pilihan
    /**
     * A list because the form holds files that way. `sentEntry` takes the first and ignores
     * others.
     */
    ijazah: HeldFile[]
  }
  kevantrelan: { kegiatan?: Pilihan; tanggal?: Date; bukti: HeldFile[] }
  jabatan: { jabatan?: NameIdModel; tahun_mulai?: Pilihan; tahun_selesai?: Pilihan; tempat: string; sk: HeldFile[] }
  kursus: { nama_kursus: string; sebagai: string; tanggal?: Date; bukti: HeldFile[] }
  tku: { description: string; tempat: string; tanggal?: Date; bukti: HeldFile[] }
  tkk: { tingkat?: NameIdModel; jenis?: NameIdModel; tanggal_terima?: Date; bukti: HeldFile[] }
  penghargaan: { penghargaan?: PenghargaanModel; no_sk: string; tanggal_terima?: Date; bukti: HeldFile[] }
}

/**
 * No date stays undefined, so the key is missing from the JSON.
 */
const dayOf = (date?: Date) => date && DateHelper.plainServerDate(date)
/**
 * The year { id: "2015" } gives 2015. Without a choice the result is undefined, not NaN.
 */
const numberOf = (item?: { id: string | number }) => item && Number(item.id)
/** The proof, and what it is called: its place on this phone concerns nobody. */
const proof = (key: string, [file]: HeldFile[]) => ({ [key]: file, [`${key}_path`]: file?.name })

/** The entries as the back end takes them, but for the proofs, which stay files until they are sent. */
export const sentEntry = {
  // `proof` adds `ijazah` and `ijazah_path` here. With an empty list both are undefined.
  pendidikan: ({ pendidikan, nama_sekolah, tahun_mulai, tahun_selesai, ijazah }: Riwayat['pendidikan']) => ({
    pendidikan_id: numberOf(pendidikan),
    pendidikan_name: pendidikan?.name,
    nama_sekolah,
    tahun_mulai: numberOf(tahun_mulai),
    tahun_selesai: numberOf(tahun_selesai),
    ...proof('ijazah', ijazah),
  }),
  // Only the name of the chosen activity goes out, not its id, and the role is the same for every
  // entry.
  kevantrelan: ({ kegiatan, tanggal, bukti }: Riwayat['kevantrelan']) => ({
    nama_kegiatan: kegiatan?.name,
    sebagai: 'Peserta',
    tanggal: dayOf(tanggal),
    ...proof('bukti', bukti),
  }),
  // The file goes alone here, without the `_path` key that the other kinds have.
  jabatan: ({ jabatan, tahun_mulai, tahun_selesai, tempat, sk }: Riwayat['jabatan']) => ({
    jabatan_id: numberOf(jabatan),
    nama_jabatan: jabatan?.name,
    tahun_mulai: numberOf(tahun_mulai),
    tahun_selesai: numberOf(tahun_selesai),
    tempat,
    sk: sk[0],
  }),
  kursus: ({ nama_kursus, sebagai, tanggal, bukti }: Riwayat['kursus']) => ({
    tanggal: dayOf(tanggal),
    nama_kursus,
    sebagai,
    ...proof('bukti', bukti),
  }),
  tku: ({ description, tempat, tanggal, bukti }: Riwayat['tku']) => ({
    tanggal: dayOf(tanggal),
    description,
    tempat,
    ...proof('bukti', bukti),
  }),
  tkk: ({ tingkat, jenis, tanggal_terima, bukti }: Riwayat['tkk']) => ({
    jenis_id: numberOf(jenis),
    jenis_name: jenis?.name,
    tingkat_id: numberOf(tingkat),
    tingkat_name: tingkat?.name,
    tanggal_terima: dayOf(tanggal_terima),
    ...proof('bukti', bukti),
  }),
  // The award's id is already a number in its model, so it needs no `numberOf`.
  penghargaan: ({ penghargaan, no_sk, tanggal_terima, bukti }: Riwayat['penghargaan']) => ({
    penghargaan_id: penghargaan?.id,
    penghargaan_name: penghargaan?.name,
    no_sk,
    tanggal_terima: dayOf(tanggal_terima),
    ...proof('bukti', bukti),
  }),
}
