/*
 * Makes the requests of the community service and turns the answers into the module's models. The
 * controllers call it for the event, the account, the certificate and the reports. Much of its
 * work lies in the failures: some are turned into an ordinary result, others are passed on so that
 * the caller can tell them from an empty answer.
 */
import { bodyIds, type ChosenRegions } from '@/controllers/region_choice'
import { Repository } from '@/services/repository/repository'
import { DioOptions, RequestError } from '@/services/repository/request'
import { isRefusal, isUndecided, orNothing, orRepeat } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import { required, text } from '@/state/record'
import { DetailLaporanAnggotaKbModel, LaporanAnggotaKbModel, LaporanKbModel } from '../models/laporan_model'
import { KBDetailSertifikatSfh, KBEventModel, KBEventNowModel, KBUserTerdaftarModel } from '../models/pendaftaran_model'

/** A body below one that was not chosen says nothing. */
async function bodiesOf(chosen: ChosenRegions, unitBy: 'id' | 'sekolah_id') {
  // Each && drops a body as soon as one above it is missing. With kwarda and kwarran but no
  // kwarcab, only kwarda_id is filled; with no kwarda at all it is '0' and the rest undefined.
  // unitBy chooses which number of the unit goes out as gudep_id.
  const { kwarda, kwarcab, kwarran, pangkalan } = await bodyIds(chosen)
  return {
    kwarda_id: kwarda ?? '0',
    kwarcab_id: kwarda && kwarcab,
    kwarran_id: kwarda && kwarcab && kwarran,
    gudep_id: kwarda && kwarcab && kwarran && (unitBy === 'id' ? chosen.pangkalan?.id : pangkalan),
  }
}

export class KaryaBaktiRepository extends Repository {
  getEvent = () => this.one('giat/karya-bakti/event', KBEventModel)
  /**
   * Same address as getEvent, but this model also requires sfh_id, so an event without one is
   * enough for the dashboard and not for a registration.
   */
  getEventNow = () => this.one('giat/karya-bakti/event', KBEventNowModel)
  getKbId = () => this.one('giat/karya-bakti/get-kb-id', { fromJson: required(text()).read })
  /** Null for who has no account: the back end says so in several ways. */
  cekUserTerdaftar = (anggotaId: string) =>
    this.one(`giat/karya-bakti/check-user/${encodeURIComponent(anggotaId)}`, KBUserTerdaftarModel)
      .then((akun) => (akun.kb_id || akun.password ? akun : null))
      .catch((error) => {
        // Only a refusal that is also decided means no account. Anything else is thrown on, or a
        // passing failure would offer the registration to somebody who already has an account.
        if (isRefusal(error) && !isUndecided(error)) return null
        throw error
      })
  cekSertifikatSfh = (sertifikat_id: string, kbId: string) =>
    this.one(
      'giat/karya-bakti/get-detail-sfh',
      KBDetailSertifikatSfh,
      { sertifikat_id },
      { headers: DioOptions.getOptionsWithBasic(kbId) },
    ).catch(orNothing)
  daftarAkunKB = (akun: { kb_id: string } & Record<string, string | number>) =>
    this.write('post', 'giat/karya-bakti/daftar-akun', akun, 'Json', {
      headers: DioOptions.getOptionsWithBasic(akun.kb_id),
    }).catch((error) => {
      // An error with a status below 300 gets a message of its own: 200 is replaced, 422 passes
      // unchanged. One without a status counts as 500 and passes too.
      const isSilent = error instanceof RequestError && (error.status ?? 500) < 300
      throw isSilent ? new RequestError('Gagal daftar akun karya bakti', error.status) : error
    })

  /** The table knows a unit by another number than the counters do. */
  getListLaporan = async (event_kb_id: string, { page, limit, keyword: search }: PageQuery, chosen: ChosenRegions) =>
    this.list('giat/karya-bakti/laporan-list', LaporanAnggotaKbModel, {
      ...(await bodiesOf(chosen, 'id')),
      limit,
      page,
      event_kb_id,
      search,
    })
  /**
   * limit and page are fixed, so the counters do not depend on how far the list has been read.
   */
  getSumData = async (event_kb_id: string, chosen: ChosenRegions) =>
    this.one('giat/karya-bakti/sumdata', LaporanKbModel, {
      limit: 10,
      page: 1,
      ...(await bodiesOf(chosen, 'sekolah_id')),
      event_kb_id,
    })
  getDetailLaporan = (pesertaKbId: string) =>
    this.list(
      `giat/karya-bakti/laporan-find/${encodeURIComponent(pesertaKbId)}`,
      DetailLaporanAnggotaKbModel,
      {},
      { post: 'Json' },
    )
  /**
   * The event's id goes out twice: as a number in the body, '12' becoming 12, and as the string it
   * was for the headers.
   */
  updateLaporan = (laporanId: string, eventId: string, status: number, peserta_kb_id: string, catatan: string) =>
    this.write(
      'post',
      `giat/karya-bakti/laporan-update/${encodeURIComponent(laporanId)}`,
      { event_kb_id: Number(eventId), status, peserta_kb_id, catatan },
      'Json',
      { headers: DioOptions.getOptionsWithBasic(eventId) },
    ).catch(orRepeat)
}
