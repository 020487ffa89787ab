/*
 * Maps the paths of the programme to pages that are imported on demand. The agreement and the form
 * take the type of applicant, approval and history an application's number, and the list nothing.
 */
import type { AtasType } from '@/constants/enum'
import { required, text } from '@/state/record'
import { given, page } from '@/utils/route'

/** An application, by its number. */
const takes = required(text())

export const atasRoutes = {
  '/list-user-atas-page': page(() => import('./views/list_user_atas_page')),
  '/agreement-atas': page(() => import('./views/agreement_atas_page'), { takes: given<AtasType>() }),
  '/form-atas-page': page(() => import('./views/form_atas_page'), { takes: given<AtasType>() }),
  '/formulir-approval-atas-page': page(() => import('./views/formulir_approval_atas_page'), { takes }),
  '/history-atas-page': page(() => import('./views/history_atas_page'), { takes }),
}
