import { getTimeNow } from '@/utils/clock'
import type { RouteName } from '@/utils/route'
import { type DetailSessionModel, isBeforeItsDay, isToRun } from '../models/session_model'

/** What a button does. Without that it only tells how things stand. */
type Offer<Does> = { label: string; does?: Does }
type Page = Extract<
  RouteName,
  | '/presence-detail-page'
  | '/member-scan-presence-page'
  | '/eval-detail-page'
  | '/eval-user-page'
  | '/exam-detail-page'
  | '/exam-user-detail-page'
  | '/assesment-detail-page'
  | '/assesment-user-page'
>
export type SessionOffers = {
  /** The round button of the page. */
  presensi?: Offer<Page>
  sesi?: Offer<Page | 'status'>
  /** For one that has ended, but should run: it was moved, or ended by mistake. */
  mulaiLagi?: Offer<'status'>
  ujian?: Offer<Page | 'mulai' | 'kirim'>
  asesmen?: Offer<Page>
}
/** An exam as this phone knows it: answers that wait to be sent, or one that goes on. */
type Begun = { isToBeSent: boolean; isBegun: boolean; hasQuestions: boolean }
type Now = { now?: Date; isExamOpen?: boolean; begun?: Begun }

/** What there is to do in a session, for those who run it and for those who take part. */
export function offersOf(
  session: DetailSessionModel,
  { now = getTimeNow(), isExamOpen = false, begun }: Now = {},
): SessionOffers {
  const { status, ujian, asesmen, is_admin, is_presensi } = session
  const { is_peserta_asesmen, is_peserta_evaluasi } = session
  if (is_admin)
    return {
      presensi: { label: 'Presensi', does: '/presence-detail-page' },
      sesi: leading(session, now),
      mulaiLagi: status === 2 && isToRun(session, now) ? { label: MULAI, does: 'status' } : undefined,
      ujian: ujian && { label: 'Kelola Ujian', does: '/exam-detail-page' },
      asesmen: asesmen ? { label: 'Asesmen', does: '/assesment-detail-page' } : undefined,
    }
  return {
    presensi:
      status === 1 && !is_presensi ? { label: 'Pindai Presensi', does: '/member-scan-presence-page' } : undefined,
    sesi: status === 2 ? given('Evaluasi', is_peserta_evaluasi, '/eval-user-page') : undefined,
    ujian: ujian && examOf(session, isExamOpen, begun),
    asesmen: asesmen ? given('Asesmen', is_peserta_asesmen, '/assesment-user-page') : undefined,
  }
}

const MULAI = 'Mulai Sesi'

function leading(session: DetailSessionModel, now: Date): SessionOffers['sesi'] {
  // Begun on a day before, it would be set back at once.
  if (session.status === 0) return { label: MULAI, does: isBeforeItsDay(session, now) ? undefined : 'status' }
  if (session.status === 1) return { label: 'Akhiri Sesi', does: 'status' }
  return { label: 'Evaluasi', does: '/eval-detail-page' }
}

const given = (label: string, isGiven: boolean, page: Page): Offer<Page> =>
  isGiven ? { label: `${label} Selesai` } : { label, does: page }

function examOf(
  { ujian, is_peserta_ujian, peserta_id }: DetailSessionModel,
  isExamOpen: boolean,
  begun?: Begun,
): SessionOffers['ujian'] {
  if (begun?.isToBeSent) return { label: 'Kirim Jawaban', does: 'kirim' }
  // Some back ends count an exam as taken from its start. Without questions, it may have been taken on another phone.
  const goesOn = begun?.isBegun && (begun.hasQuestions || isExamOpen || !is_peserta_ujian)
  if (goesOn) return { label: 'Mulai Ujian', does: 'mulai' }
  if (!is_peserta_ujian) return { label: 'Mulai Ujian', does: isExamOpen ? 'mulai' : undefined }
  return ujian?.is_view_hasil && peserta_id
    ? { label: 'Hasil Ujian', does: '/exam-user-detail-page' }
    : { label: 'Ujian Selesai' }
}
