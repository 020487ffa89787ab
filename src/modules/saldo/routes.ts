import { required, text } from '@/state/record'
import { page } from '@/utils/route'

/** Deposits are known by their ids: an address could name the payment page of anybody. */
const takes = required(text())

export const saldoRoutes = {
  '/riwayat-transaksi-page': page(() => import('./views/riwayat/riwayat_transaksi_page')),
  '/detail-transaksi-page': page(() => import('./views/riwayat/detail_transaksi_page'), {
    key: 'get-deposit-detail',
    takes,
  }),
  '/top-up-page': page(() => import('./views/topup/top_up_page'), { key: 'post-deposit' }),
  '/payment-page': page(() => import('./views/topup/payment_methode_page'), { key: 'post-deposit', takes }),
}
