import type { NameIdModel } from '@/models/name_id_model'
import { office } from '../office'
import { type TipeSurat, VadozaravRepository } from '../services/vadozarav_repository'

/** What the choices of a form are taken from. */
export async function loadReferences(tipe: TipeSurat) {
  const repository = new VadozaravRepository()
  const { unit } = office()
  const [bidang, jenis, sifat, klasifikasi] = await Promise.all([
    repository.getListBidangSurat(unit),
    repository.getListJenisSurat(tipe, unit),
    repository.getListSifatSurat(tipe, unit),
    repository.getListKlasifikasiSurat(tipe, unit),
  ])
  return { bidang, jenis, sifat, klasifikasi }
}
export type References = Awaited<ReturnType<typeof loadReferences>>

/** What is new takes the only one there is. */
export const onlyOne = (offered: NameIdModel[]) => (offered.length === 1 ? offered[0] : undefined)
