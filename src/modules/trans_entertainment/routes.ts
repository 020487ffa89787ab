import { soon } from '@/utils/route'

export const transEntertainmentRoutes = {
  '/trans-entertainment': soon('TransEntertainmentPage'),
  '/detail-trans-entertainment': soon('DetailTransEntertainmentPage'),
  '/voucher-trans': soon('VoucherTransPage'),
  '/detail-voucher-trans': soon('DetailVoucherTransPage', { for: 'guest' }),
}
