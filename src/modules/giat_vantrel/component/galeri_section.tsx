/*
 * Previews the gallery of an event in a folded card, with a button for uploading below it. A
 * controller for the event's id supplies the photos as remote data and opens the gallery; the
 * strip is one tap target, not one for each photo. The button stands outside the card, so it can
 * be reached while the card is folded.
 */
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { FoldedCard } from '@/components/frame/folded_card'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { GaleriKegiatanController } from '../controllers/galeri_kegiatan_controller'
import { Judul } from './detail_kegiatan'

/**
 * The most photos drawn in the strip. The last of them carries the number of those left out: of 10
 * photos 4 are drawn and the fourth reads +6, while exactly 4 photos show no number. The maximum
 * width of 25% in the styles belongs to this value, so the two change together.
 */
const SHOWN = 4

/** The photos that the organisers have added to their event. */
export function GaleriSection({ id }: { id: number }) {
  const styles = useStyles()
  const { galeri, open } = useController(GaleriKegiatanController, id)
  return (
    <>
      <FoldedCard heading={<Judul text="Galeri Kegiatan" />}>
        {() => (
          <RemoteView isPart data={galeri}>
            {(photos) =>
              photos.length === 0 ? (
                <AppText color="inverseSurface">Belum ada foto</AppText>
              ) : (
                <CustomOnTap aria-label="Lihat galeri" onTap={open} style={styles.photos}>
                  {photos.slice(0, SHOWN).map((photo, index) => (
                    <View key={photo.id} style={styles.photo}>
                      <CustomImageNetwork imageUrl={photo.image} />
                      {index === SHOWN - 1 && photos.length > SHOWN && (
                        <View style={styles.more}>
                          <AppText style={styles.count}>+{photos.length - SHOWN}</AppText>
                        </View>
                      )}
                    </View>
                  ))}
                </CustomOnTap>
              )
            }
          </RemoteView>
        )}
      </FoldedCard>
      <CustomButtonPrimary label="Unggah Foto" onPressed={() => Nav.to('/galeri-kegiatan-page', id)} />
    </>
  )
}

/**
 * The maximum width keeps a lone photo from filling the row, as flex alone would let it. The cover
 * under the number appends 80 as the alpha part of a hex colour, about half opaque, which needs
 * colors.black to be a six-digit hex value.
 */
const useStyles = themed((colors) => ({
  photos: { flexDirection: 'row', gap: Sizes.size8 },
  photo: { flex: 1, maxWidth: '25%', aspectRatio: 1, borderRadius: Sizes.radiusSmall, overflow: 'hidden' },
  more: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${colors.black}80`,
  },
  count: { fontSize: Sizes.size20, fontWeight: '700', color: colors.pureWhite },
}))
