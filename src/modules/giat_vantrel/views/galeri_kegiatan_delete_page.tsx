/*
 * Shows the photos of an activity as a grid with two modes, both held by GaleriKegiatanController.
 * Normally a tap opens the photo in the viewer; in select mode it marks or unmarks the photo for
 * deletion. The footer follows the marks: it deletes the marked photos or, with none marked, leads
 * to the upload page.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { GaleriKegiatanController } from '../controllers/galeri_kegiatan_controller'

export default observer(function GaleriKegiatanDeletePage({ arg: id }: { arg: number }) {
  const styles = useStyles()
  const c = useController(GaleriKegiatanController, id)
  // Read during the render of an observer, so switching the mode or marking a photo redraws both
  // grid and footer.
  const { isSelectMode, marked } = c
  // The footer asks for marks, not for the mode: with three marked it reads 'Hapus 3 Foto', and in
  // select mode with none marked it still offers the upload. Marks hold photo ids, while the index
  // serves the spoken label, which counts from 1, and the viewer, which gets all images and the
  // place to start from.
  return (
    <Page
      title="Galeri Kegiatan"
      action={<CustomButtonAction label="Hapus Foto" onPressed={c.toggleMode} />}
      footer={
        marked.length ? (
          <CustomButtonPrimary isRed label={`Hapus ${marked.length} Foto`} onPressed={c.deletedGaleri} />
        ) : (
          // Takes the place of this page: after the upload, the event shows.
          <CustomButtonPrimary label="Unggah Foto" onPressed={() => Nav.replace('/galeri-kegiatan-page', id)} />
        )
      }
    >
      <PageBody>
        <RemoteView data={c.galeri}>
          {(photos) => (
            <View style={styles.photos}>
              {!photos.length && <AppText color="inverseSurface">Belum ada foto</AppText>}
              {photos.map(({ id: photo, image }, index) => (
                <CustomOnTap
                  key={photo}
                  role={isSelectMode ? 'checkbox' : 'button'}
                  aria-checked={isSelectMode ? marked.includes(photo) : undefined}
                  aria-label={`Foto ${index + 1}`}
                  onTap={() =>
                    isSelectMode
                      ? c.toggle(photo)
                      : Nav.to('/image-view-tweet', { images: photos.map((one) => one.image), index })
                  }
                  style={styles.photo}
                >
                  <CustomImageNetwork imageUrl={image} />
                  {isSelectMode && (
                    <View style={styles.box}>
                      <Icon name={marked.includes(photo) ? 'ticked' : 'unticked'} color="primary" />
                    </View>
                  )}
                </CustomOnTap>
              ))}
            </View>
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
})

/**
 * Four photos fill a row: 4 × 23.3% is 93.2%, which leaves 6.8% of the width for the three gaps
 * between them. A wider photo or gap can push the fourth onto the next row. The hidden overflow
 * cuts the image to the rounded corners.
 */
const useStyles = themed((colors) => ({
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: Sizes.size8 },
  photo: { width: '23.3%', aspectRatio: 1, borderRadius: Sizes.radiusSmall, overflow: 'hidden' },
  box: { position: 'absolute', top: 4, left: 4, borderRadius: 4, backgroundColor: colors.background },
}))
