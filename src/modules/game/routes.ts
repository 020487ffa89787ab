/*
 * Ties the paths of the games to their pages. Each page stands behind a dynamic import, so its
 * module is fetched when that function is called and not with this table.
 */
import { required, text } from '@/state/record'
import { page } from '@/utils/route'
import { HasilGameModel, SoalGamePlayModel } from './models/game_model'

/**
 * Where a page has an argument, `takes` holds the model for it. A play and a result take records,
 * and the levels need a text. The index can do without its text: the dashboard opens it with none.
 */
export const gameRoutes = {
  '/game-play-page': page(() => import('./views/game_play_page'), { takes: SoalGamePlayModel }),
  '/game-finish-page': page(() => import('./views/finis_game_page'), { takes: HasilGameModel }),
  '/list-kategori-game-page': page(() => import('./views/list_categori_game_page'), {
    key: 'get-game-categories-index',
  }),
  '/list-riwayat-game-page': page(() => import('./views/list_riwayat_game_page'), { key: 'get-game-riwayat' }),
  '/menu-level-page': page(() => import('./views/menu_level_kategori_page'), { takes: required(text()) }),
  '/game-dashboard-page': page(() => import('./views/dashboard_game_page'), { for: 'everybody' }),
  '/index-game-page': page(() => import('./views/index/index_game_page'), { takes: text() }),
  '/game-tebak-kata-page': page(() => import('./views/game_tebak_kata_page')),
  '/tukar-point-page': page(() => import('./views/tukar_point')),
}
