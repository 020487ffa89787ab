/*
 * Shows one location with its tickets, opening hours, address and facilities, and starts the claim
 * of a ticket. The controller is made from the two ids of the route and holds the shared state:
 * Tickets changes selected through select(), and the footer reads it to show the name and the
 * button. That button opens ClaimSheet in a bottom sheet, with the same controller. Location and
 * tickets have separate Remotes, so the facts do not depend on the tickets.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, View } from 'react-native'
import { CustomButtonPrimarySmall } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { openWebPage } from '@/utils/utility'
import { ClaimSheet } from '../components/claim_sheet'
import { DetailTransEntertainmentController, isAvailable } from '../controllers/detail_trans_entertainment_controller'
import type { TicketTransModel, TransLocationModel } from '../models/trans_model'

/**
 * Name and icon, shown alike for each location, as the model brings no facilities. With as const
 * the icon names keep their literal types instead of widening to string.
 */
const facilities = [
  ['ATM', 'atm'],
  ['Restoran', 'resto'],
  ['Toilet', 'toilet'],
  ['Mushala', 'mosque'],
  ['Area Parkir', 'park'],
] as const

/** A theme park in one city, and the tickets that members can claim for it. */
export default observer(function DetailTransEntertainmentPage({ arg }: { arg: { channel: string; location: string } }) {
  const styles = useStyles()
  const c = useController(DetailTransEntertainmentController, arg.channel, arg.location)
  // Read here, in the observer, so the footer follows when a tap on a ticket changes the
  // selection.
  const { selected } = c
  const { value: location } = c.location
  // The sheet keeps the ticket and location of the render in which the button was pressed, even if
  // a reload replaces c.selected. Its close function doubles as onDone, which lets the controller
  // shut the sheet after a claim.
  const voucherClaim = () =>
    selected &&
    location &&
    showCustomBottomSheetTitle<void>(
      (close) => <ClaimSheet c={c} ticket={selected} location={location} onDone={close} />,
      'Tentukan Tanggal Bermainmu!',
    )
  // Title and footer wait for the location. The footer also needs a selected ticket, so it goes
  // again when a claim clears the selection.
  return (
    <Page
      isPersonal
      title={location?.branchticket_name}
      footer={
        selected &&
        location && (
          <>
            <AppText variant="headlineMedium" numberOfLines={1} style={styles.chosen}>
              {selected.ticketbutton_name}
            </AppText>
            <CustomButtonPrimarySmall label="Klaim" onPressed={voucherClaim} />
          </>
        )
      }
    >
      <PageBody>
        <RemoteView data={c.location}>
          {(location) =>
            location ? <Location c={c} location={location} /> : <CenteredEmptyList message="Tidak ada data" />
          }
        </RemoteView>
      </PageBody>
    </Page>
  )
})

function Location({ c, location }: { c: DetailTransEntertainmentController; location: TransLocationModel }) {
  const styles = useStyles()
  const {
    channelticket_banner,
    branchticket_dayinfo,
    branchticket_hourinfo,
    branchticket_address,
    branchticket_location,
    branchticket_opendescription,
  } = location
  // Hours may hold HTML breaks: '10.00<br>22.00' and '10.00<BR />22.00' both show as two lines.
  // Without branchticket_location the address has no handler and no launch icon, and an empty
  // address shows as '-'.
  return (
    <>
      <View style={styles.banner}>
        <CustomImageNetwork imageUrl={channelticket_banner} />
      </View>
      <Heading text="Voucher" />
      <RemoteView isPart data={c.tickets}>
        {(tickets) => <Tickets c={c} tickets={tickets} />}
      </RemoteView>
      <View style={styles.line} />
      <Heading text="Informasi" />
      <View style={styles.fact}>
        <Icon name="calendar" color="primary" />
        <View style={styles.grow}>
          <AppText>{branchticket_dayinfo}</AppText>
          <AppText color="inverseSurface">(informasi detail cek instagram transmedia)</AppText>
        </View>
      </View>
      <View style={styles.fact}>
        <Icon name="clock" color="primary" />
        <View style={styles.grow}>
          <AppText>Jam Buka</AppText>
          <AppText color="inverseSurface">{branchticket_hourinfo.replace(/<br *\/?>/gi, '\n')}</AppText>
        </View>
      </View>
      <CustomOnTap
        role="link"
        onTap={branchticket_location ? () => openWebPage(branchticket_location) : undefined}
        style={styles.fact}
      >
        <Icon name="place" color="primary" />
        <AppText color="primary" style={styles.grow}>
          {branchticket_address || '-'}
        </AppText>
        {branchticket_location !== '' && <Icon name="launch" size={Sizes.size18} color="primary" />}
      </CustomOnTap>
      <View style={styles.line} />
      <Heading text="Fasilitas" />
      <View style={styles.facilities}>
        {facilities.map(([name, icon]) => (
          <View key={name} style={styles.facility}>
            <Icon name={icon} color="primary" />
            <AppText>{name}</AppText>
          </View>
        ))}
      </View>
      <View style={styles.line} />
      <Heading text="Tentang Trans Snow World" />
      <AppText>{branchticket_opendescription}</AppText>
    </>
  )
}

const Heading = ({ text }: { text: string }) => (
  <AppText role="heading" variant="headlineLarge">
    {text}
  </AppText>
)

/**
 * An observer of its own, because RemoteView gets the function that renders it, and MobX tracks
 * only what a component reads in its own render. Without it the mark could stay on the old ticket
 * after a tap.
 */
const Tickets = observer(function Tickets({
  c,
  tickets,
}: {
  c: DetailTransEntertainmentController
  tickets: TicketTransModel[]
}) {
  const styles = useStyles()
  // Only a list without tickets ends here. Disabled ones stay in the strip, marked 'Tidak
  // Tersedia'.
  if (!tickets.length) return <AppText style={styles.centred}>Belum ada voucher yang tersedia</AppText>
  return (
    <>
      <AppText color="inverseSurface">Tekan untuk memilih voucher</AppText>
      <ScrollView
        role="radiogroup"
        aria-label="Voucher"
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.tickets}
      >
        {tickets.map((ticket) => {
          // Drives the look and the accessibility state alone. The handler is set either way, and
          // select() itself ignores a ticket that cannot be had, which leaves the earlier choice
          // in place.
          const canHave = isAvailable(ticket)
          // Compared by id, since a reload brings new objects. With nothing selected the left side
          // is undefined and no ticket matches, as ids are required.
          const isChosen = c.selected?.ticketbutton_id === ticket.ticketbutton_id
          return (
            <CustomOnTap
              key={ticket.ticketbutton_id}
              role="radio"
              aria-checked={isChosen}
              aria-disabled={!canHave}
              onTap={() => c.select(ticket)}
              style={[styles.ticket, !canHave && styles.away, isChosen && styles.selected]}
            >
              <View style={styles.picture}>
                <CustomImageNetwork imageUrl={ticket.ticketbutton_image} />
              </View>
              <AppText variant="headlineMedium" numberOfLines={2}>
                {ticket.ticketbutton_name}
              </AppText>
              <AppText color={canHave ? 'primary' : 'inverseSurface'}>
                {canHave ? 'Tersedia' : 'Tidak Tersedia'}
              </AppText>
            </CustomOnTap>
          )
        })}
      </ScrollView>
    </>
  )
})

/**
 * The banner's negative margins cancel the page padding, so both must change together. The strip
 * does the same at its sides, and tickets puts the padding back inside the scrolled content. The
 * 26 behind the primary colour is a hex alpha, 38 of 255 or about 15 percent, which needs a colour
 * in the form #rrggbb.
 */
const useStyles = themed((colors) => ({
  chosen: { flex: 1, alignSelf: 'center' },
  banner: {
    height: Sizes.size180,
    marginTop: -Sizes.paddingHorizontalPage,
    marginHorizontal: -Sizes.paddingHorizontalPage,
  },
  line: { height: 1, backgroundColor: colors.surfaceTint },
  fact: { flexDirection: 'row', gap: Sizes.size12, minHeight: 44 },
  grow: { flex: 1 },
  centred: { textAlign: 'center' },
  facilities: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Sizes.size16 },
  facility: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  // To the edges of the screen, so that one sees that there are more.
  strip: { marginHorizontal: -Sizes.paddingHorizontalPage },
  tickets: { gap: Sizes.size12, paddingHorizontal: Sizes.paddingHorizontalPage },
  ticket: {
    width: Sizes.size160,
    gap: Sizes.size6,
    padding: Sizes.size10,
    borderWidth: 1,
    borderRadius: Sizes.radiusLarge,
    borderColor: colors.surfaceTint,
  },
  away: { borderColor: colors.outline, backgroundColor: colors.surfaceTint },
  selected: { borderColor: colors.primary, backgroundColor: `${colors.primary}26` },
  picture: { height: Sizes.size90, overflow: 'hidden', borderRadius: Sizes.radiusSmall },
}))
