/*
 * Ties the report address to its page, which is imported on demand and takes a ReportArg.
 */
import { page, personal } from '@/utils/route'
import { ReportArg } from './models/report_arg'

export const reportRoutes = {
  '/report': page(() => import('./views/report_page'), { takes: personal(ReportArg) }),
}
