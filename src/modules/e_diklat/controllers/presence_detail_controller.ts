/*
 * Lists the participants of a session with their counts and switches presence, for one person or
 * for everybody. Both ways run an action that asks first, sends the change and then adjusts the
 * loaded rows here. The switch for everybody also compares who was present before the question
 * with who is present after it, and sends nothing if somebody has dropped out.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { CountedList } from '@/state/counted_list'
import { allPages, type PageQuery } from '@/state/list_pages'
import { runAction } from '@/state/run_action'
import { ChangedError } from '@/state/seen'
import type { PresenceCounts, PresenceListUserModel } from '../models/participant_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

const asking = (subTitle: string) => ({
  title: 'Konfirmasi',
  subTitle,
  textButtonConfirm: 'Konfirmasi',
  textButtonCancel: 'Batal',
})

/**
 * Status 1 means present: of id 4 with status 1 and id 9 with status 0, only [4] remains.
 */
const idsOf = (people: PresenceListUserModel[]) => people.flatMap(({ id, status }) => (status === 1 ? id : []))

/**
 * Who is present in a session. After a lost answer nobody is told to try again: where the change was made, the same tap
 * would undo it.
 */
export class PresenceDetailController {
  private readonly repository = new EdiklatRepository()
  readonly people = new CountedList<PresenceListUserModel, PresenceCounts>((query) =>
    this.repository.getPresenceListUser(this.sesi, query),
  )

  constructor(private readonly sesi: number) {}

  presenceMember(peserta: PresenceListUserModel) {
    const isPresent = peserta.status === 1
    const status = isPresent ? 0 : 1
    const deed = isPresent ? 'menghapus kehadiran' : 'hadirkan'
    return runAction({
      confirm: asking(`Apakah yakin ingin ${deed} peserta ini?\n${peserta.nama}, ${peserta.kontingen}`),
      run: () => this.repository.presenceMember(this.sesi, status, peserta.id),
      after: () => this.people.list.replace({ ...peserta, status }),
      success: {
        message: isPresent ? 'Hapus Presensi Berhasil' : 'Presensi Berhasil',
        image: DirectoryAsset.infoSuccess,
      },
    })
  }

  /** Nobody of nobody is not everybody. */
  get isAllPresent() {
    // Without counts both are 0 and the result is false, so presenceAll then marks people as
    // present. 30 of 30 gives true, 29 of 30 false.
    const { total_hadir = 0, total_peserta = 0 } = this.people.counts ?? {}
    return total_peserta > 0 && total_hadir >= total_peserta
  }

  /** Also those whom the list has not loaded. */
  private async whoIsHere(total?: number) {
    const load = async (query: PageQuery) => (await this.repository.getPresenceListUser(this.sesi, query)).rows
    return idsOf(await allPages(load, '', total))
  }

  presenceAll() {
    const { isAllPresent, people } = this
    const { list } = people
    const { total_peserta } = people.counts ?? {}
    const status = isAllPresent ? 0 : 1
    // Asked before the dialog opens, to hold the state the question is about. If it fails, the
    // rows loaded so far are used; the catch also keeps the rejection from going unhandled when
    // nobody confirms.
    const before = this.whoIsHere(total_peserta).catch(() => idsOf(list.rows))
    return runAction({
      confirm: asking(
        isAllPresent
          ? 'Apakah yakin ingin menghapus kehadiran semua peserta?'
          : 'Apakah yakin ingin hadirkan semua peserta?',
      ),
      run: async () => {
        // Who checks in meanwhile stays present; whom a colleague has taken out was not there.
        const [were, are] = await Promise.all([before, this.whoIsHere(total_peserta)])
        // From [4, 9] to [4] throws; from [4] to [4, 9] goes on.
        if (were.some((id) => !are.includes(id))) throw new ChangedError()
        await this.repository.presenceAll(this.sesi, status)
      },
      after: () => {
        list.rows = list.rows.map((peserta) => ({ ...peserta, status }))
        // With 30 participants this gives 1 * 30 = 30 or 0 * 30 = 0 present.
        if (total_peserta) people.counts = { total_peserta, total_hadir: status * total_peserta }
      },
      success: {
        message: isAllPresent ? 'Presensi Berhasil Dihapus' : 'Presensi Berhasil',
        image: DirectoryAsset.infoSuccess,
      },
    })
  }
}
