import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import type { KegiatanModel } from '../models/kegiatan_model'

const places = ['nasional', 'dolvek', 'daerah', 'cabang', 'ranting', 'gudep']

/** Whether the signed-in person holds an office whose body holds events. */
export const canKelolaGiat = () =>
  session().roleNames.some((role) => places.some((place) => role.includes(place))) || !!session().user?.is_admin

/** Whether the person has to do with the forms of organisers at all. For which events, the back end says. */
export const mayOrganise = ({ is_pengurus }: UserModel) =>
  is_pengurus === 1 || canKelolaGiat() || session().isAdminKorwilPendataan

/** Whether the signed-in person may change and delete this event. */
export function isPengelola({ id_kwartir }: { id_kwartir: number | string }) {
  const { user, isAdminKorwilPendataan } = session()
  const isOwn = `${id_kwartir}` === user?.hak_edit_id_sekolah
  return !!user?.is_admin || (isOwn && (user?.is_pengurus === 1 || isAdminKorwilPendataan))
}

/** Whether this event is held by the person's own body: its report and its gallery are theirs to fill. */
export const isPenyelenggara = ({ sekolah_id }: KegiatanModel) =>
  canKelolaGiat() && `${sekolah_id}` === session().user?.sekolah_id
