/*
 * Lists the member's own certificates on the profile and opens one in a bottom sheet at a tap. The
 * rows come from the controller's listSafeFromHarm, which is reloaded after every try to claim a
 * certificate, failed ones included. The button in the section's header starts the adding.
 */
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { AppText } from '@/components/label/app_text'
import { NotifyText } from '@/components/label/notify_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import { MemberSection } from '@/members/components/member_section'
import type { SafeFromHarmModel } from '@/models/safe_from_harm_model'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { SertifikatController } from '../controllers/sertifikat_controller'
import { onAddSFH } from './add_sertifikat'
import { SertifikatView } from './sertifikat_view'

/** The safeguarding certificates on the own profile: the back end tells nobody those of others. */
export function SafeFromHarmMenu() {
  const styles = useStyles()
  // Hooks work only while a component renders, so the controller is fetched here and passed to
  // onAddSFH, which runs at a press.
  const c = useController(SertifikatController)
  // An empty list is a valid answer: its length of 0 leads to the note instead of rows. The name
  // uses `||` rather than `??`, so that an empty string becomes '-' as well as a missing one. The
  // id as key keeps a row tied to its certificate when a reload changes the order.
  return (
    <MemberSection
      title="Safe From Harm"
      action={<CustomButtonAction label="Tambah" icon="plus" onPressed={() => onAddSFH(c)} />}
      isOpen
    >
      <RemoteView isPart data={c.listSafeFromHarm} skeleton={<Skeleton count={1} block={{ height: Sizes.size56 }} />}>
        {(certificates) =>
          certificates.length ? (
            certificates.map((sertifikat) => (
              <CustomOnTap key={sertifikat.id} onTap={() => onDetailSFH(sertifikat)} style={styles.row}>
                <CustomSvgAsset assetPath={DirectoryAsset.sfhLogo} width={Sizes.size40} />
                <View style={styles.text}>
                  <AppText variant="headlineMedium">{sertifikat.nama || '-'}</AppText>
                  <AppText color="inverseSurface">{DateHelper.simpleDate(sertifikat.tanggal_dicapai)}</AppText>
                </View>
              </CustomOnTap>
            ))
          ) : (
            <NotifyText showImage title="Tidak ada data" />
          )
        }
      </RemoteView>
    </MemberSection>
  )
}

/**
 * Shows the record that the list already holds, so opening it needs no further request for the
 * certificate.
 */
const onDetailSFH = (sertifikat: SafeFromHarmModel) =>
  showCustomBottomSheet((close) => (
    <>
      <SertifikatView sertifikat={sertifikat} />
      <CustomButtonOutline label="Tutup" onPressed={close} />
    </>
  ))

/**
 * 48 is a minimum, not a fixed height: a long name wraps within `text` and makes its row taller.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 48 },
  text: { flex: 1, gap: Sizes.size2 },
}))
