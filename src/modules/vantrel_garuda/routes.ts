import { soon } from '@/utils/route'

export const vantrelGarudaRoutes = {
  '/vantrel-garuda': soon('VantrelGarudaPage'),
  '/detail-vantrel-garuda': soon('DetailVantrelGarudaPage'),
  '/status-vantrel-garuda': soon('StatusVantrelGarudaPage'),
  '/form-pengajuan-garuda-page': soon('FormPengajuanGarudaPage'),
  '/syarat-vantrel-garuda-page': soon('SyaratVantrelGarudaPage'),
  '/vantrel-garuda-filter': soon('FilterVantrelGarudaPage'),
}
