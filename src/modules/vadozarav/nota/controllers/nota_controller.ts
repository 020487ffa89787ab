import { LetterLists } from '../../controllers/letter_lists'
import type { SuratNotaModel } from '../../models/surat_nota_model'
import { VadozaravRepository } from '../../services/vadozarav_repository'

/** The memos of a region or branch, or one of the two lists of the national headquarters. */
export type NotaKind = 'dinas' | 'pimpinan' | 'biro'

/** The tabs by what the back end calls them. */
export const tabs = {
  '': 'Semua',
  'Surat Dibaca': 'Sudah dibaca',
  'Surat Telah Diterima': 'Belum dibaca',
  'Final Approve': 'Selesai',
}

export class NotaController {
  private readonly repository = new VadozaravRepository()
  readonly letters = new LetterLists<keyof typeof tabs, SuratNotaModel>((status, query) =>
    this.repository.getListSuratNota({ ...query, status }, this.kind === 'dinas' ? undefined : this.kind),
  )

  constructor(private readonly kind: NotaKind) {}
}
