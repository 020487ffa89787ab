/*
 * Lists the channels and leads from one of them, over a sheet with its locations, to the detail
 * page. TransMenuItem opens the sheet and waits; Locations loads the places of that channel, and a
 * tap on a TransItem closes the sheet with the chosen location as its result. Only the two ids
 * travel on in the route, and the detail page loads the location anew from them. The footer leads
 * to the member's vouchers instead.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { CardRow } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { RemoteView } from '@/components/loading/remote_view'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { TransEntertainmentController } from '../controllers/trans_entertainment_controller'
import type { TransLocationModel, TransMenuModel } from '../models/trans_model'

/** The theme parks for which members get tickets. */
export default function TransEntertainmentPage() {
  const styles = useStyles()
  // The Remote is passed on unread, so this page needs no observer.
  const { wisata } = useController(TransEntertainmentController)
  // The empty list keeps this to the mount of the page. With void the effect returns undefined, as
  // React takes a returned value for a cleanup function.
  useEffect(() => void TutorialController.startCoachMark('Trans'), [])
  return (
    <Page
      title="Trans Entertaiment"
      footer={
        <SowcaseWidgetFunc targetKey="trans/voucher" style={styles.grow}>
          <CustomButtonPrimary label="Voucher Saya" onPressed={() => Nav.to('/voucher-trans')} />
        </SowcaseWidgetFunc>
      }
    >
      <PageBody>
        <AppText role="heading" variant="headlineLarge">
          Mau main kemana?
        </AppText>
        <RemoteView data={wisata}>
          {(all) => all.map((channel) => <TransMenuItem key={channel.channelticket_id} channel={channel} />)}
        </RemoteView>
      </PageBody>
    </Page>
  )
}

function TransMenuItem({ channel }: { channel: TransMenuModel }) {
  const styles = useStyles()
  const { channelticket_name: name, channelticket_image } = channel
  // Waits for the sheet to close before it goes on. The name runs straight into the suffix of the
  // title: 'Bioskop' gives 'Pilih Lokasi Bioskopmu!'.
  const open = async () => {
    const location = await showCustomBottomSheetTitle<TransLocationModel>(
      (close) => <Locations channel={channel.channelticket_id} onChosen={close} />,
      `Pilih Lokasi ${name}mu!`,
    )
    // A sheet closed without a choice gives no location, and the member stays on this page.
    if (location)
      Nav.to('/detail-trans-entertainment', {
        channel: channel.channelticket_id,
        location: location.branchticket_id,
      })
  }
  return (
    <CustomOnTap aria-label={name} onTap={open} style={styles.channel}>
      <CustomImageNetwork imageUrl={channelticket_image} />
    </CustomOnTap>
  )
}

/**
 * The sheet's close function is passed as onChosen, so one call both picks the location and closes
 * the sheet.
 */
type LocationsProps = { channel: string; onChosen: (location: TransLocationModel) => void }

const Locations = observer(function Locations({ channel, onChosen }: LocationsProps) {
  const { locationsOf } = useController(TransEntertainmentController)
  // Kept in state, so that one Remote serves all renders; a new one on each render would start
  // without the rows already loaded. Opening the sheet again mounts the component anew and makes a
  // new Remote.
  const [locations] = useState(() => locationsOf(channel))
  return (
    <RemoteView data={locations} skeleton={ShimmerLoaderUtils.loadingRowsShimmer()}>
      {(all) =>
        all.length ? (
          all.map((location) => (
            <TransItem key={location.branchticket_id} location={location} onTap={() => onChosen(location)} />
          ))
        ) : (
          <CenteredEmptyList message="Tidak ada data" />
        )
      }
    </RemoteView>
  )
})

function TransItem({ location, onTap }: { location: TransLocationModel; onTap: () => void }) {
  const styles = useStyles()
  const { branchticket_name, branchticket_image, branchticket_address, branchticket_dayinfo } = location
  return (
    <CardRow onTap={onTap}>
      <View style={styles.picture}>
        <CustomImageNetwork imageUrl={branchticket_image} />
      </View>
      <View style={styles.lines}>
        <AppText variant="headlineMedium">{branchticket_name}</AppText>
        <IconText icon="place" text={branchticket_address} />
        <IconText icon="calendar" text={branchticket_dayinfo} />
      </View>
    </CardRow>
  )
}

/**
 * The fixed sizes of channel and picture hold the layout whatever the size of the image, and the
 * hidden overflow cuts it to the rounded corners.
 */
const useStyles = themed((colors) => ({
  grow: { flex: 1 },
  channel: {
    height: Sizes.size170,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: Sizes.radiusLarge,
    borderColor: colors.surfaceTint,
  },
  picture: { width: Sizes.size80, height: Sizes.size80, overflow: 'hidden', borderRadius: Sizes.radiusMedium },
  lines: { flex: 1, gap: Sizes.size4 },
}))
