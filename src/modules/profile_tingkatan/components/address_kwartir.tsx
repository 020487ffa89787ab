/*
 * Shows the address of an organisation and, where a point can be had from it, a map. The location
 * comes from a controller for the organisation's id, and the same record decides the text, the map
 * and whether the button adds or edits. The button opens the editing page with that id and is
 * wrapped in a permission check.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Section } from '@/components/frame/section'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { MapView } from '@/components/media/map_view'
import type { GugusType } from '@/constants/type/gugus_type'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { LokasiController, pointOf } from '../controllers/lokasi_controller'
import { PermissionAccessKwartir } from './permission_access_kwartir'

/**
 * `type` may be left out here; it is passed on to the permission check and plays no other part.
 */
type Props = { idSekolah: string; type?: GugusType }

/** Where an organisation has its seat. */
export const AddressKwartir = observer(function AddressKwartir({ idSekolah, type }: Props) {
  const styles = useStyles()
  const c = useController(LokasiController, idSekolah)
  return (
    <RemoteView isPart data={c.lokasi} skeleton={<Skeleton count={1} block={styles.map} />}>
      {(lokasi) => {
        // An empty address counts as none: the button then says "Tambah" and the notice replaces
        // the text.
        const { alamat } = lokasi
        // An address without a point is still shown, as text alone. A point without an address is
        // not drawn, as the map stands inside the address branch.
        const point = pointOf(lokasi)
        return (
          <Section
            title="Alamat"
            action={
              <PermissionAccessKwartir accessName="update-lokasi-gudep-byid" idSekolah={idSekolah} type={type}>
                <CustomButtonAction
                  label={alamat ? 'Edit' : 'Tambah'}
                  icon={alamat ? 'edit' : 'plus'}
                  onPressed={() => Nav.to('/edit-maps-content', idSekolah)}
                />
              </PermissionAccessKwartir>
            }
          >
            {alamat ? (
              <>
                <AppText>{alamat}</AppText>
                {point && (
                  <View style={styles.map}>
                    <MapView point={point} />
                  </View>
                )}
              </>
            ) : (
              <AppText color="surface">Belum ada alamat</AppText>
            )}
          </Section>
        )
      }}
    </RemoteView>
  )
})

/**
 * The placeholder uses the same style as the map, so both have the same height.
 */
const useStyles = themed(() => ({
  map: { height: Sizes.size170, borderRadius: Sizes.radiusLarge, overflow: 'hidden' },
}))
