import type { ReactNode } from 'react'
import { holds } from '@/utils/permissions_utils'

type Props = { accessName: PermissionKey; children: ReactNode; replacement?: ReactNode }

/** Shows a piece of a screen only to accounts that hold the key. */
export const CustomPermissionWidget = ({ accessName, children, replacement }: Props) =>
  holds(accessName) ? children : replacement
