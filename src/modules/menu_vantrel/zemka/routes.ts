/*
 * Ties the paths of the award screens to their pages and states what each page takes. Every import
 * stands in a function, so a page's code is not loaded along with this table.
 */
import { custom, flag, record, required, text, whole } from '@/state/record'
import { page } from '@/utils/route'

/** Whose proposal a form is for: that of a young member or an adult whom somebody proposes, or the own one. */
export type JenisPengajuan = 'muda' | 'dewasa' | undefined
/**
 * Any value but these two is read as undefined, which means the own proposal. A misspelt kind
 * therefore opens that form and is not refused.
 */
const jenis = custom((value): JenisPengajuan => (value === 'muda' || value === 'dewasa' ? value : undefined))

const kwartir = record({ id: required(whole()), nama: text('') })

export const zemkaRoutes = {
  '/zemka-main': page(() => import('./views/zemka_main_page')),
  '/detail-zemka-kwartir': page(() => import('./views/detail_zemka_kwartir_page'), {
    takes: record({ kwartir: required(kwartir.optional()), periode: required(text()) }),
  }),
  '/berita-acara-zemka': page(() => import('./views/berita_acara_zemka_page')),
  '/data-chech-member': page(() => import('./views/data_check_member_page'), {
    takes: record({ id: required(text()), isCheck: flag(false) }),
  }),
  '/submit-member-form': page(() => import('./views/submit_member_form_page'), { takes: jenis }),
  '/scan-kta-zemka': page(() => import('./views/scan_kta_zemka_page'), { takes: jenis }),
  '/list-pengajuan-form': page(() => import('./views/list_pengajuan_form_page')),
}
