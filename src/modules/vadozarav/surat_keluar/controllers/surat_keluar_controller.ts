/*
 * Keeps the outgoing letters as lists by tab, loaded through the repository with the tab's key as
 * status, and picks from the roles which tabs a person is offered.
 */
import { LetterLists } from '../../controllers/letter_lists'
import type { SuratKeluarModel } from '../../models/surat_keluar_model'
import { VadozaravRepository } from '../../services/vadozarav_repository'

const tabs = {
  '': 'Semua',
  'Surat Dibaca': 'Sudah dibaca',
  'Surat Telah Diterima': 'Belum dibaca',
  'Surat Ditinjau Ulang': 'Tinjau Ulang',
  'Final Approve': 'Selesai',
}
type Tab = keyof typeof tabs

const reviewers = ['konseptor dolvek', 'sekretaris sesjen dolvek', 'tata usaha dolvek', 'kabag dolvek', 'kabid dolvek']

/** The tabs by what the back end calls them. What has come back concerns the national offices that write letters. */
export function tabsFor(roles: string[]): { [T in Tab]?: string } {
  // Matches a part of the name in any case: 'Kabag Dolvek' contains 'kabag dolvek' and gets all
  // five tabs, a role without such a part four.
  const isReviewer = roles.some((role) => reviewers.some((word) => role.toLowerCase().includes(word)))
  const { 'Surat Ditinjau Ulang': returned, ...others } = tabs
  return isReviewer ? tabs : others
}

export class SuratKeluarController {
  private readonly repository = new VadozaravRepository()
  /**
   * The status comes after the spread, so the tab wins over a status within the query.
   */
  readonly letters = new LetterLists<Tab, SuratKeluarModel>((status, query) =>
    this.repository.getListSuratKeluar({ ...query, status }),
  )
}
