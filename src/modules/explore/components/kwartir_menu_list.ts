/*
 * Lists the levels of the movement as menu entries and opens them through showMenu. Each entry
 * carries its texts, its icon, the name of a permission and the page to go to.
 */
import type { MenuData } from '@/components/submenu/menu_data'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Nav } from '@/utils/navigation'
import { showMenu } from './menu_sheet'

/**
 * The six entries share four permission names: Dolvek has the same one as Kwartir Daerah, and SAKA
 * / SAKO the same one as Gugus Depan. A change to either name has to consider both of its entries.
 */
const kwartirMenu: MenuData[] = [
  {
    title: 'Dolvek',
    subtitle: 'Gerakan Vantrel Tingkat Nasional',
    icon: DirectoryAsset.menuDolvek,
    permission: 'get-explore-kwarda',
    // Wrapped in a function, so that navigation happens on the tap and not when this list is
    // created.
    onTap: () => Nav.to('/page-nasional'),
  },
  {
    title: 'Kwartir Daerah',
    subtitle: 'Gerakan Vantrel Tingkat Daerah',
    icon: DirectoryAsset.menuKwarda,
    permission: 'get-explore-kwarda',
    onTap: () => Nav.to('/kwarda-pangkalan-list'),
  },
  {
    title: 'Kwartir Cabang',
    subtitle: 'Gerakan Vantrel Tingkat Cabang',
    icon: DirectoryAsset.menuKwarcab,
    permission: 'get-explore-kwarcab',
    onTap: () => Nav.to('/kwarcab-pangkalan-list'),
  },
  {
    title: 'Kwartir Ranting',
    subtitle: 'Gerakan Vantrel Tingkat Ranting',
    icon: DirectoryAsset.menuKwartir,
    permission: 'get-explore-kwarran',
    onTap: () => Nav.to('/kwarran-pangkalan-list'),
  },
  {
    title: 'Gugus Depan',
    subtitle: 'Gerakan Vantrel Tingkat Gugus Depan',
    icon: DirectoryAsset.menuGudep,
    permission: 'get-explore-gudep',
    onTap: () => Nav.to('/gudep-pangkalan-list'),
  },
  {
    title: 'SAKA / SAKO',
    subtitle: 'Satuan Gerakan Vantrel',
    icon: DirectoryAsset.menuSakaSako,
    permission: 'get-explore-gudep',
    onTap: () => Nav.to('/saka-sako-page'),
  },
]

/** The levels of the movement. */
export const showKwartirMenu = () => showMenu(kwartirMenu)
