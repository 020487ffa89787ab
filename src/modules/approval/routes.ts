/*
 * Maps the paths of the approval pages to views that are imported only when needed, with one
 * required text argument. The paths are repeated as literals in notices.ts and in the PageProps of
 * the views, so a new name must be carried over to both.
 */
import { required, text } from '@/state/record'
import { page } from '@/utils/route'
import { isOnBoard } from './controllers/board'

// Each takes the number or the key of its request; achievements go by that of the member.
const takes = required(text())

/**
 * The SKU and SKK entries of approvals declare no reader; their conditions stand here instead, as
 * a permission and isOnBoard.
 */
export const approvalRoutes = {
  '/approval-kegiatan-kursus': page(() => import('./views/approval_kegiatan_kursus_page'), { takes }),
  '/approval-penghargaan': page(() => import('./views/approval_penghargaan_page'), { takes }),
  '/approval-kegiatan': page(() => import('./views/approval_kegiatan_page'), { takes }),
  '/approval-absensi': page(() => import('./views/approval_absensi_page'), { takes }),
  '/approval-multi-pangkalan': page(() => import('./views/approval_multi_pangkalan_page'), { takes }),
  '/approval-sku': page(() => import('./views/approval_sku_page'), {
    takes,
    ownerOr: 'post-bulk-approve-sku',
    orFor: isOnBoard,
  }),
  '/approval-skk': page(() => import('./views/approval_skk_page'), {
    takes,
    ownerOr: 'post-bulk-approve-skk',
    orFor: isOnBoard,
  }),
}
