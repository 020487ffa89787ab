import { Repository } from '@/services/repository/repository'
import { RequestError } from '@/services/repository/request'
import { UnreadableError } from '@/state/record'
import { DateHelper } from '@/utils/date_helper'
import { NewAbsensiModel } from '../models/new_absensi_model'

/** A card, and when it was read. */
type Kartu = { id: string; at: Date }

/** Back ends say in many ways that a card is none of theirs. */
const orUnregistered = (error: unknown) => {
  const isUnknownCard = error instanceof RequestError && [400, 404, 422].includes(error.status ?? 0)
  if (!isUnknownCard && !(error instanceof UnreadableError)) throw error
  throw new RequestError('Scan gagal, Pengguna tidak terdaftar', 404)
}

const jamMasuk = (cards: Kartu[]) => cards.map(({ at }) => DateHelper.serverTime(at))

/** Attendance that is taken with the members' cards. */
export class AbsenRepository extends Repository {
  getAnggotaPresensi = (idanggota: string) =>
    this.one('vantrel/data/anggota-v2', NewAbsensiModel, { idanggota }).catch(orUnregistered)

  /** At a unit or headquarters. */
  checkin = (cards: Kartu[]) =>
    this.write('post', 'absensi/checkin', { key_user: cards.map(({ id }) => id), jam_masuk: jamMasuk(cards) }, 'Json')
  /** At the activity that this post tells of. */
  checkinKegiatan = (feedKey: string, cards: Kartu[]) =>
    this.write(
      'post',
      'absensi/checkinKegiatan',
      { feed_key: feedKey, key_user: cards.map(({ id }) => Number(id)), jam_masuk: jamMasuk(cards) },
      'Json',
    )
}
