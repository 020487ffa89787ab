/*
 * Lets the person choose who sees one profile section, as a radio group with a row for each key of
 * `viewers`. A tap goes to the controller's onChangePrivacy and changes nothing here. The mark
 * moves once the session's profile holds another value, because viewersOf reads from there, which
 * is also why the child function ignores the user it could take.
 */
import { View } from 'react-native'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { themed } from '@/utils/theme'
import { PrivasiController, sectionTitles, type Viewers, viewers } from '../controllers/privasi_controller'

/** Who may see one section of the profile. */
export default function ChoosePrivacyPage({ arg: section }: PageProps<'/choose-privacy-page'>) {
  const c = useController(PrivasiController)
  // Object.keys keeps the order in which `viewers` is written, since none of its keys looks like
  // an integer: 'false', 'only_follower', 'true'. A value that is none of these is marked as
  // 'false', thus as Sembunyikan.
  return (
    <Page title={sectionTitles[section]}>
      <PageBody>
        <RemoteView data={session().profile} skeleton={ShimmerLoaderUtils.loadingRowsShimmer()}>
          {() => (
            <View role="radiogroup" aria-label={sectionTitles[section]}>
              {(Object.keys(viewers) as Viewers[]).map((value) => (
                <Choice
                  key={value}
                  label={viewers[value]}
                  isChosen={value === c.viewersOf(section)}
                  onTap={() => c.onChangePrivacy(section, value)}
                />
              ))}
            </View>
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
}

/**
 * The icon shows the choice to the eye and aria-checked tells it to a screen reader, so both must
 * follow isChosen.
 */
function Choice({ label, isChosen, onTap }: { label: string; isChosen: boolean; onTap: () => void }) {
  const styles = useStyles()
  return (
    <CustomOnTap role="radio" aria-checked={isChosen} onTap={onTap} style={styles.row}>
      <AppText variant="bodyLarge">{label}</AppText>
      <Icon name={isChosen ? 'chosen' : 'unchosen'} color={isChosen ? 'primary' : 'surface'} />
    </CustomOnTap>
  )
}

const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
  },
}))
