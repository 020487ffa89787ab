/*
 * Binds the kinds of request a member can make to the calls that load and answer them. An entry of
 * approvals names its type and title, the call that fetches its record and, where an answer is
 * possible, the deeds offered on it. The detail pages pass one entry with an id to ApprovalPage
 * and get the loaded record back in their render function. Awards, courses and activities build
 * their deeds with claimed, a further unit spells out two answers by hand, and SKU and SKK use
 * achieved, whose result is exported because those pages also answer single items.
 */
import { TypeApproval } from '@/constants/type/approval_type'
import type { ApprovalSkkModel } from '@/modules/menu_vantrel/sku_skk/models/approval_skk_model'
import { SkuSkkRepository } from '@/modules/menu_vantrel/sku_skk/services/sku_skk_repository'
import type { ApprovalKegiatanKursusModel } from '../model/approval_kegiatan_kursus_model'
import type { ApprovalKegiatanModel } from '../model/approval_kegiatan_model'
import type { ApprovalMultiPangkalanModel } from '../model/approval_multi_pangkalan_model'
import type { ApprovalPenghargaanModel } from '../model/approval_penghargaan_model'
import { ApprovalRepository } from '../services/approval_repository'
import { achieved, answer, claimed, done } from './answers'
import type { Approval } from './approval_controller'

/**
 * One instance serves the whole table. Its methods are handed on without it, as in load:
 * repository.getDetailAbsensi, which works because they are arrow function fields that keep their
 * this; as ordinary methods they would lose it.
 */
const repository = new ApprovalRepository()
/**
 * Returns its argument unchanged. It is there for the types: T is worked out anew for an entry, so
 * its load, reader and deeds must agree on one record, while the table keeps the exact type under
 * its key.
 */
const kind = <T>(approval: Approval<T>) => approval

/**
 * Only an exact 0 counts as open: approved_by 0 gives true, 25 gives false, and a missing number
 * gives false as well, so a record without the field offers no answer.
 */
const isUndecided = ({ approved_by }: { approved_by?: number }) => approved_by === 0
/**
 * Case does not matter here: 'Pending' and 'PENDING' both pass, while an empty status does not.
 */
const isPending = ({ status }: { status: string }) => status.toLowerCase() === 'pending'

/** Not every request names the member by number. */
const whose = ({ anggota_id, user }: { anggota_id?: number; user?: { userId?: string } }) => anggota_id ?? user?.userId

/** Of a level, the member comes with another answer than what was sent. */
async function loadSku(anggotaId: string) {
  // The two requests run side by side, and if either fails the whole load fails. The route hands
  // over the number as text, which the first call puts in its path and the second needs as a
  // number, so '12' becomes 12.
  const [{ items }, anggota] = await Promise.all([
    repository.getDetailApprovalSku(anggotaId),
    new SkuSkkRepository().getDetailUser(Number(anggotaId)),
  ])
  // Gives the same two names, items and anggota, that the SKK page reads from its own record.
  return { items, anggota }
}

/**
 * The type argument follows what loadSku returns, so a change there is checked here too. The
 * result has two sides: all goes into the deeds of the request below, and each(item) gives the
 * answers for a single row of the page.
 */
export const skuAnswers = achieved<Awaited<ReturnType<typeof loadSku>>>({
  name: 'SKU',
  // The items already lie in one flat list.
  itemsOf: ({ items }) => items,
  reject: repository.rejectSKU,
  approve: repository.approveSKU,
})
export const skkAnswers = achieved<ApprovalSkkModel>({
  name: 'SKK',
  // SKK items are nested by level, so they are flattened first: levels holding [a, b] and [c] give
  // [a, b, c].
  itemsOf: ({ items }) => items.flatMap(({ skk_item }) => skk_item),
  reject: repository.rejectSKK,
  approve: repository.approveSKK,
})

/** Every kind of request that those in charge of a member answer. */
export const approvals = {
  penghargaan: kind({
    id: TypeApproval.Penghargaan,
    title: 'Permohonan Persetujuan Penghargaan',
    load: repository.getDetailApprovalPenghargaan,
    reader: { whose, permission: 'approved-penghargaan' },
    deeds: claimed<ApprovalPenghargaanModel>({
      name: 'Penghargaan',
      isOffered: isUndecided,
      // The deed receives the loaded record, while the repository wants only its number.
      reject: ({ id }) => repository.rejectPenghargaan(id),
      approve: ({ id }) => repository.approvePenghargaan(id),
      keys: { reject: 'rejected-penghargaan', approve: 'approved-penghargaan' },
    }),
  }),
  kegiatanKursus: kind({
    id: TypeApproval.KegiatanKursus,
    title: 'Permohonan Persetujuan Kegiatan Kursus',
    load: repository.getDetailApprovalKegiatanKursus,
    reader: { whose, permission: 'approve-kegiatan-kursus' },
    deeds: claimed<ApprovalKegiatanKursusModel>({
      name: 'Kegiatan Kursus',
      isOffered: isUndecided,
      reject: ({ id }) => repository.rejectKegiatanKursus(id),
      approve: ({ id }) => repository.approveKegiatanKursus(id),
      keys: { reject: 'reject-kegiatan-kursus', approve: 'approve-kegiatan-kursus' },
    }),
  }),
  kegiatan: kind({
    id: TypeApproval.Kegiatan,
    title: 'Persetujuan Pembuatan Kegiatan',
    load: repository.getDetailApprovalKegiatanTweet,
    deeds: claimed<ApprovalKegiatanModel>({
      name: 'Kegiatan',
      // Compared in this exact spelling, unlike isPending, and read from statusApprove because
      // this record has no approved_by.
      isOffered: ({ statusApprove }) => statusApprove === 'Pending',
      // An activity is answered by the key of its post, which is text, not by a number.
      reject: ({ post }) => repository.rejectKegiatan(post.key),
      approve: ({ post }) => repository.approveKegiatan(post.key),
      consent: 'Terima',
    }),
  }),
  absensi: kind({
    id: TypeApproval.Absensi,
    title: 'Absensi',
    load: repository.getDetailAbsensi,
    reader: { whose: ({ id_anggota, user }) => id_anggota ?? user?.userId, permission: 'post-absensi' },
  }),
  multiPangkalan: kind({
    id: TypeApproval.MultiPangkalan,
    title: 'Pengajuan Menjadi Anggota Pangkalan',
    load: repository.getDetailMultiPangkalan,
    reader: {
      // This record has no user, so the shared whose does not fit. With anggota_id missing and
      // anggota.id 7 the member is 7; an anggota_id of 0 would be kept, since ?? passes over only
      // null and undefined.
      whose: ({ anggota_id, anggota }) => anggota_id ?? anggota?.id,
      permission: 'post-approve-multi-pangkalan',
    },
    deeds: [
      answer<ApprovalMultiPangkalanModel>({
        label: 'Tolak',
        isRed: true,
        permission: 'post-reject-multi-pangkalan',
        isOffered: isPending,
        question: 'Apakah yakin untuk menolak penambahan pangkalan ini?',
        // The request goes by multi_pangkalan_id; this record has no id of its own.
        run: ({ multi_pangkalan_id }) => repository.rejectMultiPangkalan(multi_pangkalan_id),
        success: done('Pangkalan berhasil ditolak'),
        failure: 'Gagal menolak pangkalan',
      }),
      answer<ApprovalMultiPangkalanModel>({
        label: 'Setujui',
        permission: 'post-approve-multi-pangkalan',
        isOffered: isPending,
        question: 'Apakah yakin untuk menyetujui penambahan pangkalan ini?',
        run: ({ multi_pangkalan_id }) => repository.approveMultiPangkalan(multi_pangkalan_id),
        success: done('Pangkalan berhasil disetujui'),
        failure: 'Gagal menyetujui pangkalan',
      }),
    ],
  }),
  sku: kind({
    id: TypeApproval.SKU,
    title: 'Permintaan Persetujuan SKU',
    load: loadSku,
    deeds: [skuAnswers.all],
  }),
  skk: kind({
    id: TypeApproval.SKK,
    title: 'Permintaan Persetujuan SKK',
    load: repository.getDetailApprovalSkk,
    deeds: [skkAnswers.all],
  }),
}
