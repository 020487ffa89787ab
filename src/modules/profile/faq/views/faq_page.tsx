/*
 * Shows the help page: a row that downloads the user guide and, below it, the frequently asked
 * questions held by the session. RemoteView gets that data together with a skeleton and hands the
 * questions on, and each is drawn as a card that opens and closes by itself. Opening a card loads
 * nothing, since the answer has come with its question.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { ConfigApps } from '@/config/config_apps'
import { session } from '@/controllers/user_controller'
import type { FaqModel } from '@/models/faq_model'
import { downloadOwnFile } from '@/services/repository/download'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * Put together once, when the module is loaded, so it does not follow a later change of the
 * configured address.
 */
const guide = `${ConfigApps.contentUrl}/pdf/panduan_faq_mobile.pdf`

export default function FaqPage() {
  const styles = useStyles()
  return (
    <Page title="Pusat Bantuan">
      <PageBody>
        <Card>
          <CustomOnTap onTap={() => downloadOwnFile(guide, 'Panduan FAQ', 'pdf')} style={styles.row}>
            <View style={styles.tile}>
              <Icon name="book-open" color="primary" />
            </View>
            <AppText variant="headlineMedium" style={styles.text}>
              Panduan Pengguna
            </AppText>
            <Icon name="download" size={Sizes.size20} color="primary" />
          </CustomOnTap>
        </Card>
        <AppText role="heading" variant="headlineLarge">
          Pertanyaan yang sering diajukan
        </AppText>
        <RemoteView data={session().faq} skeleton={ShimmerLoaderUtils.loadingRowsShimmer()}>
          {(questions) => questions.map((question) => <Question key={question.id} {...question} />)}
        </RemoteView>
      </PageBody>
    </Page>
  )
}

/**
 * The props are the fields of the record itself, spread by FaqPage. The id is the key there, so an
 * open card stays with its question if the list changes its order.
 */
function Question({ judul, keterangan }: FaqModel) {
  const styles = useStyles()
  // Each card has a state of its own: all start closed, several can be open at once, and
  // unmounting forgets it.
  const [isOpen, setOpen] = useState(false)
  return (
    <Card>
      <CustomOnTap aria-expanded={isOpen} onTap={() => setOpen(!isOpen)} style={styles.row}>
        <AppText variant="headlineMedium" style={styles.text}>
          {judul}
        </AppText>
        <Icon name={isOpen ? 'up' : 'down'} size={Sizes.size18} color="surface" />
      </CustomOnTap>
      {isOpen && <AppText variant="bodyLarge">{keterangan}</AppText>}
    </Card>
  )
}

/**
 * The guide and the questions share row, so a change of its height or margin shows in both. The
 * negative margin lets the tappable row reach beyond its place in the layout: one of 44 takes up
 * 44 less twice size8.
 */
const useStyles = themed((colors) => ({
  // The card's own edge is part of what can be tapped.
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 44, marginVertical: -Sizes.size8 },
  tile: { padding: Sizes.size8, borderRadius: Sizes.radiusMedium, backgroundColor: colors.onPrimary },
  text: { flex: 1 },
}))
