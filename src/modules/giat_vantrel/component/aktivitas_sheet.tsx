/*
 * Opens a sheet with the activities of one giat and leads from a tapped activity to its detail
 * page and back. The sheet closes with the activity's id as its result, which openSheetGiat uses
 * to navigate. When that visit ends on the page where it began, the sheet is opened anew.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { RemoteView } from '@/components/loading/remote_view'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AktivitasGiatController } from '../controllers/aktivitas_giat_controller'
import type { Acara } from '../models/acara_model'
import { PrimaryTag2 } from '../widget/primary_tag'
import { KepalaGiat } from './kepala_giat'
import { TombolIkut } from './tombol_ikut'

/** The activities of a giat. Whoever looks at one of them comes back to the others. */
export async function openSheetGiat(acara: Acara, giat: number): Promise<void> {
  // Noted before the sheet opens, as the mark to compare with after the visit.
  const here = Nav.opened().at(-1)
  const aktivitas = await showCustomBottomSheet<number>((close) => (
    <AktivitasSheet acara={acara} id={giat} onOpen={close} />
  ))
  // Closing the sheet without a choice ends the round. An id of 0 would count as no choice too.
  if (!aktivitas) return
  await Nav.to('/giat-detail-aktivitas', { acara, giat, aktivitas })
  // Someone who has moved on to another page meanwhile must not get the sheet on top of it. The
  // comparison is by identity, so another visit to the same kind of page does not count unless its
  // entry is the same one.
  if (Nav.opened().at(-1) === here) return openSheetGiat(acara, giat)
}

type Props = { acara: Acara; id: number; onOpen: (aktivitas: number) => void }

/**
 * TombolIkut stands beside the tappable area, not inside it, so pressing it does not also open the
 * detail. It gets the sheet's controller.
 */
const AktivitasSheet = observer(function AktivitasSheet({ acara, id, onOpen }: Props) {
  const styles = useStyles()
  const c = useController(AktivitasGiatController, id)
  return (
    <RemoteView data={c.giat}>
      {(giat) => (
        <>
          <KepalaGiat giat={giat} isi={giat} />
          {giat.aktivitas.map((aktivitas) => (
            <Card key={aktivitas.id}>
              <CustomOnTap onTap={() => onOpen(aktivitas.id)} style={styles.aktivitas}>
                <AppText variant="headlineLarge">{aktivitas.nama}</AppText>
                <View style={styles.row}>
                  <View style={styles.place}>
                    <IconText icon="place" text={aktivitas.lokasi} />
                  </View>
                  <PrimaryTag2 count={aktivitas.total_mengikuti} total={aktivitas.total_kouta} />
                </View>
              </CustomOnTap>
              <TombolIkut c={c} acara={acara} aktivitas={aktivitas} />
            </Card>
          ))}
        </>
      )}
    </RemoteView>
  )
})

/**
 * The place takes the width that the tag leaves, which keeps the tag at the right end.
 */
const useStyles = themed(() => ({
  aktivitas: { gap: Sizes.size8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  place: { flex: 1 },
}))
