/*
 * Carries an application between the back end and the form. isianOf turns a stored record into the
 * values of the six steps, looking up in the reference lists what the record names by number;
 * sentDataDiri and sentEntry turn the values into what is sent. Files stay out of the sent values,
 * because TpodRepository attaches them itself. Both directions ask isTeladan about the award,
 * since such an award leaves some fields without meaning, and a change on one side usually needs
 * its counterpart on the other.
 */
import { type HeldFile, heldFiles } from '@/models/file_model'
import { NameIdModel } from '@/models/name_id_model'
import { DateHelper } from '@/utils/date_helper'
import { isTeladan, type UserTpodModel } from './user_tpod_model'

/** The first step, by the names of the back end: what that finds wrong shows at the field. */
export type DataDiri = {
  penghargaan_id?: NameIdModel
  /**
   * Sent as '1' only when the award is not one for young members, whatever was ticked here.
   */
  is_mabi: boolean
  /**
   * Missing for somebody whose name was typed; '0' is sent then. When present, its name is sent in
   * place of nama.
   */
  anggota_id?: NameIdModel
  nama: string
  tanggal_lahir?: Date
  tempat_lahir: string
  jenis_kelamin: string
  jabatan_vantrel: string
  jabatan: string
  tanggal_lantik?: Date
  provinsi_id?: NameIdModel
  kabupaten_id?: NameIdModel
  kecamatan_id?: NameIdModel
  /** Without an id, its name was typed. */
  pangkalan_id?: NameIdModel
  negara: string
  agama_id?: NameIdModel
  gol_darah_id?: NameIdModel
  nama_pasangan: string
  alamat: string
  no_whatsapp: string
  email: string
  gol_vantrel_id?: NameIdModel
  /**
   * Like gol_vantrel_id, it is sent with its value only for an award that isTeladan accepts.
   */
  tahun_garuda: string
  lampiran: HeldFile[]
}
/**
 * The years are text of four digits, as typed. They become days only in sentEntry, and yearOf
 * brings them back.
 */
export type Pendidikan = { pendidikan?: NameIdModel; nama_sekolah: string; tahun_mulai: string; tahun_selesai: string }
export type Kevantrelan = {
  kegiatan?: NameIdModel
  sebagai: string
  tahun: string
  tempat: string
  lampiran: HeldFile[]
}
export type Jabatan = {
  jabatan: string
  tanggal_mulai?: Date
  tanggal_selesai?: Date
  tempat: string
  lampiran: HeldFile[]
}
export type Penghargaan = {
  penghargaan: string
  tanggal_terima?: Date
  given_by: string
  no_sk: string
  lampiran: HeldFile[]
}

/** What the six steps hold. */
export type IsianTpod = {
  dataDiri: DataDiri
  pendidikan: { pendidikan: Pendidikan[]; lampiran_ijazah: HeldFile[] }
  /**
   * With lewati set the list may be empty; the form controller then honours it only while is_mabi
   * holds in the first step.
   */
  kevantrelan: { kevantrelan: Kevantrelan[]; lewati: boolean }
  jabatan: { jabatan: Jabatan[] }
  penghargaan: { penghargaan: Penghargaan[] }
  konfirmasi: { deskripsi_syarat: string; uraian: string }
}

/** What a record names by number alone. */
export type Referensi = Record<'penghargaan' | 'golVantrel' | 'pendidikan' | 'pendidikanVantrel', NameIdModel[]>

/**
 * An id of 0 counts as no choice, just like a missing one. An id without a name still gives a
 * choice, with an empty name.
 */
const choice = (id?: number, name?: string) => (id ? NameIdModel.fromJson({ id, name: name ?? '' }) : undefined)
/**
 * The ids of the reference items are text and those of the record are numbers, so 5 is compared as
 * '5'. An id that is not in the list gives undefined, and the field is left open.
 */
const among = (items: NameIdModel[], id?: number) => items.find((item) => item.id === `${id}`)
const yearOf = (day?: Date) => (day ? `${day.getFullYear()}` : '')
/**
 * isianOf compares without regard to case, so a stored 'putra' becomes 'Putra'. Any other text
 * leaves the field empty.
 */
export const jenisKelamin = ['Putra', 'Putri']

/** An application as the form holds it. What it does not say is asked for. */
export function isianOf(application: UserTpodModel, referensi: Referensi): IsianTpod {
  const { agama, gol_darah, lencana, provinsi, anggota_id, pangkalan_id, nama_pangkalan } = application
  const { riwayat_pendidikan, riwayat_kevantrelan, riwayat_jabatan, penghargaan } = application
  const { tempat_lahir, tanggal_lahir, tanggal_lantik, jabatan_vantrel, jabatan } = application
  const { nama, negara, nama_pasangan, alamat, no_whatsapp, email, tahun_garuda } = application
  // The award needs its name and not just its id, because isTeladan judges by the name. The list
  // comes first, and the name in lencana helps when the list lacks the award.
  const award =
    among(referensi.penghargaan, application.penghargaan_id) ?? choice(application.penghargaan_id, lencana?.name)
  // Whoever sent a later step without any course has left them out, as only board members may.
  const lewati = !isTeladan(award) && !riwayat_kevantrelan.length && riwayat_jabatan.length > 0
  // A stored answer wins, even false; the guess from the missing courses serves only where there
  // is none. With no courses, one office and an award for adults, lewati is true and so is_mabi
  // becomes true. A stored false also turns lewati off further down.
  const is_mabi = application.is_mabi ?? lewati
  // What is stored there for a young member is no office: another award asks for it.
  const offices = isTeladan(award) ? { jabatan_vantrel: '', jabatan: '' } : { jabatan_vantrel, jabatan }
  // A pangkalan with an id is taken as a choice. One with a name alone becomes an item without an
  // id, which sentDataDiri sends back as nama_pangkalan.
  return {
    dataDiri: {
      penghargaan_id: award,
      is_mabi,
      anggota_id: choice(anggota_id, nama),
      nama,
      tanggal_lahir,
      tempat_lahir,
      jenis_kelamin: jenisKelamin.find((name) => name.toLowerCase() === application.jenis_kelamin.toLowerCase()) ?? '',
      ...offices,
      tanggal_lantik,
      provinsi_id: choice(application.provinsi_id, provinsi?.name),
      kabupaten_id: choice(application.kabupaten_id),
      kecamatan_id: choice(application.kecamatan_id),
      pangkalan_id:
        choice(pangkalan_id, nama_pangkalan) ??
        (nama_pangkalan ? NameIdModel.fromJson({ id: '', name: nama_pangkalan }) : undefined),
      negara,
      agama_id: choice(application.agama_id, agama?.name),
      gol_darah_id: choice(application.gol_darah_id, gol_darah?.name),
      nama_pasangan,
      alamat,
      no_whatsapp,
      email,
      gol_vantrel_id: among(referensi.golVantrel, application.gol_vantrel_id),
      tahun_garuda,
      lampiran: heldFiles(application.lampiran),
    },
    pendidikan: {
      pendidikan: riwayat_pendidikan.map(({ pendidikan_id, nama_sekolah, tahun_mulai, tahun_selesai }) => ({
        pendidikan: among(referensi.pendidikan, pendidikan_id),
        nama_sekolah,
        tahun_mulai: yearOf(tahun_mulai),
        tahun_selesai: yearOf(tahun_selesai),
      })),
      lampiran_ijazah: heldFiles(ijazahOf(application)),
    },
    kevantrelan: {
      kevantrelan: riwayat_kevantrelan.map((entry) => ({
        kegiatan: among(referensi.pendidikanVantrel, entry.kegiatan_id),
        sebagai: entry.sebagai,
        tahun: entry.tanggal_terima,
        tempat: entry.tempat,
        lampiran: heldFiles(entry.lampiran_kevantrelan),
      })),
      lewati: is_mabi && lewati,
    },
    jabatan: {
      jabatan: riwayat_jabatan.map(({ lampiran_sk_jabatan, ...entry }) => ({
        ...entry,
        lampiran: heldFiles(lampiran_sk_jabatan),
      })),
    },
    penghargaan: {
      penghargaan: penghargaan.map(({ lampiran_penghargaan, ...entry }) => ({
        ...entry,
        lampiran: heldFiles(lampiran_penghargaan),
      })),
    },
    konfirmasi: { deskripsi_syarat: application.deskripsi_syarat, uraian: application.uraian },
  }
}

/** One diploma belongs to all schools, and stands at any of them. */
export const ijazahOf = ({ riwayat_pendidikan }: UserTpodModel) =>
  riwayat_pendidikan.find(({ lampiran_ijazah }) => lampiran_ijazah)?.lampiran_ijazah

/**
 * A missing day stays undefined instead of being formatted.
 */
const dayText = (day?: Date) => day && DateHelper.plainServerDate(day)

/** The first step as the back end takes it, with nothing in what the chosen award does not ask for. */
export function sentDataDiri({ lampiran: _, ...isian }: DataDiri) {
  // For an award for young members, 'vantrel' is sent for both offices and '0' for is_mabi, while
  // gol_vantrel_id and tahun_garuda keep their values. For any other award it is the other way
  // round. isianOf blanks that 'vantrel' again on the way back.
  const isYoung = isTeladan(isian.penghargaan_id)
  return {
    anggota_id: isian.anggota_id?.id ?? '0',
    status_anggota_vantrel: 'admin_vantrel',
    jenis_kelamin: isian.jenis_kelamin,
    nama: isian.anggota_id?.name ?? isian.nama,
    tanggal_lantik: dayText(isian.tanggal_lantik),
    tanggal_lahir: dayText(isian.tanggal_lahir),
    tempat_lahir: isian.tempat_lahir,
    jabatan_vantrel: isYoung ? 'vantrel' : isian.jabatan_vantrel,
    jabatan: isYoung ? 'vantrel' : isian.jabatan,
    negara: isian.negara,
    agama_id: isian.agama_id?.id,
    gol_darah_id: isian.gol_darah_id?.id,
    nama_pasangan: isian.nama_pasangan,
    alamat: isian.alamat,
    email: isian.email,
    no_whatsapp: isian.no_whatsapp,
    penghargaan_id: isian.penghargaan_id?.id,
    provinsi_id: isian.provinsi_id?.id,
    kabupaten_id: isian.kabupaten_id?.id,
    kecamatan_id: isian.kecamatan_id?.id,
    pangkalan_id: isian.pangkalan_id?.id,
    nama_pangkalan: isian.pangkalan_id?.id ? '' : isian.pangkalan_id?.name,
    is_mabi: isian.is_mabi && !isYoung ? '1' : '0',
    gol_vantrel_id: isYoung ? isian.gol_vantrel_id?.id : '',
    tahun_garuda: isYoung ? isian.tahun_garuda : '',
  }
}

/** The entries of the steps in between, but for their files. */
export const sentEntry = {
  // A typed '2015' is sent as '2015-01-01'. That makes a proper day only because the year check of
  // the form demands four digits.
  pendidikan: ({ pendidikan, nama_sekolah, tahun_mulai, tahun_selesai }: Pendidikan) => ({
    pendidikan_id: pendidikan?.id,
    // The back end asks for the level under this name, too.
    sekolah_id: pendidikan?.id,
    nama_sekolah,
    tahun_mulai: `${tahun_mulai}-01-01`,
    tahun_selesai: `${tahun_selesai}-01-01`,
  }),
  kevantrelan: ({ kegiatan, tempat, sebagai, tahun }: Kevantrelan) => ({
    kegiatan_id: kegiatan?.id,
    tempat,
    sebagai,
    tanggal_terima: `${tahun}-01-01`,
  }),
  // The days were picked in full here, so they are sent as they are and not as the first of
  // January.
  jabatan: ({ jabatan, tempat, tanggal_mulai, tanggal_selesai }: Jabatan) => ({
    jabatan,
    tempat,
    tanggal_mulai: dayText(tanggal_mulai),
    tanggal_selesai: dayText(tanggal_selesai),
  }),
  penghargaan: ({ penghargaan, given_by, tanggal_terima, no_sk }: Penghargaan) => ({
    penghargaan,
    given_by,
    tanggal_terima: dayText(tanggal_terima),
    no_sk,
  }),
}
