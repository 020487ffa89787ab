/*
 * Serves two lists of incoming letters with one class: the kind decides both which call fills the
 * list and which page a letter opens on.
 */
import type { SuratMasukModel } from '../models/surat_masuk_model'
import { VadozaravRepository } from '../services/vadozarav_repository'
import { LetterLists } from './letter_lists'
import { openLetter } from './open_letter'

/** What the lists of the national headquarters hold: letters to deal with, and letters to answer. */
export type Kind = 'disposisi' | 'tanggapan'
const details = {
  disposisi: '/detail-surat-masuk-disposisi-page',
  tanggapan: '/detail-surat-masuk-tanggapan-page',
} as const

export class TanggapanController {
  private readonly repository = new VadozaravRepository()
  readonly letters: LetterLists<'', SuratMasukModel>

  constructor(private readonly kind: Kind) {
    // Both are called later without the repository as this, so they must not depend on how they
    // are called.
    const { getListDisposisiSurat, getListTanggapanSurat } = this.repository
    const load = kind === 'disposisi' ? getListDisposisiSurat : getListTanggapanSurat
    // There is one tab, named '', so the loader ignores it.
    this.letters = new LetterLists((_, query) => load(query))
  }

  open({ id }: SuratMasukModel) {
    openLetter(details[this.kind], id)
  }
}
