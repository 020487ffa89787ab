/*
 * Presents a course with its picture, name and modules before the member starts it. `RemotePage`
 * loads the details for the course in the route argument and draws the inner `Page` from them. The
 * footer button and every module row lead to the same `c.mulai`, so a tap on a module does not ask
 * for that module in particular.
 */
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { CustomLabel } from '@/components/label/custom_label'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { SectionDetailKursus } from '../components/section_detail_kursus'
import { DetailKursusController } from '../controllers/detail_kursus_controller'

/** A course before it is begun. */
export default function DetailBerandaSfhPage({ arg }: PageProps<'/detail-beranda-sfh'>) {
  const styles = useStyles()
  const c = useController(DetailKursusController, arg)
  // The title stands on both pages because the inner one exists only after the data has arrived.
  // An empty name shows as "-", and a course without modules reads "0 Modul" with no rows below.
  return (
    <RemotePage title="Detail Kursus" data={c.detailKursus}>
      {({ nama, foto, moduls }) => (
        <Page title="Detail Kursus" footer={<CustomButtonPrimary label="Mulai Kursus" onPressed={c.mulai} />}>
          <PageBody>
            <View style={styles.picture}>
              <CustomImageNetwork imageUrl={foto} />
            </View>
            <CustomLabel text="General" />
            <AppText role="heading" style={styles.name}>
              {nama || '-'}
            </AppText>
            <AppText color="inverseSurface">{moduls.length} Modul</AppText>
            {moduls.map((modul) => (
              <SectionDetailKursus key={modul.id} modul={modul} onTap={c.mulai} />
            ))}
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
}

/**
 * The ratio fixes the height from the width, 180 for a width of 320, so the text below keeps its
 * place whatever the picture measures.
 */
const useStyles = themed(() => ({
  picture: { aspectRatio: 16 / 9, overflow: 'hidden', borderRadius: Sizes.radiusLarge },
  name: { fontSize: FontSize.size20, fontWeight: '600' },
}))
