/*
 * Shows the payment address of one deposit inside the app. The deposit may come from what
 * `keepDeposit` stored or from the back end; the controller settles that.
 */
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Page } from '@/components/frame/page'
import { PageWait } from '@/components/frame/remote_page'
import { RemoteView } from '@/components/loading/remote_view'
import { PaymentView } from '@/platform/payment_view'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { PaymentController } from '../../controllers/payment_controller'

/** The page of whoever takes the payment, and the way on to the receipt. */
export default function PaymentMethodePage({ arg: id }: { arg: string }) {
  const { transaksi } = useController(PaymentController, id)
  return (
    <Page
      title="Metode Top Up"
      footer={<CustomButtonPrimary label="Simpan" onPressed={() => Nav.replace('/detail-transaksi-page', id)} />}
    >
      <RemoteView data={transaksi} skeleton={<PageWait />}>
        {({ redirect_url }) =>
          /^https?:\/\//.test(redirect_url) ? (
            <PaymentView address={redirect_url} />
          ) : (
            <CenteredEmptyList message="Tagihan pembayaran tidak ditemukan" />
          )
        }
      </RemoteView>
    </Page>
  )
}
