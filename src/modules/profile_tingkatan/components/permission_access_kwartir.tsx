import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { useLoaded } from '@/components/loading/use_loaded'
import type { GugusType } from '@/constants/type/gugus_type'
import { useController } from '@/state/registry'
import { HeaderController } from '../controllers/header_controller'

type Props = {
  accessName: PermissionKey
  idSekolah: string
  type?: GugusType
  children: ReactNode
  replacement?: ReactNode
}

/** Shows a control only to people who hold its key and whose rights cover the organisation. */
export const PermissionAccessKwartir = observer(function PermissionAccessKwartir(props: Props) {
  const { accessName, idSekolah, type, children, replacement } = props
  const c = useController(HeaderController, idSekolah)
  useLoaded(c.header)
  return c.accessPermission(accessName, type) ? children : replacement
})
