/*
 * Shows one course: its progress, a row leading to the final result, and its modules. The
 * controller loads the course through a Remote, RemoteView draws the skeleton or the content from
 * it, and pulling down reloads it. Taps go back to the controller, which navigates by the course
 * id it was made with.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomConfirmDialog } from '@/components/dialogs/custom_confirm_dialog'
import { CardRow } from '@/components/frame/card'
import { LeaveGuard } from '@/components/frame/leave_guard'
import { Page } from '@/components/frame/page'
import { PageWait } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Refresh } from '@/platform/refresh'
import { ScrollArea } from '@/platform/scroll_area'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ProgressBarDetail } from '../../components/progress_bar_detail'
import { RoundIcon, SectionDetailKursus } from '../../components/section_detail_kursus'
import { DetailKursusController } from '../../controllers/detail_kursus_controller'

/** The modules of the course that the member is going through. */
export default observer(function DetailKursusPage({ arg }: PageProps<'/sfh-modul-page'>) {
  const styles = useStyles()
  // `arg` is the course id and becomes the controller's idKursus. Its first load makes the member
  // a participant before fetching the course; once that has succeeded, a reload only fetches.
  const c = useController(DetailKursusController, arg)
  // LeaveGuard stands outside RemoteView, so it is there while the course is still loading and not
  // just once there is content. It is told that asking is needed in every case, whatever the
  // progress.
  return (
    <Page title="Safe Form Harm">
      <LeaveGuard isKept isNeeded={() => true} ask={askToLeave} />
      <RemoteView data={c.detailKursus} skeleton={<PageWait />}>
        {({ nama, persentase_kursus, moduls }) => (
          <ScrollArea
            refresh={<Refresh onRefresh={c.detailKursus.reload} />}
            above={
              <View style={styles.block}>
                <ProgressBarDetail title={nama} percentage={persentase_kursus} label="Progres Kursus" />
              </View>
            }
            pinned={
              <View style={styles.pinned}>
                <Result isDone={persentase_kursus > 99} onTap={c.openHasil} />
                <AppText role="heading" variant="headlineLarge">
                  Pilih Modul
                </AppText>
              </View>
            }
          >
            <View style={styles.modules}>
              {moduls.map((modul) => (
                <SectionDetailKursus key={modul.id} modul={modul} onTap={() => c.openModul(modul.id)} />
              ))}
            </View>
          </ScrollArea>
        )}
      </RemoteView>
    </Page>
  )
})

/**
 * The page passes isDone for a percentage above 99, so 99 still reads 'Belum Terpenuhi' and 100
 * reads 'Terpenuhi'. It changes only words, colour and icon: the row takes taps in both states, so
 * the result page has to cope with an unfinished course.
 */
function Result({ isDone, onTap }: { isDone: boolean; onTap: () => void }) {
  const styles = useStyles()
  return (
    <CardRow onTap={onTap}>
      <View style={styles.text}>
        <AppText variant="headlineMedium">Hasil Akhir</AppText>
        <AppText color={isDone ? 'secondary' : 'error'}>{isDone ? 'Terpenuhi' : 'Belum Terpenuhi'}</AppText>
      </View>
      <RoundIcon name={isDone ? 'done' : 'next'} color={isDone ? 'secondary' : 'primary'} />
    </CardRow>
  )
}

/**
 * Gives the dialog's answer back to LeaveGuard. It needs nothing from the page, so it lives
 * outside the component and stays the same function on every render.
 */
const askToLeave = () =>
  CustomConfirmDialog.show('Keluar dari Safe From Harm', {
    image: DirectoryAsset.logout,
    subTitle: 'Anda bisa masuk kembali kapan saja \nmenggunakan akun yang sudah terdaftar.',
    textButtonConfirm: 'Keluar',
    isRed: true,
  })

/**
 * The pinned block needs its own background, or the modules scrolling beneath it would show
 * through.
 */
const useStyles = themed((colors) => ({
  block: { padding: Sizes.paddingHorizontalPage },
  pinned: {
    gap: Sizes.size16,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    paddingBottom: Sizes.size12,
    backgroundColor: colors.background,
  },
  modules: { gap: Sizes.size12, paddingHorizontal: Sizes.paddingHorizontalPage, paddingBottom: Sizes.size24 },
  text: { flex: 1, gap: Sizes.size4 },
}))
