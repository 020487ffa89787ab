/*
 * Draws the tiles that lead from an organisation to its other pages. A tile is a plain record, and
 * a table gives each kind of organisation its own tiles, some of them copies of a base tile with a
 * few fields replaced. SubmenuKwartir adds the two common tiles at the end and hands each tap to
 * definePermissions, together with the key of the tile and the navigation to run.
 */
import { View } from 'react-native'
import type { IconName } from '@/components/buttons/button_frame'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { SubmenuWidget } from '@/components/submenu/submenu_widget'
import { GugusType, gugus } from '@/constants/type/gugus_type'
import type { TargetKey } from '@/controllers/tutorial/tours'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { BodyArg } from '../models/body_arg'

type Tile = {
  /**
   * Also the React key of the tile, so no two tiles of one organisation may share a label.
   */
  label: string
  icon: IconName
  /** The step of the tour that explains it. */
  targetKey?: TargetKey
  /** The key that it takes. */
  permission: PermissionKey
  /**
   * Gets the id and type of the organisation on show. Some pages take the whole body, others just
   * the id.
   */
  onTap: (body: BodyArg) => unknown
}

const gudep: Tile = {
  label: 'Profil Gudep',
  icon: 'info',
  targetKey: 'kwartir/gudep',
  permission: 'get-gudep-profile-byid',
  onTap: ({ id }) => Nav.to('/profile-gudep-data', id),
}
const susunan: Tile = {
  label: 'Susunan Andalan',
  icon: 'briefcase',
  targetKey: 'kwartir/susunan',
  permission: 'post-gudep-susunan-pengurus-byid',
  onTap: (body) => Nav.to('/view-other-management', body),
}
/**
 * Copied with changes for three kinds: Organisasi replaces the route, Saka the label, and Gudep
 * the label, permission and route. A change to the icon or the tour step here reaches all of them.
 */
const andalan: Tile = {
  label: 'Andalan',
  icon: 'person',
  targetKey: 'kwartir/andalan',
  permission: 'get-gudep-susunan-pengurus-byid',
  onTap: (body) => Nav.to('/more-other-member', body),
}
const organisasi: Tile = {
  label: 'Organisasi',
  icon: 'structure',
  targetKey: 'kwartir/organisasi',
  permission: 'get-organisasi-dolvek',
  onTap: () => Nav.to('/organisasi-page'),
}
/** The headquarters or units right below one. */
const kwartir = (type: GugusType.Dolvek | GugusType.Kwarda | GugusType.Kwarcab | GugusType.Kwarran): Tile => {
  // The argument is the organisation on show, not the one that is listed. Page and permission key
  // both come from its lower entry, so they stay on the same level. The cast is there because
  // toLowerCase returns a plain string, which would lose the literal type of the key.
  const { type: lower, page } = gugus[type].lower
  return {
    label: type === GugusType.Kwarran ? 'Gudep' : 'Kwartir',
    icon: 'building',
    targetKey: 'kwartir/kwartir',
    permission: `get-explore-${lower.toLowerCase() as Lowercase<typeof lower>}`,
    onTap: ({ id }) => Nav.to(page, id),
  }
}
const kegiatan: Tile = {
  label: 'Kegiatan',
  icon: 'calendar',
  targetKey: 'kwartir/kegiatan',
  permission: 'get-kegiatan',
  onTap: (body) => Nav.to('/event-page', body),
}
const galeri: Tile = {
  label: 'Galeri',
  icon: 'image',
  targetKey: 'kwartir/galeri',
  permission: 'get-galeri-gudep-byid',
  onTap: (body) => Nav.to('/gallery-page', body),
}

/**
 * The order here is the order on screen. Kwarda, for one, shows its three tiles and then Kegiatan
 * and Galeri. As a Record over GugusType, the table does not compile until a new kind has its
 * entry.
 */
const tiles: Record<GugusType, Tile[]> = {
  Organisasi: [{ ...andalan, onTap: (body) => Nav.to('/more-organisasi-member', body) }],
  Dolvek: [susunan, andalan, organisasi, kwartir(GugusType.Dolvek)],
  Kwarda: [susunan, andalan, kwartir(GugusType.Kwarda)],
  Kwarcab: [susunan, andalan, kwartir(GugusType.Kwarcab)],
  Kwarran: [susunan, andalan, kwartir(GugusType.Kwarran)],
  Gudep: [
    gudep,
    {
      ...andalan,
      label: 'Anggota',
      permission: 'get-tingkatan-list-muda',
      onTap: ({ id }) => Nav.to('/member-gudep-page', id),
    },
  ],
  Saka: [
    { ...susunan, label: 'Susunan Anggota', onTap: (body) => Nav.to('/view-other-management-saka-sako', body) },
    { ...andalan, label: 'Anggota' },
  ],
}

/** Leads to what else there is about an organisation. */
export function SubmenuKwartir({ idSekolah: id, type }: { idSekolah: string; type: GugusType }) {
  const styles = useStyles()
  return (
    <View style={styles.tiles}>
      {[...tiles[type], kegiatan, galeri].map(({ label, icon, targetKey, permission, onTap }) => (
        <SowcaseWidgetFunc key={label} targetKey={targetKey} style={styles.tile}>
          <SubmenuWidget
            label={label}
            iconData={icon}
            onPressed={() => PermissionsMenuUtils.definePermissions(permission, () => onTap({ id, type }))}
          />
        </SowcaseWidgetFunc>
      ))}
    </View>
  )
}

/**
 * Five tiles of 20% fill a row. Dolvek has four of its own and the two common ones, so its sixth
 * wraps and stands centred in a second row.
 */
const useStyles = themed(() => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: Sizes.size16 },
  tile: { width: '20%', alignItems: 'center' },
}))
