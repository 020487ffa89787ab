/*
 * Lists the daily activities from the session in a pop-up, each with its points and one button.
 * Data flows down from the dialog through `Activity` to `Action`, and taps come back up as
 * callbacks. Starting an activity hands it to `onClose`, so the parent decides where to go;
 * claiming goes to the session and does not call `onClose`. Only the dialog is an observer, and
 * the rows are drawn again through it.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, View } from 'react-native'
import { PopUp } from '@/components/dialogs/pop_up'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { session } from '@/controllers/user_controller'
import type { AktivitasHarianModel } from '@/models/aktivitas_harian_model'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** `onClose` gets the activity that the person wants to begin. */
type Props = { onClose: (chosen?: AktivitasHarianModel) => void }

export const AktivitasHarianDialog = observer(function AktivitasHarianDialog({ onClose }: Props) {
  const styles = useStyles()
  // The arrow around `onClose` drops whatever `PopUp` may pass, which would otherwise count as a
  // chosen activity. Until the session has a list, `value?.map` gives undefined and the card shows
  // only its header. The rows are keyed by `prefix`, so it has to differ between activities.
  return (
    <PopUp onClose={() => onClose()} style={styles.place}>
      <View style={styles.card}>
        <View style={styles.header}>
          <AppText role="heading" variant="headlineMedium">
            Aktivitas Harian
          </AppText>
          <Icon name="activity" color="primary" />
        </View>
        <ScrollView contentContainerStyle={styles.rows}>
          {session().aktivitasHarian.value?.map((activity) => (
            <Activity key={activity.prefix} activity={activity} onStart={() => onClose(activity)} />
          ))}
        </ScrollView>
      </View>
    </PopUp>
  )
})

function Activity({ activity, onStart }: { activity: AktivitasHarianModel; onStart: () => void }) {
  const styles = useStyles()
  const { nama, icon, poin, deskripsi, is_klaim } = activity
  // The name decides the kind of button, whatever its case: "Buka Aplikasi" would match and offer
  // "Klaim", "Membaca" would not and offers "Mulai". A claimed activity of the first kind gets no
  // `onTap`, so it is not claimed twice. One of the second kind keeps its `onTap` and can be
  // started again.
  return (
    <View style={styles.row}>
      <View style={styles.circle}>
        <CustomImageNetwork imageUrl={icon} fit="contain" />
      </View>
      <View style={styles.about}>
        <View style={styles.line}>
          <AppText style={styles.bold}>{nama}</AppText>
          <View style={styles.poin}>
            <Icon name="poin" size={Sizes.size14} color="tertiary" />
            <AppText variant="labelSmall" color="tertiary" style={styles.bold}>
              {poin} Poin
            </AppText>
          </View>
        </View>
        <AppText variant="labelSmall">{deskripsi}</AppText>
      </View>
      {/* Having opened the app is all that it takes: only the points are to be collected. */}
      {/aplikasi/i.test(nama) ? (
        <Action
          verb="Klaim"
          activity={activity}
          onTap={is_klaim ? undefined : () => session().klaimActivity(activity)}
        />
      ) : (
        <Action verb="Mulai" activity={activity} onTap={onStart} />
      )}
    </View>
  )
}

/**
 * `verb` is what the button says until the activity is claimed. Without `onTap` there is nothing
 * to do on a tap.
 */
type ActionProps = { verb: string; activity: AktivitasHarianModel; onTap?: () => void }

function Action({ verb, activity: { nama, is_klaim }, onTap }: ActionProps) {
  const styles = useStyles()
  // "Selesai" replaces either verb as soon as `is_klaim` is set.
  const label = is_klaim ? 'Selesai' : verb
  // The spoken label adds the activity's name, as in "Mulai: Membaca", because several rows can
  // show the same word. `!!` makes a boolean of `is_klaim`, so that no other falsy value ends up
  // in the style list.
  return (
    <CustomOnTap aria-label={`${label}: ${nama}`} onTap={onTap} style={styles.action}>
      <AppText color={is_klaim ? 'ink' : 'white'} style={[styles.face, !!is_klaim && styles.done]}>
        {label}
      </AppText>
    </CustomOnTap>
  )
}

/**
 * `flexShrink` lets the card stay within the pop-up when the list is long, so that the rows scroll
 * under a fixed header. `action` gives a finger at least 44 by 44, while `face` inside it is only
 * as high as its text and padding. In `face`, `overflow: 'hidden'` clips the background of the
 * text to the rounded corners. `done` changes only the background, so it has to come after `face`.
 */
const useStyles = themed((colors) => ({
  place: { width: '100%', paddingHorizontal: Sizes.size24 },
  card: {
    flexShrink: 1,
    gap: Sizes.size14,
    padding: Sizes.size14,
    borderWidth: 1,
    borderRadius: Sizes.radiusLarge,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.background,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: Sizes.size8,
    paddingHorizontal: Sizes.size10,
    borderRadius: Sizes.radiusSmall,
    backgroundColor: colors.surfaceTint,
  },
  rows: { gap: Sizes.size16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size6 },
  circle: {
    width: Sizes.size50,
    height: Sizes.size50,
    overflow: 'hidden',
    borderRadius: Sizes.size25,
    backgroundColor: `${colors.tertiary}33`,
  },
  about: { flex: 1, gap: Sizes.size4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Sizes.size8 },
  poin: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size2 },
  bold: { fontWeight: '600' },
  action: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
  face: {
    paddingVertical: Sizes.size4,
    paddingHorizontal: Sizes.size16,
    borderRadius: Sizes.radiusLarge,
    overflow: 'hidden',
    backgroundColor: colors.tertiary,
  },
  done: { backgroundColor: colors.claimed },
}))
