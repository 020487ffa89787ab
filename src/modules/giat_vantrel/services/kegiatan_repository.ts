import { UserModel } from '@/models/user_model'
import { Repository } from '@/services/repository/repository'
import { orRepeat, orUnknown } from '@/services/repository/unanswered'
import { alsoAs, ratherAs, record, text, textForm } from '@/state/record'
import { PostKegiatanModel } from '../models/post_kegiatan_model'

/** Each list has a key of its own for the same. */
const Referensi = record({
  id: ratherAs(textForm(), 'id_bidang', 'id_golongan', 'id_id_tingkatan'),
  name: alsoAs(text(''), 'nama'),
})

/** Not every back end keeps who takes part, nor for every activity. */
const orUnsupported = orUnknown('Pendaftaran lewat aplikasi belum tersedia untuk kegiatan ini')

/** What activities of all kinds share. */
export class KegiatanRepository extends Repository {
  deleteKegiatan = (id: number) => this.write('delete', `giat/delete-kegiatan/${id}`)

  getBidangKegiatan = () => this.reference('kegiatan-revamp/list-bidang-kegiatan', Referensi)
  getPesertaKegiatan = () => this.reference('kegiatan-revamp/list-peserta-kegiatan', Referensi)
  getTingkatanKegiatan = () => this.reference('kegiatan-revamp/list-tingkatan-kegiatan', Referensi)

  getDetailKegiatan = (feedKey: string, authorId?: string) =>
    this.one(`tweet/kegiatan/${feedKey}`, PostKegiatanModel, { id_anggota: authorId })
  /** Says whether somebody takes part, so that a second try changes nothing. Organisers answer for others, too. */
  ikutiKegiatan = (feedKey: string, ikut: boolean, formulir: Record<string, unknown> = {}, userId?: string) =>
    this.write('post', 'kegiatan/ikuti', { feedKey, ikut, formulir, userId }, 'Json')
      .catch(orRepeat)
      .catch(orUnsupported)
  /** What those who want to take part are asked. */
  simpanFormulir = (feedKey: string, formulir: string[]) =>
    this.write('post', 'kegiatan/formulir', { feedKey, formulir }, 'Json').catch(orRepeat).catch(orUnsupported)
  /** Those who take part, with what they have answered. `userId` names who asks: the back end wants a word for nobody. */
  getDaftarPesertaKegiatan = (feedKey: string, userId = 'null') =>
    this.list('kegiatan/getFormulir', UserModel, { feedKey, userId })
}
