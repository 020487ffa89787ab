import type { DropdownOptionItem } from '@/components/forms/custom_dropdown_option'
import { RegionChoice, regionIds } from '@/controllers/region_choice'
import { session } from '@/controllers/user_controller'
import { Filter } from '@/state/filter'
import { Form } from '@/state/form'
import { PagedList } from '@/state/paged_list'
import { type ManageBeritaModel, statuses } from '../models/manage_berita_model'
import { BeritaRepository } from '../services/berita_repository'
import { isApprover } from './news_desk'

const all: DropdownOptionItem = { text: 'Semua', code: '' }
/** Nobody decides on a draft. */
export const statusOptions = [all, ...statuses.map(({ text }, code) => ({ text, code: `${code}` })).slice(1)]

/** The profile writes "null" for what it does not know. */
const ownBody = () => session().user?.sekolah_id.replace('null', '')
const isInCharge = () => isApprover() || !!session().user?.is_admin

/** The articles of the person, those to decide on, and for national editors all. */
export class ManageBeritaController {
  private readonly beritaRepository = new BeritaRepository()
  readonly regions = new RegionChoice({ depth: 'kwarran' })
  status = all
  readonly myBerita = new PagedList((query) =>
    this.beritaRepository.getListMyBerita(query, isInCharge() ? ownBody() : ''),
  )
  /** The back end knows on whose articles a board decides: those of the bodies below it, too. */
  readonly approvalBerita = new PagedList((query) =>
    this.beritaRepository.getListApprovalBerita(query, isInCharge() ? '' : ownBody(), this.status.code),
  )
  readonly rekapBerita: PagedList<ManageBeritaModel> = new PagedList((query) =>
    this.beritaRepository.getListRekapBerita(query, regionIds(this.filter.applied)),
  )
  readonly filter = new Filter(new Form(this.regions.fields), this.rekapBerita.renew)

  choose(status: DropdownOptionItem) {
    this.status = status
    this.approvalBerita.renew()
  }
}
