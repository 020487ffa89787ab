/*
 * Holds the back end calls for a member's awards and for the list of awards to choose from. The
 * calls are arrow properties, so FormPenghargaanController can take them out of the repository by
 * destructuring without losing `this`.
 */
import { NameIdModel } from '@/models/name_id_model'
import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/list_pages'
import { DateHelper } from '@/utils/date_helper'
import { PenghargaanModel } from '../models/penghargaan_model'

type Award = { penghargaan_id?: string; tanggal_terima?: Date; no_sk: string; file: unknown }

export class PenghargaanRepository extends Repository {
  getListPenghargaan = (anggota_id: number, { page, limit }: Pick<PageQuery, 'page' | 'limit'>) =>
    this.list('kevantrelan/penghargaan/get-penghargaan', PenghargaanModel, { anggota_id, page, limit })
  /** Adults and young members hold other awards; whoever says neither is offered all. */
  getPenghargaanRef = (isAdult?: boolean) =>
    this.list('kevantrelan/penghargaan/get-ref-penghargaan', NameIdModel, {
      is_add_from_dewasa: isAdult === undefined ? undefined : Number(isAdult),
    })
  /**
   * The fields of the award are laid flat beside `anggota_id`, and the day goes to `write` as a
   * Date. editPenghargaan differs: it passes the day through serverMoment and asks for 'Json'.
   */
  postPenghargaan = (anggota_id: number, award: Award) =>
    this.write('post', 'kevantrelan/penghargaan/create-penghargaan', { anggota_id, ...award })
  editPenghargaan = (id: number, no_sk: string, day?: Date) =>
    this.write(
      'put',
      `kevantrelan/penghargaan/update-penghargaan/${id}`,
      { tanggal_terima: DateHelper.serverMoment(day), no_sk },
      'Json',
    )
  deletePenghargaan = (id: number) => this.write('delete', `kevantrelan/penghargaan/delete-penghargaan/${id}`)
}
