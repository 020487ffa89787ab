/*
 * Finds one voucher by its id and saves a picture of it to the downloads. If the controller of the
 * voucher list is registered, its rows give a first value as known, while the loader fetches the
 * vouchers and picks the same id, or null.
 */
import type { View } from 'react-native'
import { qrCodesDrawn } from '@/components/media/qr_code'
import { capture } from '@/platform/capture'
import { saveToDownloads } from '@/platform/files'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import type { MyVoucherModel } from '../models/trans_model'
import { loadVouchers, VoucherTransController } from './voucher_trans_controller'

/** Sharp enough for a code that is printed. */
const SHARPNESS = 6

export class DetailVoucherTransController {
  readonly voucher: Remote<MyVoucherModel | null>

  constructor(id: string) {
    const find = (vouchers: (MyVoucherModel & { id: string })[]) => vouchers.find((voucher) => voucher.id === id)
    // At the gate there may be no connection.
    const known = Controllers.isRegistered(VoucherTransController)
      ? find(Controllers.find(VoucherTransController).vouchers.rows)
      : undefined
    this.voucher = new Remote(async () => find(await loadVouchers()) ?? null, { known })
  }

  unduh(view: View) {
    return runAction({
      run: async () => {
        // Comes before the capture, or the picture could be taken while the code is still missing.
        await qrCodesDrawn()
        return saveToDownloads(await capture(view, `voucher-${Date.now()}.png`, (width) => SHARPNESS * width))
      },
      success: 'Berhasil unduh voucher',
    })
  }
}
