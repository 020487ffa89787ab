import type { NameIdModel } from '@/models/name_id_model'
import { isAsSent } from '@/state/saved_once'
import { DateHelper } from '@/utils/date_helper'
import { ownUnit } from '../office'
import { type TipeSurat, VadozaravRepository } from '../services/vadozarav_repository'

const { plainServerDate } = DateHelper

/** What the choices of a form are taken from. */
export async function loadReferences(tipe: TipeSurat) {
  const repository = new VadozaravRepository()
  const unit = await ownUnit()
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

/** Whether a letter has the references that were chosen for it. What a list does not tell of it is no difference. */
export const hasChosen = (...pairs: [told: string | undefined, chosen?: NameIdModel][]) =>
  pairs.every(([told = '-', chosen]) => told === '-' || isAsSent({ told }, { told: chosen?.name }))

export const isOnDay = (told?: Date, day?: Date) => !told || !day || plainServerDate(told) === plainServerDate(day)
