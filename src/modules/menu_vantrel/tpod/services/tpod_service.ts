/*
 * Talks to the back end about award applications: reference lists, lists and details, decisions,
 * and the six steps of filing. The first step yields the id that the later ones must carry. Steps
 * one to five first turn their held files into files to send through attached, then post
 * everything with sendStep; the sixth has texts alone. The values themselves are shaped by
 * sentDataDiri and sentEntry.
 */
import { type HeldFile, isPicked } from '@/models/file_model'
import { NameIdModel } from '@/models/name_id_model'
import type { PickedFile } from '@/platform/files'
import { filesToSend } from '@/services/repository/download'
import { Repository } from '@/services/repository/repository'
import { numbered } from '@/services/repository/request'
import type { RegionIds } from '@/services/repository/tingkatan_list_repository'
import { orRepeat } from '@/services/repository/unanswered'
import { record, required, text } from '@/state/record'
import {
  type DataDiri,
  type IsianTpod,
  type Jabatan,
  type Kevantrelan,
  type Penghargaan,
  sentDataDiri,
  sentEntry,
} from '../models/isian_tpod'
import { StatusTpodModel } from '../models/status_tpod_model'
import { filesOf, UserTpodModel } from '../models/user_tpod_model'

/**
 * The id is required, as no later step can be sent without it.
 */
const Created = record({ id: required(text()) })

/** Applications for awards: sent step by step, and decided by one office after the other. */
export class TpodRepository extends Repository {
  /**
   * The public calls are arrow functions so that they keep their this when controllers destructure
   * them or hand them to a Remote. As ordinary methods they would lose it there.
   */
  getPenghargaanRef = () => this.reference('tpod/list-penghargaan', NameIdModel)
  getPendidikanVantrelRef = () => this.reference('tpod/list-pendidikan-kevantrelan', NameIdModel)

  getListPengajuan = (search = '') => this.getList(false, search)
  getListPersetujuan = (search = '') => this.getList(true, search)
  getDetail = (id: string) => this.one(`tpod/profile-anggota/${id}`, UserTpodModel)
  getDetailRiwayatStatus = (id: string) => this.list(`tpod/profile-anggota/list-riwayat/${id}`, StatusTpodModel)

  approveTpod = (id: string) => this.write('get', `tpod/approval/${id}`)
  rejectTpod = (id: string) => this.write('get', `tpod/reject/${id}`)
  /**
   * Has no orRepeat, unlike the steps: a failure goes to the caller, and TpodControlller then
   * keeps the sent rows in mind as unsure.
   */
  accMultiple = (ids: string[]) => this.write('post', 'tpod/approval-multiple', numbered('ids', ids))
  inputPiagamTpod = (id: string, no_piagam: string) =>
    this.write('post', 'tpod/pengisian-no-piagam', { id, no_piagam }).catch(orRepeat)

  /** Asks the back end to send the form to somebody by WhatsApp. */
  tpodForm = ({ kwarda, kwarcab, kwarran, pangkalan }: RegionIds, person: Record<string, string | undefined>) =>
    this.write('post', 'tpod/pengajuan-formulir', {
      provinsi_id: kwarda,
      kabupaten_id: kwarcab,
      kecamatan_id: kwarran,
      pangkalan_id: pangkalan,
      ...person,
    })

  /** Creates an application, and answers its id, or changes the one that has this id. */
  tpodStep1 = async (isian: DataDiri, id = '') => {
    // Takes the first file alone, and an empty text when there is none. For a new application id
    // is empty, so attached has no record to renew addresses from.
    const [lampiran = ''] = await this.attached(id, isian.lampiran)
    const answer = await this.sendStep('first', { ...sentDataDiri(isian), id, lampiran })
    // When an application is changed its id is known, and the answer is not read at all.
    return id || Created.fromJson(answer).id
  }
  tpodStep2 = async (id: string, { pendidikan, lampiran_ijazah }: IsianTpod['pendidikan']) => {
    const [ijazah] = await this.attached(id, lampiran_ijazah)
    const datas = pendidikan.map(sentEntry.pendidikan)
    return this.sendStep('second', { anggota_tpod_id: id, datas, lampiran_ijazah: ijazah })
  }
  /**
   * An empty list is sent too, as that clears the courses sent earlier.
   */
  tpodStep3 = (id: string, entries: Kevantrelan[]) =>
    this.sendEntries('third', id, entries, sentEntry.kevantrelan, 'lampiran_kevantrelan')
  tpodStep4 = (id: string, entries: Jabatan[]) =>
    this.sendEntries('fourth', id, entries, sentEntry.jabatan, 'lampiran_sk_jabatan')
  tpodStep5 = (id: string, entries: Penghargaan[]) =>
    this.sendEntries('fifth', id, entries, sentEntry.penghargaan, 'lampiran_penghargaan')
  tpodStep6 = (id: string, isian: IsianTpod['konfirmasi']) => this.sendStep('sixth', { anggota_tpod_id: id, ...isian })

  private getList = (isPersetujuan: boolean, search: string) =>
    this.list('tpod/profile-anggota', UserTpodModel, { is_persetujuan: `${isPersetujuan}`, search })

  /** A step replaces what was sent for it before, so it can be sent again. */
  private sendStep = (step: string, values: Record<string, unknown>) =>
    this.write('post', `tpod/profile-anggota/create/step-${step}`, values).catch(orRepeat)

  private async sendEntries<E extends { lampiran: HeldFile[] }>(
    step: string,
    id: string,
    entries: E[],
    valuesOf: (entry: E) => object,
    key: string,
  ) {
    // The files of all entries are fetched as one flat list, in the order of the entries.
    const files = await this.attached(
      id,
      entries.flatMap(({ lampiran }) => lampiran),
    )
    // File and entry are matched by position, so each entry must hold exactly one file. A second
    // file in the first entry would land at the second.
    const datas = entries.map((entry, index) => ({ ...valuesOf(entry), [key]: files[index] }))
    return this.sendStep(step, { anggota_tpod_id: id, datas })
  }

  /** Files that were sent long ago have met no limit. */
  private async attached(id: string, held: HeldFile[]): Promise<PickedFile[]> {
    // One more try is made after a failure, with addresses from a freshly loaded record. If there
    // is no id or the record cannot be loaded, the first error is thrown, not that of getDetail;
    // if the second try fails, its own error goes out.
    const files = await filesToSend(held).catch(async (error) => {
      const application = id && (await this.getDetail(id).catch(() => undefined))
      if (!application) throw error
      // Changes the held files in place, which is why the same list can be passed again.
      renewAddresses(held, filesOf(application))
      return filesToSend(held)
    })
    // Exactly 2,000,000 still passes. One file above that stops the step before anything is
    // posted.
    if (files.some(({ size }) => size > 2_000_000)) throw new Error('Ukuran file melebihi 2MB')
    return files
  }
}

/**
 * 'ijazah.pdf?a=1' and 'ijazah.pdf?a=2' are the same place, since what follows the question mark
 * may differ between two loads.
 */
const placeOf = (address?: string) => address?.split('?')[0]

/** Those with which the form was opened may have expired while somebody filled it in. */
function renewAddresses(held: HeldFile[], now: (string | undefined)[]) {
  // Files just picked have no address to renew. One that the record no longer names keeps its old
  // address.
  for (const one of held)
    if (!isPicked(one)) one.file = now.find((file) => placeOf(file) === placeOf(one.file)) ?? one.file
}
