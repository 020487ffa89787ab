import type { TargetKey } from '@/controllers/tutorial/tours'
import { holds } from '@/utils/permissions_utils'

/** A line in the table of a menu. */
export type MenuData = {
  title: string
  subtitle?: string
  /** A file of the asset catalogue. */
  icon: string
  permission?: PermissionKey
  /** Whether it is for this person at all. */
  isFor?: () => boolean
  onTap: () => unknown
  /** The step of a tour that explains it. */
  targetKey?: TargetKey
}

/** Whether the signed-in person gets to see it. */
export const isOffered = ({ permission, isFor }: MenuData) => (!permission || holds(permission)) && (!isFor || isFor())
