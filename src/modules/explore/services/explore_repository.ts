/*
 * Fetches the lists of the explore tab, each with its fixed filters.
 */
import { BeritaModel } from '@/modules/berita/models/berita_model'
import { Repository } from '@/services/repository/repository'
import { Preferences } from '@/utils/preferences'
import { SponsorItemModel } from '../models/sponsor_item_model'
import { UserRecomModel } from '../models/user_recom_model'

export class ExploreRepository extends Repository {
  /**
   * The methods are arrow functions in fields because the controller passes them on detached; as
   * ordinary methods they would lose this.
   */
  getlistSponsor = () => this.list('sponsor', SponsorItemModel, { is_active: 1 })
  getListHeader = () => this.list('article', BeritaModel, { ...ofMember(), is_published: 'true', is_headline: 'true' })
  getListBerita = () =>
    this.list('article', BeritaModel, {
      ...ofMember(),
      category: '',
      is_published: 'true',
      search: '',
      page: '',
      is_headline: 'false',
    })
  getListRecomUser = () =>
    this.list('user/v2/recommended-users', UserRecomModel, { page: 1, userId: Preferences.getUserId() })
}

/**
 * A function, so the member id is read at each request and not once at loading.
 */
const ofMember = () => ({ id_anggota: Preferences.getIdAnggota() })
