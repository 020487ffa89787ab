/*
 * Draws a course as a row that can be tapped, with its picture, name, category and number of
 * modules. KursusRow leaves the tap and the end of its last line to the caller, while
 * ItemBerandaSfh fixes the tap to the detail page of the course. KursusFacts is exported apart
 * from the row so that other layouts can show the same line.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomLabel } from '@/components/label/custom_label'
import { CustomImageNetwork, type ImageType } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { camelcase } from '@/utils/extention_utils'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { KursusSfhModel } from '../models/kursus_model'

/**
 * Asks for no more than the four fields that are drawn, so other course models that have them fit
 * as well.
 */
type Course = Pick<KursusSfhModel, 'nama' | 'kategori' | 'foto' | 'jumlah_modul'>
type Props = {
  kursus: Course
  onTap: () => void
  /** Stands at the end of the last line, in place of the number of modules. */
  end?: ReactNode
  imageType?: ImageType
}

/** A course in a list. */
export function KursusRow({ kursus, onTap, end, imageType }: Props) {
  const styles = useStyles()
  return (
    <CustomOnTap
      aria-label={`${kursus.nama || 'Kursus'}, ${kursus.jumlah_modul} modul`}
      onTap={onTap}
      style={styles.row}
    >
      <View style={styles.picture}>
        <CustomImageNetwork imageUrl={kursus.foto} imageType={imageType} />
      </View>
      <View style={styles.text}>
        <AppText variant="headlineMedium" numberOfLines={3}>
          {kursus.nama || '-'}
        </AppText>
        <KursusFacts kursus={kursus} end={end} />
      </View>
    </CustomOnTap>
  )
}

export function KursusFacts({ kursus: { kategori, jumlah_modul }, end }: Pick<Props, 'kursus' | 'end'>) {
  const styles = useStyles()
  // The view around the category stays even when there is no category. It takes up the free width
  // and so keeps the end of the line at the right. The number of modules appears only when end is
  // null or undefined; passing false leaves that place blank.
  return (
    <View style={styles.facts}>
      <View style={styles.label}>{!!kategori && <CustomLabel text={camelcase(kategori)} />}</View>
      {end ?? <AppText color="inverseSurface">{jumlah_modul} Modul</AppText>}
    </View>
  )
}

export const ItemBerandaSfh = observer(function ItemBerandaSfh({ kursus }: { kursus: KursusSfhModel }) {
  return <KursusRow kursus={kursus} onTap={() => Nav.to('/detail-beranda-sfh', kursus.id)} />
})

const useStyles = themed(() => ({
  row: { width: '100%', flexDirection: 'row', gap: Sizes.size12 },
  picture: { width: Sizes.size90, height: Sizes.size90, overflow: 'hidden', borderRadius: Sizes.radiusLarge },
  text: { flex: 1, justifyContent: 'space-between', gap: Sizes.size8 },
  facts: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  label: { flex: 1 },
}))
