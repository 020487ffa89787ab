import { Page } from '@/components/frame/page'
import { CustomDenyAccess } from '../widgets/custom_deny_access'

/** Stands where a page would open that the account may not see. */
export const DenyAccessPage = () => (
  <Page>
    <CustomDenyAccess />
  </Page>
)
