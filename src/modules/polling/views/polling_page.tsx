/*
 * Lists everybody's polls below a header that invites people to make one. The rows come page by
 * page from the controller, and the header is handed to the list rather than placed above it. The
 * action in the title bar leads to the person's own polls and the button in the header to the
 * form, both by way of a permission helper that gets the navigation as a callback.
 */
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ItemPolling } from '../components/item_polling'
import { PollingController } from '../controllers/polling_controller'

/**
 * Stands outside the component because it needs nothing from a render, so the button gets the same
 * function each time.
 */
const openOwn = () => PermissionsMenuUtils.definePermissions('get-polling-user', () => Nav.to('/my-polling'))
/**
 * Passes no key, which makes the form start a new poll instead of editing one.
 */
const add = () => PermissionsMenuUtils.definePermissions('post-polling', () => Nav.to('/add-polling'))

export default function PollingPage() {
  // This is the paged list; inside `row` below, the same name means a single poll.
  const { polling } = useController(PollingController)
  return (
    <Page title="Polling" action={<CustomButtonAction label="Poll Saya" icon="person" onPressed={openOwn} />}>
      <PagedListView
        list={polling}
        header={<Invitation />}
        empty="Tidak Ada Polling"
        row={(polling) => <ItemPolling polling={polling} />}
      />
    </Page>
  )
}

/**
 * Its last heading is the title of the rows that follow, so it has to stay at the bottom.
 */
function Invitation() {
  const styles = useStyles()
  return (
    <View style={styles.header}>
      <View style={styles.box}>
        <View style={styles.picture}>
          <AssetPicture assetPath={DirectoryAsset.iPolling} fit="contain" />
        </View>
        <AppText role="heading" variant="headlineLarge">
          Buat Polling Baru
        </AppText>
        <AppText color="inverseSurface">Mulai buat polling</AppText>
        <CustomButtonPrimary label="Buat Polling" onPressed={add} />
      </View>
      <AppText role="heading" variant="headlineLarge">
        Ikuti Polling
      </AppText>
    </View>
  )
}

const useStyles = themed((colors) => ({
  header: { gap: Sizes.size20 },
  box: {
    alignItems: 'center',
    gap: Sizes.size8,
    padding: Sizes.size16,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: Sizes.radiusLarge,
    borderColor: colors.outline,
  },
  picture: { width: '100%', height: Sizes.size120 },
}))
