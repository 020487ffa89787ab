/*
 * Maps the paths to lazily imported pages, each with its permission and, where needed, its
 * argument. The filter path turns any unknown status into "diterima".
 */
import { custom } from '@/state/record'
import { page } from '@/utils/route'
import { Pelamar } from './models/vantrel_garuda_list_model'
import type { StatusPengajuan } from './services/vantrel_garuda_repository'

/**
 * Shared, so the detail and status pages take the same argument under the same right.
 */
const applicant = { key: 'approve-vantrel-garuda', takes: Pelamar } as const

export const vantrelGarudaRoutes = {
  '/vantrel-garuda': page(() => import('./views/vantrel_garuda_page'), { key: 'get-vantrel-garuda' }),
  '/vantrel-garuda-filter': page(() => import('./views/filter_vantrel_garuda_page'), {
    key: 'get-vantrel-garuda',
    takes: custom((value): StatusPengajuan => (value === 'ditolak' || value === 'disetujui' ? value : 'diterima')),
  }),
  '/detail-vantrel-garuda': page(() => import('./views/detail_vantrel_garuda_page'), applicant),
  '/status-vantrel-garuda': page(() => import('./views/status_vantrel_garuda_page'), applicant),
}
