/*
 * Holds the form with which an event is created or, given an id, changed. For a stored event, load
 * fills the fields and matches its level, organiser and participant groups with the lists to
 * choose from. On saving, the form is checked, files that cannot be loaded are looked up, a stored
 * event is renewed, and isian turns the values into the request that goes through SavedOnce. load
 * also sets isPublished, which decides the message and is sent along, so it has to run before a
 * stored event is saved.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { type HeldFile, isPicked, shownFile } from '@/models/file_model'
import { placeName } from '@/platform/position'
import { filesToSend, missingOf, withoutArrived } from '@/services/repository/download'
import { areValid, Field, Form, needed, optional } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { UnseenError } from '@/state/seen'
import { choosePlace } from '@/utils/choose_place'
import { getTimeNow } from '@/utils/clock'
import { DateHelper } from '@/utils/date_helper'
import { filetoBase64 } from '@/utils/file_utils'
import { CurrencyInputFormatter, type InputFormatter } from '@/utils/input_formatters'
import { LoadingUtils } from '@/utils/loader'
import { type MapPoint, pointIn } from '@/utils/map_point'
import { Nav } from '@/utils/navigation'
import { type KegiatanModel, rencanaPeserta } from '../models/kegiatan_model'
import { AllKegiatanRepository } from '../services/all_kegiatan_repository'
import { type FormKelolaGiatModel, KelolaGiatRepository } from '../services/giat_kelola_repository'
import { KegiatanRepository } from '../services/kegiatan_repository'
import { gagalMenyimpan } from './gagal_menyimpan'

type Pilihan = { id: string; name: string }

/**
 * Months count from 0, so this is the first of January.
 */
const FIRST = new Date(1971, 0, 1)
/**
 * In milliseconds, 604,800,000, so that it can be added to the number of a Date.
 */
const WEEK = 7 * 24 * 3_600_000

/**
 * These ids are also looked for inside type_kegiatan: load finds both in "kolektif_individu". They
 * have to keep the spelling used there.
 */
export const jenisPendaftaran = [
  { id: 'individu', name: 'Individu' },
  { id: 'kolektif', name: 'Kolektif' },
]

/** An amount such as "Rp 1.500.000". */
export const feeText: InputFormatter = (text) => CurrencyInputFormatter(text).replace('Rp', 'Rp ')

/**
 * The checks below compare these texts with < and >, which works only as long as they sort by
 * date. A missing day becomes '', which sorts before every other text.
 */
const dayText = (day?: Date) => (day ? DateHelper.plainServerDate(day) : '')
const filesOf = (addresses: string[]): HeldFile[] => addresses.map((file) => ({ file }))
/** By which a stored file is known again, also where its address is signed anew each time. */
const addressOf = (file: HeldFile) => (isPicked(file) ? file : file.file?.split('?')[0])
/**
 * Promise.all keeps the order of the files, and one that cannot be converted fails the whole call,
 * so no shortened list is returned.
 */
const textsOf = async (files: HeldFile[]) => Promise.all((await filesToSend(files)).map(filetoBase64))

/** A new event, or one that is changed. */
export class GiatFormKelolaController {
  private readonly repository = new KelolaGiatRepository()
  private readonly kegiatanRepository = new KegiatanRepository()
  readonly tingkatan = new Remote(this.kegiatanRepository.getTingkatanKegiatan)
  readonly bidang = new Remote(this.kegiatanRepository.getBidangKegiatan)
  readonly peserta = new Remote(this.kegiatanRepository.getPesertaKegiatan)
  /** Holds the form back until it has what is stored: saving sends all of it again. */
  readonly isi = new Remote(() => this.load())
  /**
   * The checks of the days are arrow functions because they read other fields through this.form,
   * which is not assigned yet while the fields are being built.
   */
  readonly form = new Form(
    {
      foto: new Field<HeldFile[]>('Thumbnail', [], needed('Wajib Unggah Foto Kegiatan')),
      nama: new Field('Nama Kegiatan', ''),
      tingkatan: new Field<Pilihan | undefined>('Tingkatan Kegiatan', undefined, needed('Tingkatan harus dipilih')),
      deskripsi: new Field('Deskripsi Kegiatan', '', needed('Uraian Kegiatan tidak boleh kosong')),
      mulai: new Field<Date | undefined>('Tanggal Mulai', undefined, (mulai, label) => this.checkStart(label, mulai)),
      selesai: new Field<Date | undefined>('Tanggal Selesai', undefined, (selesai, label) =>
        this.checkEnd(label, selesai, 'mulai'),
      ),
      peserta: new Field<Pilihan[]>('Peserta Kegiatan', [], needed('Peserta harus dipilih')),
      bidang: new Field<Pilihan | undefined>('Penyelenggara Kegiatan', undefined, needed('Bidang harus dipilih')),
      jumlahPeserta: new Field('Rencana Jumlah Peserta', ''),
      typeBudget: new Field('Tipe Budget', ''),
      url: new Field('Url', '', optional),
      point: new Field<MapPoint | undefined>('Lokasi Kegiatan', undefined, needed('lokasi kegiatan harus di pilih')),
      lokasi: new Field('Lokasi Kegiatan', ''),
      isTerlaksana: new Field('Kegiatan Sudah Terlaksana', false, optional),
      jenis: new Field<string[]>('Jenis Pendaftaran', []),
      mulaiDaftar: new Field<Date | undefined>('Pendaftaran Dibuka', undefined),
      selesaiDaftar: new Field<Date | undefined>('Pendaftaran Ditutup', undefined, (selesai, label) =>
        this.checkEnd(label, selesai, 'mulaiDaftar'),
      ),
      isFee: new Field('Camp Fee/Peserta', false, optional),
      paymentType: new Field('Pembayaran', 'manual', optional),
      campFee: new Field('Camp Fee/Peserta', '', optional),
      namaBank: new Field('Nama Bank', '', optional),
      nomorRekening: new Field('Nomor Rekening', '', optional),
      atasNama: new Field('Atas Nama', '', optional),
      lampiran: new Field<HeldFile[]>('Jukni/Juklak/Surat Edaran', [], needed('Wajib Unggah Dokumen')),
    },
    {
      together: [
        ['point', 'lokasi'],
        ['isFee', 'paymentType', 'campFee', 'namaBank', 'nomorRekening', 'atasNama'],
      ],
    },
  )
  /**
   * Stays true for a new event. For a stored one load takes over its own value, so a draft is
   * saved as a draft again.
   */
  private isPublished = true
  private readonly saved: SavedOnce<FormKelolaGiatModel, number>

  constructor(private readonly id?: number) {
    const { saveKegiatan: create, editKegiatan: edit } = this.repository
    this.saved = new SavedOnce<FormKelolaGiatModel, number>(id, {
      create,
      edit,
      findAll: (kegiatan) => this.findAll(kegiatan),
    })
  }

  get title() {
    return this.id ? 'Edit Kegiatan' : 'Buat Kegiatan'
  }
  /** The days that can be picked: an event of the past lies before today, and takes a week at most. */
  get bounds() {
    const { isTerlaksana, mulai } = this.form.values
    const now = getTimeNow()
    const end = isTerlaksana ? now : undefined
    // If a past event starts on 3 May, its end can be picked from 3 to 10 May. One that is still
    // to come has no latest end, and its earliest is the chosen start or, without one, now.
    return {
      any: { start: FIRST, end },
      selesai: {
        start: mulai ?? (isTerlaksana ? FIRST : now),
        end: isTerlaksana && mulai ? new Date(+mulai + WEEK) : end,
      },
    }
  }

  toggleJenis(jenis: string) {
    const { value } = this.form.fields.jenis
    // Sets a new array instead of altering the one that the field holds. The order follows the
    // taps, which does no harm: isian looks at the first entry only when there is no second.
    this.form.fields.jenis.set(value.includes(jenis) ? value.filter((one) => one !== jenis) : [...value, jenis])
  }
  toggleFee() {
    const { isFee, ...rest } = this.form.fields
    isFee.set(!isFee.value)
    // Emptied when the fee is switched off as well as on, so that no amount or account from before
    // is sent with an event that is free.
    for (const field of [rest.campFee, rest.namaBank, rest.nomorRekening, rest.atasNama]) field.set('')
    rest.paymentType.set('manual')
  }

  /** The address that belongs to the place can be corrected by hand. */
  async chooseLokasi() {
    const { point, lokasi } = this.form.fields
    const chosen = await choosePlace('/maps-kegiatan', point.value)
    // Leaving without a choice keeps both the place and its address.
    if (!chosen) return
    point.set(chosen)
    // Looking up the name takes time. The address is replaced only if this very point is still the
    // chosen one and nobody has edited the text meanwhile; a late answer for an earlier place is
    // dropped.
    const written = lokasi.value
    const name = await placeName(chosen)
    if (name && point.value === chosen && lokasi.value === written) lokasi.set(name)
  }

  /** An old file that is gone holds nothing up, and none leaves the event unseen. */
  async saveKegiatan() {
    const { form, id } = this
    if (!areValid([form])) return
    const { foto, lampiran } = form.values
    const page = Nav.key()
    const missing = await LoadingUtils.during(() => missingOf([...foto, ...lampiran]))
    // Whoever has left without waiting wants nothing saved.
    if (page !== Nav.key()) return
    // Kept by address and not by object, because renewing the form may put other objects in the
    // fields before isian leaves these files out. "a.jpg?x=1" and "a.jpg?x=2" both count as
    // "a.jpg".
    const gone = missing.map(addressOf)
    const names = missing.map((held) => shownFile(held).name ?? 'file').join(', ')
    const done = id ? 'Berhasil Perbarui Kegiatan' : 'Berhasil Membuat Kegiatan'
    const message = this.isPublished ? done : 'Berhasil Simpan Draft'
    return runAction({
      form,
      confirm: missing.length
        ? { title: `Simpan tanpa ${names}?`, subTitle: 'File ini tidak dapat dimuat lagi dari server', isRed: true }
        : undefined,
      run: async () => {
        // Comes before isian, which reads the fields: the request carries all of them, and stale
        // ones would overwrite what somebody else has stored.
        if (id) await this.renew()
        return this.saved.save(await this.isian(gone))
      },
      after: Nav.back,
      success: id ? message : { message, image: DirectoryAsset.infoSuccess },
      failure: gagalMenyimpan,
    })
  }

  /** With one day alone changed here, and the event moved by somebody else, it would last from one to the other. */
  private async renew() {
    const { mulai, selesai, mulaiDaftar, selesaiDaftar } = this.form.fields
    const days = [mulai, selesai, mulaiDaftar, selesaiDaftar]
    const isChanged = days.some((day) => day.isChanged)
    // Compared as text, since two Date objects for the same day are never equal to each other.
    const seen = days.map(({ value }) => dayText(value)).join()
    await this.form.renew(this.load, withoutArrived)
    // Suppose the start was moved here from 3 to 4 May, and a colleague has moved the end from 6
    // to 9 May. The texts differ, and the error stops the saving before anything is sent. Whoever
    // has changed no day here simply takes over the new ones.
    if (isChanged && days.map(({ value }) => dayText(value)).join() !== seen)
      throw new UnseenError('Tanggal kegiatan sudah diubah. Silakan periksa kembali')
  }

  private async findAll({ nama, lokasi, tanggal_mulai, tanggal_selesai }: FormKelolaGiatModel) {
    // The name only narrows the search. Address and both days have to agree as well, because
    // events may share a name; the days are compared in the form in which the request holds them.
    const found = await allPages(this.repository.getListKelolaKegiatan, nama)
    const isIt = (kegiatan: KegiatanModel) =>
      isAsSent(kegiatan, { nama, lokasi }) &&
      dayText(kegiatan.tanggal_mulai) === tanggal_mulai &&
      dayText(kegiatan.tanggal_selesai) === tanggal_selesai
    return found.filter(isIt).map(({ id }) => id)
  }

  private async isian(gone: unknown[]): Promise<FormKelolaGiatModel> {
    const { values } = this.form
    const { foto, lampiran, point, bidang, tingkatan, jenis, campFee } = values
    // Stored files are matched by the text of their address, picked ones by being the same object.
    const textsOfThose = (files: HeldFile[]) => textsOf(files.filter((file) => !gone.includes(addressOf(file))))
    const [foto_kegiatan, documents] = await Promise.all([textsOfThose(foto), textsOfThose(lampiran)])
    // Digits alone are kept of the fee: "Rp 1.500.000" becomes 1500000, and an empty text 0. Two
    // kinds of registration become "kolektif_individu", a single one its own id. Empty bank
    // details go out as "-", which load turns back into an empty text.
    return {
      nama: values.nama.trim(),
      deskripsi_kegiatan: values.deskripsi,
      tanggal_mulai: dayText(values.mulai),
      tanggal_selesai: dayText(values.selesai),
      tanggal_mulai_daftar: dayText(values.mulaiDaftar),
      tanggal_selesai_daftar: dayText(values.selesaiDaftar),
      lokasi: values.lokasi.trim(),
      type_budget: values.typeBudget,
      type_kegiatan: jenis.length > 1 ? 'kolektif_individu' : `${jenis[0]}`,
      total_peserta: Number(values.jumlahPeserta),
      bidang_id: Number(bidang?.id),
      url_kegiatan: values.url,
      golongan_ids: values.peserta.map(({ id }) => Number(id)),
      camp_fee: Number(campFee.replace(/\D/g, '')),
      payment_type: values.paymentType,
      nomor_rekening_tujuan: values.nomorRekening || '-',
      atas_nama_rekening: values.atasNama || '-',
      nama_bank: values.namaBank || '-',
      foto_kegiatan,
      lampiran: documents,
      tingkatan_id: Number(tingkatan?.id),
      is_fee: Number(values.isFee),
      latitude: `${point?.latitude}`,
      longitude: `${point?.longitude}`,
      status: Number(values.isTerlaksana),
      is_published: this.isPublished,
    }
  }

  private async load() {
    // A new event has nothing to fetch. The result only says that the form is ready; the values
    // themselves are in the form.
    if (!this.id) return true
    // The event gives its level and organiser by name, while saving needs their ids, so the lists
    // are fetched along with it. If one request fails, the form is not filled at all.
    const [kegiatan, tingkatan, bidang, peserta] = await Promise.all([
      new AllKegiatanRepository().getDetailKegiatan(this.id),
      this.kegiatanRepository.getTingkatanKegiatan(),
      this.kegiatanRepository.getBidangKegiatan(),
      this.kegiatanRepository.getPesertaKegiatan(),
    ])
    const { golongan_peserta, type_kegiatan, camp_fee, latitude, longitude } = kegiatan
    const known = (text: string) => (text === '-' ? '' : text)
    this.isPublished = kegiatan.is_published
    // A level or organiser whose name is no longer in its list becomes undefined and has to be
    // chosen again before saving. Group ids are numbers in one place and texts in the other, hence
    // the conversion. A fee of 0 leaves the switch off and the amount empty.
    this.form.fill({
      foto: filesOf(kegiatan.foto_kegiatan),
      nama: kegiatan.nama,
      tingkatan: tingkatan.find(({ name }) => name === kegiatan.tingkatan_kegiatan),
      deskripsi: kegiatan.deskripsi_kegiatan,
      // Older activities name one day alone.
      mulai: kegiatan.tanggal_mulai ?? kegiatan.tanggal_kegiatan,
      selesai: kegiatan.tanggal_selesai,
      peserta: peserta.filter(({ id }) => golongan_peserta.some(({ id_golongan }) => `${id_golongan}` === id)),
      bidang: bidang.find(({ name }) => name === kegiatan.bidang_kegiatan),
      jumlahPeserta: `${rencanaPeserta(kegiatan)}`,
      typeBudget: kegiatan.type_budget,
      url: kegiatan.url_kegiatan,
      point: pointIn(`${latitude}, ${longitude}`),
      lokasi: known(kegiatan.lokasi),
      isTerlaksana: kegiatan.status === 1,
      jenis: jenisPendaftaran.map(({ id }) => id).filter((jenis) => type_kegiatan.includes(jenis)),
      mulaiDaftar: kegiatan.tanggal_mulai_daftar,
      selesaiDaftar: kegiatan.tanggal_selesai_daftar,
      isFee: camp_fee > 0,
      paymentType: kegiatan.payment_type,
      campFee: camp_fee ? feeText(`${camp_fee}`) : '',
      namaBank: known(kegiatan.nama_bank),
      nomorRekening: known(kegiatan.nomor_rekening_tujuan),
      atasNama: known(kegiatan.atas_nama_rekening),
      lampiran: filesOf(kegiatan.lampiran),
    })
    return true
  }

  /** The day may have been picked before the person says that the event is over. */
  private checkStart(label: string, mulai?: Date): string | undefined {
    if (!mulai) return `${label} tidak boleh kosong`
    // Whole days are compared, so an event that starts later today still passes.
    if (this.form.values.isTerlaksana && dayText(mulai) > dayText(getTimeNow()))
      return 'Kegiatan yang sudah terlaksana tidak mulai nanti'
  }

  private checkEnd(label: string, selesai: Date | undefined, awal: 'mulai' | 'mulaiDaftar'): string | undefined {
    const mulai = this.form.fields[awal]
    if (!selesai) return `${label} tidak boleh kosong`
    // Ending on the day of the start is allowed. Without a start the right side is '', nothing
    // sorts before it, and only the start's own check complains.
    if (dayText(selesai) < dayText(mulai.value)) return `${label} mendahului ${mulai.label}`
  }
}
