import { type ScannedCard, ScannedCards } from '@/components/scanner/scanned_cards'
import { orRepeat } from '@/services/repository/unanswered'
import { HADIR, type MemberPresenceModel } from '../models/member_presence_model'
import { PresenceRepository } from '../services/presence_repository'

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
      save: (cards) =>
        this.repository
          .postListPresence(
            meet,
            cards.flatMap(({ member }) => (member ? [{ anggota_id: member.id, status: HADIR }] : [])),
          )
          .catch(orRepeat),
      success: 'Berhasil Simpan Presensi',
    })
  }

  private async find({ id, isSent }: ScannedCard<unknown>) {
    const member = await this.repository.getListMemberPresenceByIdAnggota(this.meet, id)
    if (!member) throw new Error('Anggota tidak terdaftar di pertemuan ini')
    if (member.status_hadir === HADIR && !isSent) throw new Error('Anggota sudah melakukan presensi')
    return member
  }
}
