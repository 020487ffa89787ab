import type { ReactNode } from 'react'
import { PageFor } from '@/components/pages/page_for'
import { session } from '@/controllers/user_controller'

type Props = { title: string; children: () => ReactNode }

/** The key to the recap is held by every member, for the own achievements. Whose people it shows follows from the profile. */
export const AdminOnly = (props: Props) => <PageFor isOpen={() => session().hasAdminRole} {...props} />
