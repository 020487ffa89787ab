/*
 * Loads a giat with its activities and lets a participant join or leave one of them. The loaded
 * giat is the shared state: checkPesertaFollow reads it, and followGiat describes to settle how to
 * read it, change it on screen, send the request and ask the server again. isTerbuka stands apart
 * and judges a session by its own times and the clock.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { orUnknown } from '@/services/repository/unanswered'
import { settle } from '@/state/flip'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { getTimeNow } from '@/utils/clock'
import { DateHelper, momentOf } from '@/utils/date_helper'
import { SoundUtils, sayFailed } from '@/utils/sound_utils'
import type { Acara } from '../models/acara_model'
import type { Aktivita, Sesi } from '../models/sesi_giat_model'
import { GiatBerandaRepository, RuangGiatRepository } from '../services/giat_beranda_repository'

/** Its end is the same moment wherever the phone is. One without a time ends with its day. */
export function isTerbuka({ tanggal, waktu_mulai, waktu_berakhir }: Sesi) {
  // A session without a date has no end to compare, so it counts as open.
  if (!tanggal) return true
  const at = (time: string) => momentOf(`${DateHelper.plainServerDate(tanggal)}T${time}`)
  // From 20:00 to 01:00 the end first falls before the start on the same date, so it is moved to
  // the next day. Equal times are moved as well.
  const end = at(waktu_berakhir)
  // It goes on until midnight, or past it.
  if (end <= at(waktu_mulai)) end.setDate(end.getDate() + 1)
  // The negation matters: an invalid date makes the comparison false, so a session whose end can't
  // be read stays open. So does one that ends at this very moment.
  return !(end < getTimeNow())
}

/** The activities of a giat. A participant follows one of them. */
export class AktivitasGiatController {
  private readonly repository = new GiatBerandaRepository()
  private readonly ruangRepository = new RuangGiatRepository()
  readonly giat = new Remote(() => this.load())

  constructor(private readonly id: number) {}

  /** Participants follow one: before they change to another, they leave it. */
  checkPesertaFollow({ isAdmin }: Acara, { is_follow_kegiatan }: Aktivita) {
    // Until the giat is loaded there is no session, and the answer is false.
    const { sesi, aktivitas = [] } = this.giat.value ?? {}
    return !isAdmin && !!sesi && (is_follow_kegiatan || !aktivitas.some((one) => one.is_follow_kegiatan))
  }

  followGiat({ id, is_follow_kegiatan }: Aktivita, sesi: number, peserta: number) {
    const isFollow = (all: Aktivita[] = []) => !!all.find((one) => one.id === id)?.is_follow_kegiatan
    const follow = {
      key: `aktivitas/${id}/${sesi}`,
      // What has been done on another phone, the same request would undo.
      isShared: true,
      held: () => isFollow(this.giat.value?.aktivitas),
      show: (isOn: boolean) => this.show(id, isOn),
      send: () => this.ruangRepository.ikutKegaiatan(id, peserta, sesi),
      ask: async () => {
        const { aktivitas } = await this.load()
        const isOn = isFollow(aktivitas)
        // Here is_follow_kegiatan is the state before the tap. Only somebody who wanted to join,
        // and now turns out to follow another activity, gets the error; otherwise the server's
        // state is the answer.
        if (isOn || is_follow_kegiatan || !aktivitas.some((one) => one.is_follow_kegiatan)) return isOn
        // The load above only answers the question and does not fill giat, so the page needs this
        // to show the other activity.
        this.giat.reload()
        throw new Error('Anda sudah mengikuti aktivitas lain')
      },
    }
    return runAction({
      confirm: {
        title: is_follow_kegiatan
          ? 'Apakah yakin ingin batal mengikuti aktivitas ini?'
          : 'Apakah yakin ingin mengikuti aktivitas ini?',
        textButtonConfirm: 'Konfirmasi',
        textButtonCancel: 'Batal',
      },
      run: () => settle(follow, !is_follow_kegiatan),
      after: SoundUtils.alertSuccess,
      success: {
        message: is_follow_kegiatan ? 'Aktvitas Batal Diikuti' : 'Aktvitas Berhasil Diikuti',
        image: DirectoryAsset.infoSuccess,
      },
      failure: (error) => ({ message: sayFailed(error), image: DirectoryAsset.infoFailed }),
    })
  }

  private load() {
    return this.repository.getGiatLevel(this.id).catch(orUnknown('Data Belum Tersedia'))
  }

  private show(id: number, is_follow_kegiatan: boolean) {
    const { value } = this.giat
    if (!value) return
    // The row and the giat are copied, not changed in place, and the order of the activities
    // stays.
    const aktivitas = value.aktivitas.map((one) => (one.id === id ? { ...one, is_follow_kegiatan } : one))
    this.giat.value = { ...value, aktivitas }
  }
}
