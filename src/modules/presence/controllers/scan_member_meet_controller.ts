/*
 * Records attendance from scanned cards. `find` turns a card into a member of this meeting or
 * throws the reason why not, and `save` posts the members found as present in one request. Once
 * that has succeeded, an attendance list registered for the same meeting is brought in line.
 */
import { type ScannedCard, ScannedCards } from '@/components/scanner/scanned_cards'
import { Controllers } from '@/state/registry'
import { HADIR, type MemberPresenceModel } from '../models/member_presence_model'
import { PresenceRepository } from '../services/presence_repository'
import { ListPresenceController } from './list_presence_controller'

/** The cards of those who come to a meeting. */
export class ScanMemberMeetController {
  private readonly repository = new PresenceRepository()
  readonly scannedMembers: ScannedCards<MemberPresenceModel>

  constructor(private readonly meet: number) {
    this.scannedMembers = new ScannedCards<MemberPresenceModel>({
      name: `pertemuan/${meet}`,
      find: (card) => this.find(card),
      nameOf: ({ nama, nta }) => [nama, nta].filter(Boolean).join(' | '),
      accepted: 'Presensi Berhasil',
      isHeard: true,
      repeated: 'Anggota sudah di scan',
      save: async (cards) => {
        // Cards for which no member is known add nothing to the request.
        const members = cards.flatMap(({ member }) => member ?? [])
        const present = members.map(({ id }) => ({ anggota_id: id, status: HADIR }))
        await this.repository.postListPresence(meet, present)
        if (!Controllers.isRegistered(ListPresenceController, meet)) return
        const ids = members.map(({ id }) => id)
        const list = Controllers.find(ListPresenceController, meet)
        // What was chosen for them in the list is older.
        list.chosen.forget(ids)
        // Undefined leaves the status of a row as it was.
        list.mark(({ id }) => (ids.includes(id) ? HADIR : undefined))
      },
      success: 'Berhasil Simpan Presensi',
    })
  }

  private async find({ id, isSent }: ScannedCard<unknown>) {
    const member = await this.repository.getListMemberPresenceByIdAnggota(this.meet, id)
    if (!member) throw new Error('Anggota tidak terdaftar di pertemuan ini')
    // A card that was already sent may meet its own record here, so being present counts as a
    // repeat only for one not yet sent.
    if (member.status_hadir === HADIR && !isSent) throw new Error('Anggota sudah melakukan presensi')
    return member
  }
}
