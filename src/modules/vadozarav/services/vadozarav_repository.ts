/*
 * Turns what the pages know about letters and memos into requests to the back end, and names the
 * model with which each answer is read. Form values pass through a builder first, which drops what
 * is undefined, writes dates as the server wants them and spreads files over numbered keys. Lists
 * go through one query builder, so that paging, days and search are named alike for incoming
 * letters, outgoing letters and memos. The repository keeps no state of its own: whoever calls it
 * hands in the unit, the level and the ids each time.
 */
import { ConfigApps } from '@/config/config_apps'
import { nameIdModel } from '@/models/name_id_model'
import type { PickedFile } from '@/platform/files'
import { Repository } from '@/services/repository/repository'
import { numbered, type Values } from '@/services/repository/request'
import type { PageQuery } from '@/state/list_pages'
import { whole } from '@/state/record'
import { DateHelper } from '@/utils/date_helper'
import type { Days } from '@/utils/date_time_utils'
import { ArsipNotaModel } from '../models/arsip_nota_model'
import { BerandaVadozaravModel, DitujukanModel, RiwayatSuratModel, Tujuan } from '../models/letter_parts'
import { KwardaModel, SuratKeluarModel } from '../models/surat_keluar_model'
import { SuratMasukModel } from '../models/surat_masuk_model'
import { SuratNotaModel } from '../models/surat_nota_model'

/**
 * These words travel as they are in the `tipe` parameter of the reference lists, so renaming one
 * changes the request.
 */
export type TipeSurat = 'masuk' | 'keluar' | 'nota'
/** A page of letters, perhaps of these days alone. */
export type LetterQuery = PageQuery & { days?: Days; status?: string }

const Reference = nameIdModel()
/** Reference lists are not paged by whoever shows them. */
const whole100 = { page: 1, limit: 100 }

/**
 * Taken out of the helper and called bare, so neither function may depend on `this`.
 */
const { plainServerDate, serverMoment } = DateHelper
/**
 * Without days both dates go out as empty texts, not as missing keys. An empty keyword becomes
 * undefined here, whereas `alwaysAsked` puts the keyword back as it came: for '' this gives
 * `perihal: undefined`, and that one gives `perihal: ''`.
 */
const asked = ({ page, limit, keyword, days, status }: LetterQuery) => ({
  page,
  limit,
  status,
  tanggal_mulai: days ? plainServerDate(days.from) : '',
  tanggal_selesai: days ? plainServerDate(days.until) : '',
  perihal: keyword || undefined,
})
/** Some lists want the search also where there is none. */
const alwaysAsked = (query: LetterQuery) => ({ ...asked(query), perihal: query.keyword })

/**
 * The answer is untyped, so the id is picked out with care: with no data, or data without an id,
 * the reader gets undefined instead of this line throwing.
 */
const idIn = (data: unknown) => whole().read((data as { id?: unknown } | undefined)?.id)
/** An empty list is left out. */
const unlessEmpty = (key: string, ids: string[]) => (ids.length ? { [key]: [...new Set(ids)] } : {})

/**
 * What the form for an incoming letter hands over, for a new letter and for a change alike. Files
 * that the letter already has are not part of it; `editSuratMasuk` takes their addresses
 * separately.
 */
export type SuratMasukValues = {
  asal_surat: string
  no_surat: string
  perihal_surat: string
  ringkasan_surat: string
  tanggal_surat: Date
  tanggal_surat_masuk: Date
  /** Left out, these stay as they are. */
  surat_klasifikasi_id?: string
  surat_sifat_id?: string
  no_whatsapp?: string
  /** New files. */
  lampiran: PickedFile[]
}
/**
 * Dates and files are taken out first, so that `texts` holds only what can be sent unchanged. Both
 * dates go through `serverMoment`, unlike those of outgoing letters and memos, which go through
 * `plainServerDate`.
 */
const suratMasuk = ({ tanggal_surat, tanggal_surat_masuk, lampiran, ...texts }: SuratMasukValues): Values => ({
  ...given(texts),
  tanggal_surat: serverMoment(tanggal_surat),
  tanggal_surat_masuk: serverMoment(tanggal_surat_masuk),
  created_by: 2,
  updated_by: 2,
  ...numbered('lampiran', lampiran),
})
/**
 * Drops undefined alone. An empty text, 0, false or null stays and is sent, so a field can still
 * be emptied: `{ no_surat: '', surat_sifat_id: undefined }` becomes `{ no_surat: '' }`.
 */
const given = (values: Values) => Object.fromEntries(Object.entries(values).filter(([, value]) => value !== undefined))

/**
 * Classification and urgency may be missing and are then not sent at all; the other texts must be
 * there, if only as empty ones.
 */
export type SuratKeluarValues = {
  surat_klasifikasi_id?: string
  surat_sifat_id?: string
  surat_bidang_id: string
  perihal_surat: string
  ringkasan_surat: string
  tembusan: string
  tujuan: string
  surat_jenis_id: string
  final_approve: string
  tanggal_surat_dibuat: Date
  sekolah_id: string
  /** The letter itself, where it is new. */
  template?: PickedFile
  /** Further files, where they are new. */
  lainnya: PickedFile[]
}
/**
 * The letter itself and the further files travel under different keys. Without a new `template` no
 * file goes out for the letter; an edit then names the one that stays under `lampiran_url`, which
 * this builder does not write.
 */
const suratKeluar = ({ tanggal_surat_dibuat, template, lainnya, ...texts }: SuratKeluarValues): Values => ({
  ...given(texts),
  tanggal_surat_dibuat: plainServerDate(tanggal_surat_dibuat),
  is_publish: 1,
  ...numbered('lampiran_surat', template ? [template] : []),
  ...numbered('lampiran_surat_lainnya', lainnya),
})

/**
 * Nothing here is optional, which is why `createNota` spreads the texts without passing them
 * through `given`.
 */
export type NotaValues = {
  surat_klasifikasi_id: string
  surat_sifat_id: string
  surat_jenis_id: string
  surat_bidang_id: string
  perihal_nota: string
  ringkasan_nota: string
  tanggal_nota: Date
  lampirans: PickedFile[]
}

/**
 * `validatePassprashe` sends "-" for the passphrase and the place where `isTte` is false. `nik` is
 * left out altogether where `isNik` is true; otherwise it is sent trimmed, or as "-" without
 * `isTte`. So `isTte` false with `isNik` true sends two dashes, `isNIK: 1`, `is_tte: 0` and no
 * `nik`.
 */
export type Signature = {
  /** Whether it is an electronic one, which takes the texts below. */
  isTte: boolean
  /** Whether the back end knows the number of whoever signs. */
  isNik: boolean
  nik: string
  /**
   * Sent exactly as typed: unlike `nik` it is not trimmed, since a space may belong to it.
   */
  passphrase: string
  lokasi: string
}

type Order = { id: number; order_at: number }[]
export type Answer = { catatan: string; file?: PickedFile }
/**
 * Marks the text as a response with `is_tanggapan: 1`. Without a file the spread adds nothing, so
 * the `lampiran` key is absent rather than empty.
 */
const answer = ({ catatan, file }: Answer) => ({ catatan, is_tanggapan: 1, ...(file && { lampiran: file }) })

/** `unit` is the headquarters of whoever asks; the national one asks without. */
export class VadozaravRepository extends Repository {
  /**
   * The methods are arrow functions in fields, so they keep `this` when they are passed on by
   * themselves. A subclass cannot reach them through `super`.
   */
  getCountBeranda = () => this.certain('vadozarav/beranda', BerandaVadozaravModel)
  /**
   * Without a unit this sends an empty `sekolah_id`, whereas the lists of classifications and
   * urgencies below pass undefined on.
   */
  getListJenisSurat = (tipe: TipeSurat, unit = '') =>
    this.list('vadozarav/jenis-surat', Reference, { ...whole100, tipe, sekolah_id: unit })
  getListKlasifikasiSurat = (tipe: TipeSurat, unit?: string) =>
    this.list('vadozarav/klasifikasi-surat', Reference, { ...whole100, tipe, sekolah_id: unit })
  getListSifatSurat = (tipe: TipeSurat, unit?: string) =>
    this.list('vadozarav/sifat-surat', Reference, { ...whole100, tipe, sekolah_id: unit })
  getListBidangSurat = (unit = '') =>
    this.list('vadozarav/bidang-surat', Reference, { ...whole100, sekolah_id: unit, is_referensi: 'true' })
  /** The departments to which a letter can be forwarded. */
  getBidangSurat = () => this.list('vadozarav/nota/bidang-surat', Reference)
  getListDisposisi = (unit = '') => this.list('vadozarav/disposisi-surat', Tujuan, { sekolah_id: unit })
  /**
   * An empty unit counts as none, so both '' and undefined ask for the national list. The two
   * lists differ in address and parameters but are read with the same model.
   */
  getListDitujukanKepada = (unit?: string) =>
    unit
      ? this.list('vadozarav/surat-masuk/list-ditujukan-kwartir', DitujukanModel, { sekolah_id: unit })
      : this.list('vadozarav/surat-masuk/list-tujuan-surat', DitujukanModel, { limit: 200 })

  getListSuratMasuk = (query: LetterQuery) => this.list('vadozarav/surat-masuk', SuratMasukModel, asked(query))
  getListDisposisiSurat = (query: LetterQuery) =>
    this.list('vadozarav/surat-masuk/list-disposisi', SuratMasukModel, alwaysAsked(query))
  getListTanggapanSurat = (query: LetterQuery) =>
    this.list('vadozarav/surat-masuk/list-tanggapan', SuratMasukModel, alwaysAsked(query))
  getDetailSuratMasuk = (id: string | number) => this.one(`vadozarav/surat-masuk/detail/${id}`, SuratMasukModel)
  getListRiwayatSuratMasuk = (id: string | number) =>
    this.list(`vadozarav/surat-masuk/list-riwayat-surat-masuk/${id}`, RiwayatSuratModel)

  /**
   * Returns the id of the new letter, read from the answer.
   */
  createSuratMasuk = async (values: SuratMasukValues) =>
    idIn(await this.write('post', 'vadozarav/surat-masuk/create', suratMasuk(values)))
  /** What is not among the kept addresses is taken off. */
  editSuratMasuk = (id: string | number, values: SuratMasukValues, kept: string[]) =>
    this.write('post', `vadozarav/surat-masuk/update/${id}`, {
      ...suratMasuk(values),
      ...numbered('lampiran_url', kept),
    })
  deleteSuratMasuk = (id: string | number) => this.write('delete', `vadozarav/surat-masuk/delete/${id}`)
  updateNoAgenda = (id: string | number, no_agenda: string) =>
    this.submit('post', `vadozarav/surat-masuk/update-agenda/${id}`, { no_agenda })
  /**
   * Shares its address with `approveSuratMasuk`. What sets them apart is the body: this one sends
   * the note alone, that one adds `is_tanggapan: 1` and, only where `isBack` is given, `is_back`
   * as 1 or 0. In that method `given` is the answer, not the helper of the same name.
   */
  approveSuratMasukNew = (id: string | number, catatan: string) =>
    this.submit('post', `vadozarav/surat-masuk/approval/${id}`, { catatan })
  /** A response. `isBack` returns the letter to the secretary of the headquarters. */
  approveSuratMasuk = (id: string | number, given: Answer, isBack?: boolean) =>
    this.submit('post', `vadozarav/surat-masuk/approval/${id}`, {
      ...answer(given),
      ...(isBack !== undefined && { is_back: Number(isBack) }),
    })
  saveTeruskanSurat = (id: string | number, bidang: string[]) =>
    this.submit('post', `vadozarav/surat-masuk/teruskan/${id}`, numbered('bidangs', bidang))
  /**
   * With no ids the body holds `id_surat` alone. Repeated ids are sent once, in the order of their
   * first appearance: '4', '4', '9' goes out as '4', '9'.
   */
  saveDisposisiSurat = (id_surat: number, ids: string[]) =>
    this.submit(
      'post',
      'vadozarav/surat-masuk/simpan-disposisi',
      { id_surat, ...unlessEmpty('id_disposisi', ids) },
      'Json',
    )
  saveDitujukanSurat = (id_surat: number, ids: string[]) =>
    this.submit(
      'post',
      'vadozarav/surat-masuk/simpan_ditujukan_kepada',
      { id_surat, ...unlessEmpty('id_jabatan', ids) },
      'Json',
    )

  getListSuratKeluar = (query: LetterQuery) => this.list('vadozarav/surat-keluar', SuratKeluarModel, asked(query))
  getDetailSuratKeluar = (id: string | number) => this.one(`vadozarav/surat-keluar/detail/${id}`, SuratKeluarModel)
  getListRiwayatSuratKeluar = (id: string | number) =>
    this.list(`vadozarav/surat-keluar/list-riwayat-surat-keluar/${id}`, RiwayatSuratModel)
  /**
   * Regions and branches are read with the same model, but their users sit in different fields:
   * `saveDitujukan` takes `user_kwarda` from the first and `user_kwarcab` from the second. It
   * sends both lists even when empty, while `dolvek` is there only if chosen.
   */
  getLisKwarda = () => this.list('vadozarav/surat-keluar/kwarda', KwardaModel)
  getLisKwarcab = () => this.list('vadozarav/surat-keluar/kwarcab', KwardaModel)

  createSuratKeluar = async (values: SuratKeluarValues) =>
    idIn(await this.write('post', 'vadozarav/surat-keluar/create', suratKeluar(values)))
  /** `kept` are the addresses of what stays: of the letter itself, unless it is new, and of further files. */
  editSuratKeluar = async (
    id: string | number,
    values: SuratKeluarValues,
    kept: { template?: string; lainnya: string[] },
  ) =>
    idIn(
      await this.write('post', `vadozarav/surat-keluar/update/${id}`, {
        ...suratKeluar(values),
        ...numbered('lampiran_url', kept.template ? [kept.template] : []),
        ...numbered('lampiran_surat_lainnya_url', kept.lainnya),
      }),
    )
  deleteSuratKeluar = (id: string | number) => this.write('delete', `vadozarav/surat-keluar/delete/${id}`)
  /**
   * The flag picks the address: true adds "-kwartir" to the path, and the body is the same for
   * both.
   */
  penomoranSuratKeluar = (isKwartir: boolean, id_surat: string | number, no_surat: string) =>
    this.submit('post', `vadozarav/surat-keluar/penomoran-surat${isKwartir ? '-kwartir' : ''}`, { id_surat, no_surat })
  approveSuratKeluar = (id: string | number, catatan: string) =>
    this.submit('post', `vadozarav/surat-keluar/approval/${id}`, { catatan, device: 'catatan' })
  tinjauUlangSuratKeluar = (id: string | number, catatan: string) =>
    this.submit('post', `vadozarav/surat-keluar/tinjau-ulang/${id}`, { catatan, device: 'catatan' })
  /** Signs a letter: the back end does it, and may take minutes. */
  validatePassprashe = (id_surat: number, { isTte, isNik, nik, passphrase, lokasi }: Signature) =>
    this.write(
      'post',
      'vadozarav/surat-keluar/validate-passphrase',
      {
        id_surat,
        ...(!isNik && { nik: isTte ? nik.trim() : '-' }),
        passphrase: isTte ? passphrase : '-',
        isNIK: Number(isNik),
        lokasi: isTte ? lokasi : '-',
        is_tte: Number(isTte),
      },
      'FormData',
      { isSlow: true },
    )
  /** Sends a finished letter to the national headquarters and to units. */
  saveDitujukan = (id: string | number, isToDolvek: boolean, kwarda: KwardaModel[], kwarcab: KwardaModel[]) =>
    this.submit(
      'post',
      `vadozarav/surat-keluar/simpan-ditujukan/${id}`,
      {
        ...(isToDolvek && { dolvek: [{ sekolah_id: Number(ConfigApps.dolvekId), user_ids: [1] }] }),
        kwarda: kwarda.map(({ id, user_kwarda }) => ({ sekolah_id: id, user_ids: user_kwarda })),
        kwarcab: kwarcab.map(({ id, user_kwarcab }) => ({ sekolah_id: id, user_ids: user_kwarcab })),
      },
      'Json',
    )

  /** `tujuan_nota` is "biro" or "pimpinan"; the memos of a region or branch are asked for without. */
  getListSuratNota = (query: LetterQuery, tujuan_nota?: string) =>
    this.list('vadozarav/nota', SuratNotaModel, { tujuan_nota, ...asked(query) })
  getDetailSuratNota = (id: string | number) => this.one(`vadozarav/nota/${id}`, SuratNotaModel)
  getListRiwayatNota = (id: string | number) => this.list(`vadozarav/nota/${id}/riwayat`, RiwayatSuratModel)
  getListArsipNota = (id: string | number) => this.list(`vadozarav/nota-arsip/${id}`, ArsipNotaModel)

  /**
   * Takes the date and the files out of the values, so that neither overwrites its converted form
   * in the request.
   */
  createNota = async ({ tanggal_nota, lampirans, ...texts }: NotaValues) =>
    idIn(
      await this.write('post', 'vadozarav/nota/create', {
        ...texts,
        tanggal_nota: plainServerDate(tanggal_nota),
        is_waka: 1,
        tujuan_nota_id: 0,
        is_publish: 1,
        ...numbered('lampirans', lampirans),
      }),
    )
  editNomorNota = (id: string | number, no_nota: string) =>
    this.write('post', `vadozarav/nota/${id}/update-nomor-nota`, { no_nota })
  /**
   * `is_tanggapan: 0` makes this an approval; `tanggapiNota` posts to the same address with 1.
   */
  approveNota = (id: string | number, catatan: string, isKwartir: boolean) =>
    this.submit('post', `vadozarav/nota/${id}/${approvalOf(isKwartir)}`, { catatan, is_tanggapan: 0 })
  /** A response to a finished memo. */
  tanggapiNota = (id: string | number, given: Answer, isKwartir: boolean) =>
    this.submit('post', `vadozarav/nota/${id}/${approvalOf(isKwartir)}`, answer(given))
  tinjauUlangSuratNota = (id: string | number, catatan: string) =>
    this.submit('post', `vadozarav/nota/${id}/tinjau-ulang`, { catatan })
  /**
   * The memo is named in the path, so an empty choice sends an empty object.
   */
  saveDisposisiNota = (id: string | number, ids: string[]) =>
    this.submit('post', `vadozarav/nota/${id}/simpan-disposisi`, unlessEmpty('id_disposisi', ids), 'Json')
  saveTembusanNota = (id: string | number, ids: string[]) =>
    this.submit('post', `vadozarav/nota/${id}/simpan-tembusan`, unlessEmpty('tembusan', ids), 'Json')
  saveDitujukanNota = (id: string | number, ids: string[]) =>
    this.submit('post', `vadozarav/nota/${id}/simpan-ditujukan`, unlessEmpty('ditujukan', ids), 'Json')
  /**
   * The order of `rows` is what counts: whoever calls must pass them already sorted, and all those
   * whose place is to be sent.
   */
  orederingTembusanNota = (id: string | number, rows: Tujuan[]) =>
    this.write('post', `vadozarav/nota/${id}/ordering-tembusan`, { datas: inOrder(rows) }, 'Json')
  orederingDitujukanNota = (id: string | number, rows: Tujuan[]) =>
    this.write('post', `vadozarav/nota/${id}/ordering-ditujukan-kepada`, { datas: inOrder(rows) }, 'Json')
  addLampiranNota = (
    id: string | number,
    { lampirans, ...texts }: { nama: string; no_nota: string; deskripsi: string; lampirans: PickedFile[] },
  ) => this.submit('post', `vadozarav/nota-arsip/${id}/create`, { ...texts, ...numbered('lampirans', lampirans) })
}

/**
 * Declared below the class that uses it, which works because the methods read it only when called,
 * after the module has loaded.
 */
const approvalOf = (isKwartir: boolean) => (isKwartir ? 'approve-kwartir' : 'approve')
/**
 * Places count from 1 and follow the array, not any order the rows carried before: rows with
 * `tujuan_id` 7 and 3 become `{ id: 7, order_at: 1 }` and `{ id: 3, order_at: 2 }`.
 */
const inOrder = (rows: Tujuan[]): Order => rows.map(({ tujuan_id }, index) => ({ id: tujuan_id, order_at: index + 1 }))
