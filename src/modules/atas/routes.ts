import type { AtasType } from '@/constants/enum'
import { required, text } from '@/state/record'
import { given, soon } from '@/utils/route'

export const atasRoutes = {
  '/list-user-atas-page': soon('ListUserAtasPage'),
  '/agreement-atas': soon('AgreementAtasPage', { takes: given<AtasType>() }),
  '/form-atas-page': soon('FormPengajuanAtasPage'),
  '/formulir-approval-atas-page': soon('FormulirApprovalAtasPage', { takes: required(text()) }),
  '/history-atas-page': soon('HistoryAtasPage'),
}
