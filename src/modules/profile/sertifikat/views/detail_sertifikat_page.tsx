/*
 * Rebuilds the certificate from the JSON in the route's argument and offers to save it.
 */
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { SafeFromHarmModel } from '@/models/safe_from_harm_model'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { SertifikatView } from '../components/sertifikat_view'
import { SertifikatController } from '../controllers/sertifikat_controller'

/** Shows a certificate before it is added. */
export default function DetailSertifikatPage({ arg }: PageProps<'/detail-sertifikat'>) {
  const c = useController(SertifikatController)
  // The claim needs all of `arg`: the code is what gets sent, and the id lets the controller check
  // whether a failed try has added the certificate after all.
  return (
    <Page
      title="Safe From Harm"
      footer={<CustomButtonPrimary label="Simpan" onPressed={() => c.onClaimSertifikat(arg)} />}
    >
      <PageBody>
        <SertifikatView sertifikat={SafeFromHarmModel.fromJson(arg.sertifikat)} />
      </PageBody>
    </Page>
  )
}
