import { custom, required, text } from '@/state/record'
import { page } from '@/utils/route'
import type { StatusPengajuan } from './services/vantrel_garuda_repository'

// By the number of the member who applies.
const applicant = { key: 'approve-vantrel-garuda', takes: required(text()) }

export const vantrelGarudaRoutes = {
  '/vantrel-garuda': page(() => import('./views/vantrel_garuda_page'), { key: 'get-vantrel-garuda' }),
  '/vantrel-garuda-filter': page(() => import('./views/filter_vantrel_garuda_page'), {
    key: 'get-vantrel-garuda',
    takes: custom((value): StatusPengajuan => (value === 'ditolak' || value === 'disetujui' ? value : 'diterima')),
  }),
  '/detail-vantrel-garuda': page(() => import('./views/detail_vantrel_garuda_page'), applicant),
  '/status-vantrel-garuda': page(() => import('./views/status_vantrel_garuda_page'), applicant),
}
