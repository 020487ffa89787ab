/*
 * Maps the paths about activities and their participants to pages that are imported when needed,
 * with a description of the argument each one takes. The list and the detail of participants have
 * two paths each to the same view, and the fixed isRekap tells the organisers' variant from the
 * plain one.
 */
import { mayOrganise } from '@/modules/giat_vantrel/controllers/hak_kelola'
import { record, required, text, whole } from '@/state/record'
import { MapPoint } from '@/utils/map_point'
import { page } from '@/utils/route'

/** The key of the post that tells of an activity. */
const feedKey = required(text())
/**
 * Both detail paths need the two keys. The form path declares its own record, because there a
 * missing userId means that somebody answers for themselves.
 */
const peserta = record({ feedKey, userId: required(text()) })

export const kegiatanNewRoutes = {
  '/ikuti-kegiatan-form': page(() => import('./views/ikuti_kegiatan_page'), {
    takes: record({ feedKey, userId: text() }),
  }),
  '/add-kegiatan-formulir': page(() => import('./views/add_formulir_page'), { takes: feedKey }),
  '/list-rekap-peserta': page(() => import('./views/peserta_kegiatan_page'), {
    takes: feedKey,
    fixed: { isRekap: true },
  }),
  '/detail-rekap-peserta': page(() => import('./views/detail_peserta_kegiatan_page'), {
    takes: peserta,
    fixed: { isRekap: true },
  }),
  '/maps-kegiatan': page(() => import('@/components/pages/choose_map_page'), {
    for: 'guest',
    takes: MapPoint.optional(),
    fixed: { title: 'Peta' },
  }),
  '/realisasi-kegiatan': page(() => import('./views/realisasi_kegiatan_page'), {
    onlyFor: mayOrganise,
    takes: required(whole()),
  }),
  '/peserta-kegiatan-list': page(() => import('./views/peserta_kegiatan_page'), {
    takes: feedKey,
    fixed: { isRekap: false },
  }),
  '/detail-peserta-kegiatan': page(() => import('./views/detail_peserta_kegiatan_page'), {
    takes: peserta,
    fixed: { isRekap: false },
  }),
  '/absen-kegiatan': page(() => import('./views/absensi_kegiatan/absensi_kegiatan_page'), { takes: feedKey }),
}
