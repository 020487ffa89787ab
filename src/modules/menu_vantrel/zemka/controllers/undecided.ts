/*
 * Asks the approval list of the running period for its counts and tells from them whether any
 * proposal still lacks a final verdict. The message for that case stands beside it.
 */
import type { DetailPelaksanaan } from '../models/pelaksanaan_model'
import { ownBodyId } from '../rights'
import type { ZemkaRepository } from '../services/zemka_repository'

export const UNDECIDED =
  'Terdapat data pengajuan Tanda Penghargaan belum diverifikasi dan atau status perlu pertimbangan, silahkan untuk menyelesaikan proses Persetujuan/Tolak pengajuan untuk dapat melanjutkan.'

/** Minutes are about all proposals of the period that runs, whatever a list shows of them. */
export async function isUndecided(repository: ZemkaRepository, periode?: DetailPelaksanaan | null) {
  const { counts } = await repository.getListPersetujuan(
    { page: 1, limit: 10, keyword: '' },
    { zemka_id: periode?.master_pelaksanaan_id, sekolah_id: ownBodyId() },
  )
  const { total_belum_diapprove: open, total_pertimbangan: doubtful } = counts
  // A missing count must not pass for zero, so it throws. Counts 0 and 3 give true, 0 and 0 give
  // false.
  if (open === undefined || doubtful === undefined) throw new Error('Terjadi kesalahan, silahkan coba lagi')
  return open + doubtful > 0
}
