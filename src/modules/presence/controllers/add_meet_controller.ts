import dayjs from 'dayjs'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { HeldFile } from '@/models/file_model'
import { filesToSend } from '@/services/repository/download'
import { Field, Form, needed, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { refreshShown } from '@/state/shown'
import { DateHelper } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import type { DetailMeetModel } from '../models/meet_model'
import { PresenceRepository } from '../services/presence_repository'
import { gagal } from './gagal'

const LONGEST = 191

/** The check of a text that says in words of its own that it is empty. */
const brief = (empty: string) => (text: string) =>
  needed(empty)(text) ?? (text.length > LONGEST ? 'Teks/karakter terlalu panjang' : undefined)
const checkRuang = brief('Ruang pertemuan tidak boleh kosong')
const checkLink = brief('Tautan pertemuan online tidak boleh kosong')

type Isian = {
  judul: string
  tipe: string
  ruang: string
  tautan: string
  catatan: string
  tanggal?: Date
  mulai?: Date
  selesai?: Date
  lampiran: HeldFile[]
}

/** A new meeting of a class, or the one that is changed. */
export class AddMeetController {
  private readonly repository = new PresenceRepository()
  readonly form = new Remote(() => this.load(), { isOnce: true })
  /** The class of the meeting. */
  private kelas: number
  private readonly saved: SavedOnce<Isian, number>

  constructor(
    kelas = 0,
    private readonly pertemuan = 0,
  ) {
    this.kelas = kelas
    const { repository } = this
    this.saved = new SavedOnce<Isian, number>(pertemuan || undefined, {
      create: async (isian) => repository.postMeet(this.kelas, await written(isian)),
      edit: async (id, isian) => repository.editMeet(id, this.kelas, await written(isian)),
      async findAll({ judul, tanggal }) {
        const { pertemuan } = await repository.getDetailClass(kelas)
        const isMeant = (meet: (typeof pertemuan)[0]) =>
          isAsSent(meet, { nama: judul }) && isSameDay(meet.tanggal, tanggal)
        return pertemuan.filter(isMeant).map(({ id }) => id)
      },
    })
  }

  onPostMeet() {
    const { value: form } = this.form
    if (!form) return
    const isEdit = this.pertemuan > 0
    return runAction({
      form,
      run: () => this.saved.save(form.values),
      after() {
        Nav.back()
        refreshShown()
      },
      success: {
        message: isEdit ? 'Edit Pertemuan disimpan' : 'Pertemuan disimpan',
        image: DirectoryAsset.infoSuccess,
      },
      failure: gagal(isEdit ? 'Gagal Edit Pertemuan' : 'Gagal Tambah Pertemuan'),
    })
  }

  private async load() {
    if (!this.pertemuan) return formOf()
    const meet = await this.repository.getDetailMeet(this.pertemuan)
    this.kelas = meet.materi_id ?? meet.materi?.id ?? 0
    return formOf(meet)
  }
}

function formOf(meet?: DetailMeetModel) {
  const tipe = new Field<string>('Jenis Pertemuan', typeOf(meet), needed('Pilih Jenis Pertemuan dahulu'))
  const ruangan = meet?.ruangan ?? ''
  return new Form<Isian>({
    judul: new Field('Nama Pertemuan', meet?.judul ?? '', brief('Nama pertemuan tidak boleh kosong')),
    tipe,
    ruang: new Field('Ruang Pertemuan', ruangan, (text) => (tipe.value === 'offline' ? checkRuang(text) : undefined)),
    tautan: new Field('Tautan Pertemuan Online', ruangan, (text) => {
      if (tipe.value !== 'online') return
      return checkLink(text) ?? (/https?:\/\//.test(text) ? undefined : 'Format link tidak benar')
    }),
    catatan: new Field('Catatan Pertemuan', meet?.catatan ?? '', brief('Catatan pertemuan tidak boleh kosong')),
    tanggal: new Field('Tanggal', meet?.tanggal),
    mulai: new Field('Jam Mulai', meet?.waktu_mulai, needed('Jam mulai tidak boleh kosong')),
    selesai: new Field('Jam Selesai', meet?.waktu_selesai, needed('Jam selesai tidak boleh kosong')),
    lampiran: new Field<HeldFile[]>(
      'Unggah Lampiran',
      (meet?.lampiran ?? []).map((file) => ({ file })),
      optional,
    ),
  })
}

/** A stored meeting of any other kind counts as an online one. */
function typeOf(meet?: DetailMeetModel) {
  if (!meet) return ''
  return meet.tipe_sesi === 'offline' ? 'offline' : 'online'
}
const isSameDay = (one?: Date, other?: Date) =>
  !!one && !!other && DateHelper.plainServerDate(one) === DateHelper.plainServerDate(other)

/** What was picked by the clock of this phone, on the day of the meeting. What ends before it begins ends the day after. */
function momentsOf({ tanggal, mulai, selesai }: Isian) {
  const [start, end] = [mulai, selesai].map((at) => {
    const time = dayjs(at)
    return dayjs(tanggal).startOf('day').hour(time.hour()).minute(time.minute())
  }) as [dayjs.Dayjs, dayjs.Dayjs]
  return { waktu_mulai: start.toISOString(), waktu_selesai: end.add(end < start ? 1 : 0, 'day').toISOString() }
}

const written = async (isian: Isian) => ({
  judul: isian.judul,
  tipe_sesi: isian.tipe,
  ruang_sesi: isian.tipe === 'online' ? isian.tautan : isian.ruang,
  catatan: isian.catatan,
  tanggal: dayjs(isian.tanggal).format('YYYY-MM-DDTHH:mm:ss.SSS'),
  ...momentsOf(isian),
  lampiran: await filesToSend(isian.lampiran),
})
