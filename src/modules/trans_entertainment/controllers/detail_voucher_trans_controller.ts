import type { View } from 'react-native'
import { qrCodesDrawn } from '@/components/media/qr_code'
import { capture } from '@/platform/capture'
import { saveToDownloads } from '@/platform/files'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { loadVouchers } from './voucher_trans_controller'

/** Sharp enough for a code that is printed. */
const SHARPNESS = 6

export class DetailVoucherTransController {
  readonly voucher = new Remote(async () => (await loadVouchers()).find(({ id }) => id === this.id) ?? null)

  constructor(private readonly id: string) {}

  unduh(view: View) {
    return runAction({
      run: async () => {
        await qrCodesDrawn()
        return saveToDownloads(await capture(view, `voucher-${Date.now()}.png`, (width) => SHARPNESS * width))
      },
      success: 'Berhasil unduh voucher',
    })
  }
}
