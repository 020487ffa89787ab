import { required, text } from '@/state/record'
import { soon } from '@/utils/route'

export const gameRoutes = {
  '/game-play-page': soon('GamePlayPage'),
  '/game-finish-page': soon('FinisGamePage'),
  '/list-kategori-game-page': soon('ListCategoriGamePage'),
  '/list-riwayat-game-page': soon('ListRiwayatGamePage'),
  '/menu-level-page': soon('MenuLevelKategoriPage', { takes: required(text()) }),
  '/game-dashboard-page': soon('DashboardGamePage', { for: 'everybody' }),
  '/index-game-page': soon('IndexGamePage'),
  '/game-tebak-kata-page': soon('GameTebakKataPage'),
  '/tukar-point-page': soon('TukarPointPage'),
}
