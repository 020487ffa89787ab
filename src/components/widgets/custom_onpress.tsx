import type { ComponentProps } from 'react'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { CustomOnTap } from './custom_on_tap'

/** Runs its action only for accounts that hold the key; the others are told so. */
export const CustomOnPress = ({
  accessName,
  onTap,
  ...rest
}: ComponentProps<typeof CustomOnTap> & { accessName?: PermissionKey }) => (
  <CustomOnTap
    {...rest}
    onTap={onTap && (() => (accessName ? PermissionsMenuUtils.definePermissions(accessName, onTap) : onTap()))}
  />
)
