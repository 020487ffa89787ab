/*
 * Guards a form page by the viewer's rights in one organisation. `PageFor` comes first, then the
 * organisation's header is awaited, and its controller decides between the form and the page that
 * denies access.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { PageFor } from '@/components/pages/page_for'
import type { GugusType } from '@/constants/type/gugus_type'
import { useController } from '@/state/registry'
import { HeaderController } from '../controllers/header_controller'

type Props = {
  title: string
  accessName: PermissionKey
  idSekolah: string
  type?: GugusType
  /**
   * A function and not a finished element, so that the form is built only after the permission is
   * granted.
   */
  children: () => ReactNode
}

/** The page of a form: as `PermissionAccessKwartir`, also for those who type its address. */
export const EditorsOnly = (props: Props) => <PageFor title={props.title}>{() => <WithRights {...props} />}</PageFor>

const WithRights = observer(function WithRights(props: Props) {
  const { title, accessName, idSekolah, type, children } = props
  // Asked for inside `PageFor`, so the header is not requested by the outer component.
  const c = useController(HeaderController, idSekolah)
  return (
    <RemotePage title={title} data={c.header}>
      {() => (c.accessPermission(accessName, type) ? children() : <DenyAccessPage />)}
    </RemotePage>
  )
})
