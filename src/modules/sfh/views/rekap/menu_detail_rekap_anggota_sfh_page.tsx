/*
 * Shows an administrator the details of one participant: when they took part, their kwartir, their
 * certificate and their remarks. Nothing is loaded here, as the list of participants hands over
 * the whole model in the route argument. `AdminOnly` receives a function instead of finished
 * elements, so the page is built only when it calls that function.
 */
import { View } from 'react-native'
import { CustomFormView } from '@/components/forms/custom_form_view'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { MemberRow } from '@/components/lists/member_row'
import { Icon } from '@/components/media/icon'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { DateHelper } from '@/utils/date_helper'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AdminOnly } from '../../components/admin_only'
import { hasDocument } from '../../models/sertifikat_sfh_model'

/**
 * Used for `AdminOnly` and for the page inside it, so both carry the same title.
 */
const TITLE = 'Detail Peserta'

/** What an administrator knows of one participant. */
export default function MenuDetailRekapAnggotaSfhPage({ arg }: PageProps<'/detail-peserta-sfh'>) {
  const styles = useStyles()
  // Without a document a "-" takes the place of the attachment, so the heading above it never
  // stands over nothing. The name on the attachment card is a fixed text and does not come from
  // the address.
  const { nama, nta, foto, created_at, kwartir, sertifikat_url, masukan } = arg
  return (
    <AdminOnly title={TITLE}>
      {() => (
        <Page title={TITLE}>
          <PageBody>
            <MemberRow name={nama} text={nta} photo={foto} />
            <CustomFormView label="Tanggal Mengikuti" value={DateHelper.simpleDateFromString(created_at)} />
            <CustomFormView label="Kwartir" value={kwartir} />
            <View style={styles.heading}>
              <AppText color="inverseSurface" style={styles.label}>
                Sertifikat Kelulusan
              </AppText>
              <Icon name="file" size={Sizes.size20} color="surface" />
            </View>
            {hasDocument(sertifikat_url) ? (
              <AttachmentCard file={{ name: 'Lampiran/', file: sertifikat_url }} />
            ) : (
              <AppText variant="headlineMedium">-</AppText>
            )}
            <CustomFormView label="Masukan Kursus" value={masukan} />
          </PageBody>
        </Page>
      )}
    </AdminOnly>
  )
}

/**
 * `flex: 1` on the label takes up the free width and so moves the icon to the far end of the row.
 */
const useStyles = themed(() => ({
  heading: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  label: { flex: 1 },
}))
