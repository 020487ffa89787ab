/*
 * Offers buttons that open the announcement and daily activity dialogs, a guide link, and a guided
 * tour over marked targets. Both dialogs go through `openDialog`, which supplies the `close`
 * function they receive as `onClose`, and both may be left by a tap. The tour finds its targets by
 * key, so the wrapped elements have to be on the page when its button is pressed.
 */
import { View } from 'react-native'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { AktivitasHarianDialog } from '@/components/coachmark/aktivitas_harian_dialog'
import { AnnouncementDialog } from '@/components/coachmark/announcement_dialog'
import { Guide } from '@/components/coachmark/guide'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { runTour } from '@/controllers/tutorial/run_tour'
import { session } from '@/controllers/user_controller'
import { openDialog } from '@/utils/overlay'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

const pictures = ['kemah-601', 'lomba-602', 'sungai-603']
/**
 * Turns a bare name into a record with a picture path: 'kemah-601' becomes
 * '/api/files/foto/kemah-601.webp'.
 */
const announcements = pictures.map((name) => ({ nama: name, gambar: `/api/files/foto/${name}.webp` }))

const announce = () =>
  openDialog((close) => <AnnouncementDialog announcements={announcements} onClose={close} />, { isLeftByTap: true })

async function showActivities() {
  // Awaited first, so the dialog doesn't open while the reload is still running. It also means
  // that this entry needs a session.
  await session().aktivitasHarian.reload()
  openDialog((close) => <AktivitasHarianDialog onClose={close} />, { isLeftByTap: true })
}

/**
 * `as const` keeps each pair a tuple of literal types; without it both members would widen to
 * `string` and the key would lose its exact type.
 */
const bottom = [
  ['saka-sako/kelola', 'Kelola'],
  ['saka-sako/tambah', 'Tambah Data'],
] as const

export default {
  AnnouncementDialog: () => <CustomButtonOutline label="Pengumuman" onPressed={announce} />,
  AktivitasHarianDialog: () => <CustomButtonOutline label="Aktivitas harian" onPressed={showActivities} />,
  Guide: () => <Guide hint="hintPertemuan" icon="help" label="Panduan Presensi" file="panduan_presensi.pdf" />,
  'SowcaseWidgetFunc, runTour': Tour,
}

/** A tour passes over what is missing, and scrolls to what is below the fold. */
function Tour() {
  const styles = useStyles()
  return (
    <>
      <CustomButtonOutline label="Panduan" onPressed={() => runTour('SakaSako')} />
      <View style={styles.row}>
        <SowcaseWidgetFunc targetKey="saka-sako/saka">
          <AppText>SAKA</AppText>
        </SowcaseWidgetFunc>
        <SowcaseWidgetFunc targetKey="saka-sako/sako">
          <AppText>SAKO</AppText>
        </SowcaseWidgetFunc>
      </View>
      <View style={styles.gap} />
      {bottom.map(([targetKey, label]) => (
        <SowcaseWidgetFunc key={targetKey} targetKey={targetKey}>
          <Card>
            <AppText>{label}</AppText>
          </Card>
        </SowcaseWidgetFunc>
      ))}
    </>
  )
}

/**
 * The gap sets the `bottom` cards well below the SAKA and SAKO row, which gives the tour something
 * to scroll to.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  gap: { height: Sizes.size500 },
}))
