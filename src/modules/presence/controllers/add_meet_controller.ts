/*
 * Loads, checks and sends the form of one meeting, new or existing. `load` fills the form and, for
 * an existing meeting, notes its class and stored hours. `onPostMeet` hands the values to
 * `SavedOnce`, whose callbacks post or edit them, both by way of `written`. `spanOf` alone joins
 * the picked day and hours, so the request, the new status and the search for a meeting already
 * saved agree on the times.
 */
import dayjs from 'dayjs'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { HeldFile } from '@/models/file_model'
import { filesToSend, withoutArrived } from '@/services/repository/download'
import { Field, Form, needed, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { DateHelper } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import type { Span } from '@/utils/session_time'
import { type DetailMeetModel, spanIn, statusBy } from '../models/meet_model'
import { PresenceRepository } from '../services/presence_repository'
import { gagal } from './gagal'

/**
 * A text of exactly 191 passes, one of 192 does not. `length` counts UTF-16 units, so many emoji
 * count as two.
 */
const LONGEST = 191

/** The check of a text that says in words of its own that it is empty. */
const brief = (empty: string) => (text: string) =>
  needed(empty)(text) ?? (text.length > LONGEST ? 'Teks/karakter terlalu panjang' : undefined)
const checkRuang = brief('Ruang pertemuan tidak boleh kosong')
const checkLink = brief('Tautan pertemuan online tidak boleh kosong')

/**
 * `ruang` and `tautan` are kept apart while the form is open; `tipe` decides which of them is
 * checked and sent.
 */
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
  /** When it was to be as the form was opened. */
  private before?: Span = undefined
  private readonly saved: SavedOnce<Isian, number>

  constructor(
    kelas = 0,
    private readonly pertemuan = 0,
  ) {
    this.kelas = kelas
    const { repository } = this
    // 0 stands for no meeting and becomes undefined here, so that it is not taken for an id.
    this.saved = new SavedOnce<Isian, number>(pertemuan || undefined, {
      create: async (isian) => repository.postMeet(this.kelas, await written(isian)),
      edit: (id, isian) => this.edit(id, isian),
      async findAll(isian) {
        const { pertemuan } = await repository.getDetailClass(kelas)
        const day = dayOf(spanOf(isian))
        // Title and day together make a match. The record of a class calls the title `nama`, and a
        // meeting without a day is not matched.
        const isMeant = ({ nama, tanggal }: (typeof pertemuan)[0]) =>
          isAsSent({ nama }, { nama: isian.judul }) && !!tanggal && DateHelper.plainServerDate(tanggal) === day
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
      run: async () => {
        // Reads the stored meeting again before an edit. This runs `load` a second time, which is
        // why `before` must not be overwritten there.
        if (isEdit) await form.renew(async () => form.fill((await this.load()).values), withoutArrived)
        return this.saved.save(form.values)
      },
      after: Nav.back,
      success: {
        message: isEdit ? 'Edit Pertemuan disimpan' : 'Pertemuan disimpan',
        image: DirectoryAsset.infoSuccess,
      },
      failure: gagal(isEdit ? 'Gagal Edit Pertemuan' : 'Gagal Tambah Pertemuan'),
    })
  }

  /** What was begun or has ended is held anew where it is put off. */
  private async edit(id: number, isian: Isian) {
    const { repository, kelas, before } = this
    const span = spanOf(isian)
    await repository.editMeet(id, kelas, await written(isian))
    // Comes after the edit, so a failed edit leaves the status alone. Moving 19:00–21:00 to
    // 20:00–21:00 sets the status anew by the clock; moving it to 18:00–20:00 does not. Without
    // complete stored hours there is nothing to compare, and the status stays.
    if (before && (span.start > before.start || span.end > before.end))
      await repository.updateStatusMeet(id, statusBy(span))
  }

  private async load() {
    if (!this.pertemuan) return formOf()
    const meet = await this.repository.getDetailMeet(this.pertemuan)
    // Keeps the first hours found: with those of a later load, a change would be measured against
    // the wrong start.
    this.before ??= spanIn(meet)
    this.kelas = meet.materi_id ?? meet.materi?.id ?? 0
    return formOf(meet)
  }
}

function formOf(meet?: DetailMeetModel) {
  // Made before the other fields because the checks of `ruang` and `tautan` read its current
  // value. Both start with the same stored `ruangan`, and the one that does not fit the kind
  // passes unchecked.
  const tipe = new Field<string>('Jenis Pertemuan', typeOf(meet), needed('Pilih Jenis Pertemuan dahulu'))
  const ruangan = meet?.ruangan ?? ''
  return new Form<Isian>(
    {
      judul: new Field('Nama Pertemuan', meet?.judul ?? '', brief('Nama pertemuan tidak boleh kosong')),
      tipe,
      ruang: new Field('Ruang Pertemuan', ruangan, (text) => (tipe.value === 'offline' ? checkRuang(text) : undefined)),
      tautan: new Field('Tautan Pertemuan Online', ruangan, (text) => {
        if (tipe.value !== 'online') return
        // The address may stand anywhere in the text, so words in front of it are accepted.
        return checkLink(text) ?? (/https?:\/\//.test(text) ? undefined : 'Format link tidak benar')
      }),
      catatan: new Field('Catatan Pertemuan', meet?.catatan ?? '', brief('Catatan pertemuan tidak boleh kosong')),
      tanggal: new Field('Tanggal', meet && startOfDay(spanIn(meet)?.start ?? meet.tanggal)),
      mulai: new Field('Jam Mulai', meet?.waktu_mulai, needed('Jam mulai tidak boleh kosong')),
      selesai: new Field('Jam Selesai', meet?.waktu_selesai, needed('Jam selesai tidak boleh kosong')),
      lampiran: new Field<HeldFile[]>(
        'Unggah Lampiran',
        (meet?.lampiran ?? []).map((file) => ({ file })),
        optional,
      ),
    },
    {
      together: [
        ['tipe', 'ruang', 'tautan'],
        ['mulai', 'selesai'],
      ],
    },
  )
}

/** A stored meeting of any other kind counts as an online one. */
function typeOf(meet?: DetailMeetModel) {
  if (!meet) return ''
  return meet.tipe_sesi === 'offline' ? 'offline' : 'online'
}
const startOfDay = (at?: Date) => at && dayjs(at).startOf('day').toDate()

/** What was picked by the clock of this phone, on the day of the meeting. What ends before it begins ends the day after. */
function spanOf({ tanggal, mulai, selesai }: Isian): Span {
  // Only hour and minute are taken from the picked times; their own date and seconds are dropped.
  // Expects all three fields to be filled, since dayjs reads undefined as the present moment.
  const [start, end] = [mulai, selesai].map((at) => {
    const time = dayjs(at)
    return dayjs(tanggal).startOf('day').hour(time.hour()).minute(time.minute())
  }) as [dayjs.Dayjs, dayjs.Dayjs]
  // 22:00 to 01:00 on the 5th ends at 01:00 on the 6th. Equal times are not moved and give a span
  // of no length.
  return { start: start.toDate(), end: end.add(end < start ? 1 : 0, 'day').toDate() }
}

/** The back end has the days of western Indonesia: late in the evening the phone may show the next one. */
const dayOf = ({ start }: Span) => DateHelper.serverTime(start).slice(0, 10)

/**
 * The day is that of the back end, the hours are in UTC. A start at 00:30 on the 6th on a phone at
 * UTC+9 is 22:30 on the 5th in western Indonesia: `tanggal` names the 5th, and `waktu_mulai` is
 * 15:30Z.
 */
async function written(isian: Isian) {
  const span = spanOf(isian)
  return {
    judul: isian.judul,
    tipe_sesi: isian.tipe,
    ruang_sesi: isian.tipe === 'online' ? isian.tautan : isian.ruang,
    catatan: isian.catatan,
    tanggal: `${dayOf(span)}T00:00:00.000`,
    waktu_mulai: span.start.toISOString(),
    waktu_selesai: span.end.toISOString(),
    lampiran: await filesToSend(isian.lampiran),
  }
}
