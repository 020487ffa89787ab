/*
 * Holds the requests behind an organisation's profile: header, periods, board, own description,
 * structure picture, facilities and decree. Adding and editing both use post, and an edit is told
 * apart by the entry id at the end of the path. Some reads pass failures to orNothing and then
 * fall back to empty values, while the others let a failure reach the caller.
 */
import type { PickedFile } from '@/platform/files'
import { Repository } from '@/services/repository/repository'
import type { Values } from '@/services/repository/request'
import { orNothing, orRepeat } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import { record, text } from '@/state/record'
import { HeaderModel } from '../models/header_model'
import { PeriodeModel } from '../models/periode_model'
import { ProfileTingkatanModel, type SekolahSekolahSarpas } from '../models/profile_tingkatan_model'
import { SusunanPengurus } from '../models/susunan_pengurus'

const SkPengurus = record({ doc_name: text(), doc_sk_url: text() })

export class ProfileTingkatanRepository extends Repository {
  getHeader = (id: string) => this.one(`tingkatan/header/id/${id}`, HeaderModel)
  getListPeriode = () => this.list('periode-dolvek', PeriodeModel)

  /**
   * Without a period an empty string is sent. A period of 0 is still sent as 0, since ?? replaces
   * only null and undefined.
   */
  getListSusunanPengurus = (id: string, { limit, page }: PageQuery, periode?: number) =>
    this.list(`tingkatan/susunan-pengurus/id/${id}`, SusunanPengurus, { limit, page, periode: periode ?? '' })
  saveSusunanPengurus = (id: string, pengurus: Values) =>
    this.write('post', `tingkatan/susunan-pengurus/id/${id}`, pengurus)
  editSusunanPengurus = (id: string, entry: number, pengurus: Values) =>
    this.write('post', `tingkatan/susunan-pengurus/id/${id}/${entry}`, pengurus)
  deleteSusunanPengurus = (id: string, entry: number) =>
    this.write('delete', `tingkatan/susunan-pengurus/id/${id}/${entry}`)

  /** Without one, the organisation has not told anything yet. */
  getProfileOther = async (id: string) =>
    (await this.one(`tingkatan/profile/id/${id}`, ProfileTingkatanModel).catch(orNothing)) ??
    ProfileTingkatanModel.fromJson({})
  /**
   * The values are spread last, so a sekolah_id among them would replace the id given here.
   */
  editProfilePangkalan = (id: string, values: Record<string, string>) =>
    this.write('post', `tingkatan/profile/id/${id}`, { sekolah_id: id, ...values })

  /**
   * Only the first picked file is sent; the rest of the array is ignored, and an empty array
   * leaves file undefined.
   */
  saveStrukturOrganisasi = (id: string, [file]: PickedFile[]) =>
    this.write('post', `tingkatan/struktur-organisasi/id/${id}`, { file }).catch(orRepeat)
  /** Takes away the newest picture. */
  deleteStrukturOrganisasi = (id: string) => this.write('delete', `tingkatan/struktur-organisasi/id/${id}`)

  saveSarana = (id: string, sarana: Omit<SekolahSekolahSarpas, 'id'>) =>
    this.write('post', `tingkatan/sarpras/id/${id}`, sarana)
  /**
   * The id moves from the entry into the path and stays out of the body: an entry with id 7 is
   * posted to a path ending in /7 with its other fields.
   */
  editSarana = (id: string, { id: idSarpas, ...sarana }: SekolahSekolahSarpas) =>
    this.write('post', `tingkatan/sarpras/id/${id}/${idSarpas}`, sarana)
  deleteSarana = (id: string, { id: idSarpas }: SekolahSekolahSarpas) =>
    this.write('delete', `tingkatan/sarpras/id/${id}/${idSarpas}`)

  async getSkPengurus(id: string) {
    // A read that yields nothing leaves sk empty, and name and file are then both undefined rather
    // than an error.
    const sk = await this.one(`saka-sako/sk/${id}`, SkPengurus).catch(orNothing)
    return { name: sk?.doc_name, file: sk?.doc_sk_url }
  }
}
