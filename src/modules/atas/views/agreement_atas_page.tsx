/*
 * Shows the terms of the DEZE application, takes the agreement and a yes-or-no answer about the
 * number, and then leads on to the form. Both this page and the form ask the registry for
 * AtasController with the same type, which is how the answers given here reach the form. The
 * button at the bottom stays disabled until both have been given.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomRadioField } from '@/components/forms/custom_radio_field'
import { LeaveGuard, unsent } from '@/components/frame/leave_guard'
import { Page, PageBody } from '@/components/frame/page'
import { HtmlView } from '@/components/media/html_view'
import { PageFor } from '@/components/pages/page_for'
import { AtasType } from '@/constants/enum'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import type { PageProps } from '@/utils/route'
import { pernyataan, syarat } from '../constants/atas_texts'
import { mayApplyForOthers } from '../controllers/atas_approval_controller'
import { AtasController } from '../controllers/atas_controller'
import { Statement } from '../widgets/statement'

const TITLE = 'Formulir DEZE'

/**
 * Applying for oneself is open to whoever gets here, while any other type needs mayApplyForOthers.
 * Agreement is built inside the callback, so its controller is not asked for by this outer
 * component.
 */
export default function AgreementAtasPage({ arg }: PageProps<'/agreement-atas'>) {
  return (
    <PageFor title={TITLE} isOpen={() => arg === AtasType.INDEPENDENT || mayApplyForOthers()}>
      {() => <Agreement type={arg} />}
    </PageFor>
  )
}

/** The form above this page keeps what was entered for as long as this page is open. */
const Agreement = observer(function Agreement({ type }: { type: AtasType }) {
  const c = useController(AtasController, type)
  const { isAgree, noAtasAnswer } = c.persetujuan.fields
  // An admin goes straight to the form. For others, open is handed to definePermissions as the
  // step to take for 'post-pengajuan-atas'. The session is read at the press, so the user of that
  // moment counts.
  const goOn = () => {
    const open = () => Nav.to('/form-atas-page', type)
    if (session().user?.is_admin) open()
    else PermissionsMenuUtils.definePermissions('post-pengajuan-atas', open)
  }
  // The choices carry the texts 'true' and 'false', not booleans, so 'Tidak' is truthy and enables
  // the button just as 'Ya' does. Only an unanswered question or a missing tick holds it back.
  const isReady = isAgree.value && !!noAtasAnswer.value
  return (
    <Page title={TITLE} footer={<CustomButtonPrimary label="Selanjutnya" enabled={isReady} onPressed={goOn} />}>
      <LeaveGuard isNeeded={() => c.isStarted} question={unsent} />
      <PageBody>
        <HtmlView html={syarat} />
        <Statement field={isAgree} html={pernyataan.persetujuan} />
        <View>
          <HtmlView html={pernyataan.nomor} />
          <CustomRadioField
            isInline
            field={noAtasAnswer}
            choices={[
              { id: 'true', name: 'Ya' },
              { id: 'false', name: 'Tidak' },
            ]}
            onChanged={c.answer}
          />
        </View>
      </PageBody>
    </Page>
  )
})
