import { soon } from '@/utils/route'

export const saldoRoutes = {
  '/riwayat-transaksi-page': soon('RiwayatTransaksiPage'),
  '/detail-transaksi-page': soon('DetailTransaksiPage'),
  '/top-up-page': soon('TopUpPage'),
  '/payment-page': soon('PaymentMethodePage'),
}
