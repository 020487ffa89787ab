/*
 * Shows the person to be appointed above a choice of region, with the save button in the footer.
 * The button stays disabled until a region is chosen and the person has loaded, so nobody is
 * appointed unseen. The controller holds both values, and the page only reads them.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { Page, PageBody } from '@/components/frame/page'
import { MemberRow } from '@/components/lists/member_row'
import { RemoteView } from '@/components/loading/remote_view'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { AssignAdminRegionalController } from '../controllers/assign_admin_regional_controller'

/** Makes somebody the administrator of a region. */
export default observer(function AssignAdminRegionalPage({ arg: userId }: PageProps<'/assign-admin-regional-page'>) {
  // The id from the route names both the person who is loaded and the one who is appointed.
  const c = useController(AssignAdminRegionalController, userId)
  // This takes out the field, not its value. The value is read while rendering, where the observer
  // can follow it.
  const { wilayah } = c
  return (
    <Page
      title="Admin Regional"
      footer={
        <CustomButtonPrimary
          label="Simpan"
          enabled={!!wilayah.value && !!c.person.value}
          onPressed={c.onAssignAdminRegional}
        />
      }
    >
      <PageBody>
        <RemoteView isPart data={c.person}>
          {(person) => <MemberRow name={person.displayName} text={person.userName} photo={person.profilePic} />}
        </RemoteView>
        <CustomDropdownSimple field={wilayah} items={c.listRegional} />
      </PageBody>
    </Page>
  )
})
