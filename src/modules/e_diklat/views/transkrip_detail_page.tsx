/*
 * Shows one person's result in a training: a total, then attendance, tasks and exams, whose
 * sessions open in a bottom sheet. The page works with or without a transkrip in its argument: if
 * there is one, its figures come first, otherwise those of the loaded detail are used. The lists
 * of sessions come from the detail in both cases, so nothing is shown before it has loaded. Part
 * draws a line of the summary and hands its list to Sessions.
 */
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Card } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { DetailTranskripController } from '../controllers/detail_transkrip_controller'
import { type Kehadiran, markText, meanText } from '../models/transkrip_model'

/** How somebody did in a training, session by session. */
export default function TranskripDetailPage({ arg: { id, nama, transkrip } }: PageProps<'/transkrip-detail-page'>) {
  // Without a transkrip the second key is undefined, and the controller is asked for with the
  // training id alone.
  const { detailTranskrip } = useController(DetailTranskripController, id, transkrip?.id)
  return (
    <Page title="Transkrip">
      <PageBody>
        <RemoteView data={detailTranskrip}>
          {(detail) => {
            // One record is chosen for all four figures. A figure that is missing in a given
            // transkrip is therefore not filled in from the detail.
            const { total_nilai, total_sesi, nilai_tugas, nilai_ujian } = transkrip ?? detail
            // The count has a name of its own in each record: in the detail, kehadiran is the list
            // of sessions and total_kehadiran the number. Unlike the figures above, a count
            // missing from the transkrip does fall back to the detail. Attending 8 of 10 sessions
            // reads "8 / 10", and 0 stays "0 / 10", since only null or undefined becomes a dash.
            const attended = transkrip?.kehadiran ?? detail.total_kehadiran
            return (
              <>
                <Card>
                  <AppText role="heading" variant="headlineLarge">
                    {transkrip?.nama ?? nama}
                  </AppText>
                  {transkrip && <AppText color="inverseSurface">{transkrip.kontingen}</AppText>}
                  <IconText icon="tick-square" text={`Total Nilai : ${markText(total_nilai)}`} />
                </Card>
                <Card>
                  <Part
                    title="Kehadiran"
                    value={`${attended ?? '-'} / ${total_sesi ?? '-'}`}
                    items={detail.kehadiran}
                  />
                  <Part title="Tugas" label="Nilai : " value={meanText(nilai_tugas)} items={detail.tugas} />
                  <Part title="Ujian" label="Nilai : " value={meanText(nilai_ujian)} items={detail.ujian} />
                </Card>
              </>
            )
          }}
        </RemoteView>
      </PageBody>
    </Page>
  )
}

/**
 * The title is more than a text: Part compares it with 'Kehadiran' to choose between ticks and
 * marks, so that word cannot be changed in one place alone.
 */
type PartProps = { title: 'Kehadiran' | 'Tugas' | 'Ujian'; label?: string; value: string; items: Kehadiran[] }

function Part({ title, label, value, items }: PartProps) {
  const styles = useStyles()
  // The sheet gets a function that draws the list, together with the same title as the line that
  // was tapped.
  const open = () =>
    showCustomBottomSheetTitle(() => <Sessions items={items} isPresence={title === 'Kehadiran'} />, title)
  return (
    <View style={styles.row}>
      <View style={styles.text}>
        <AppText variant="headlineMedium">{title}</AppText>
        <AppText>
          {label}
          <AppText variant="headlineMedium" color="primary">
            {value}
          </AppText>
        </AppText>
      </View>
      <About value={title}>
        <CustomButtonAction label="Detail" onPressed={open} />
      </About>
    </View>
  )
}

/** In which sessions somebody was, or what mark each has brought. */
function Sessions({ items, isPresence }: { items: Kehadiran[]; isPresence: boolean }) {
  const styles = useStyles()
  if (!items.length) return <CenteredEmptyList message="Tidak ada data" />
  // A row without a session id takes its negated place as key, so the third such row in a list of
  // three gets -2. This keeps clear of real ids as long as those are above 0. For attendance a
  // nilai of exactly 1 means present; any other value, or none, shows as absent.
  return (
    <View>
      <View style={styles.row}>
        <AppText color="inverseSurface" style={styles.text}>
          Sesi
        </AppText>
        <AppText color="inverseSurface">{isPresence ? 'Kehadiran' : 'Nilai'}</AppText>
        {!isPresence && <Icon name="sort" size={Sizes.size16} color="inverseSurface" />}
      </View>
      {items.map(({ sesi_id, nama_sesi, nilai }, index) => (
        <View key={sesi_id ?? -index} style={styles.row}>
          <AppText variant="bodyLarge" numberOfLines={2} style={styles.text}>
            {nama_sesi}
          </AppText>
          {isPresence ? (
            <Presence isPresent={nilai === 1} />
          ) : (
            <AppText variant="headlineMedium">{markText(nilai)}</AppText>
          )}
        </View>
      ))}
    </View>
  )
}

/**
 * The icon has no words, so the view around it acts as an image with a label that a screen reader
 * can speak.
 */
const Presence = ({ isPresent }: { isPresent: boolean }) => (
  <View role="img" aria-label={isPresent ? 'Hadir' : 'Tidak hadir'}>
    <Icon name={isPresent ? 'ticked' : 'unticked'} color={isPresent ? 'primary' : 'surface'} />
  </View>
)

/**
 * The row style serves both the summary and the sheet. It sets a least height rather than a fixed
 * one, so a session name on two lines can make its row taller.
 */
const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    minHeight: 48,
    paddingVertical: Sizes.size4,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
  },
  text: { flex: 1, gap: Sizes.size4 },
}))
