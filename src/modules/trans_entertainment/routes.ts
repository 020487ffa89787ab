/*
 * Maps the paths of this module to pages that are imported on demand. The argument is described by
 * takes: two ids for the page of a location, one text, the voucher id, for that of a voucher.
 */
import { record, required, text } from '@/state/record'
import { page } from '@/utils/route'

export const transEntertainmentRoutes = {
  '/trans-entertainment': page(() => import('./views/trans_entertainment_page')),
  '/detail-trans-entertainment': page(() => import('./views/detail_trans_entertainment_page'), {
    takes: record({ channel: required(text()), location: required(text()) }),
  }),
  '/voucher-trans': page(() => import('./views/voucher_trans_page')),
  '/detail-voucher-trans': page(() => import('./views/detail_voucher_trans_page'), { takes: required(text()) }),
}
