/*
 * Draws one entry of a list: a picture beside a name and labelled values, with a slot at the end
 * that lies outside the tap target of the rest. ProfileItem only turns a TingkatanListModel into
 * the props of BodyItem, which does all the drawing and keeps no state. A missing name or value
 * becomes '-', so an entry keeps its lines whatever the record lacks.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import type { TingkatanListModel } from '@/models/tingkatan_list_model'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type BodyProps = {
  name?: string
  photo?: string
  /**
   * The label is also the React key, so labels must differ within one item. An empty string counts
   * as missing, just like undefined.
   */
  rows: [label: string, value?: string][]
  onTap: () => void
  /** Stands at the end, and is tapped by itself. */
  end?: ReactNode
}

/** An organisation in a list: its picture, its name and what else tells it from the others. */
export function BodyItem({ name, photo = '', rows, onTap, end }: BodyProps) {
  const styles = useStyles()
  return (
    <View style={styles.item}>
      <CustomOnTap onTap={onTap} style={styles.body}>
        <View style={styles.picture}>
          <CustomImageNetwork imageUrl={photo} imageType="Kwartir" />
        </View>
        <View style={styles.lines}>
          <AppText variant="headlineMedium">{name?.toUpperCase() || '-'}</AppText>
          {rows.map(([label, value]) => (
            <View key={label} style={styles.row}>
              <AppText color="surface" style={styles.label}>
                {label}
              </AppText>
              <AppText color="surface"> : </AppText>
              <AppText numberOfLines={2} style={styles.value}>
                {value || '-'}
              </AppText>
            </View>
          ))}
        </View>
      </CustomOnTap>
      <About value={name ?? ''}>{end}</About>
    </View>
  )
}

/**
 * With `label` 'Gudep' the first row reads 'Kode Gudep'.
 */
type Props = { item: TingkatanListModel; label: string; onTap: () => void }

/** The same for one of a level, which `label` names. */
export const ProfileItem = ({ item, label, onTap }: Props) => (
  <BodyItem
    name={item.name}
    photo={item.pendidikan_image_url}
    rows={[
      [`Kode ${label}`, item.kode_gudep],
      ['Total Anggota', item.jumlah_anggota_total],
    ]}
    onTap={onTap}
  />
)

/**
 * A label takes at least size92, so that the colons of short labels stand below one another, and
 * at most 60%, so that a long one leaves room for its value.
 */
const useStyles = themed(() => ({
  item: { flexDirection: 'row', gap: Sizes.size12 },
  body: { flex: 1, flexDirection: 'row', gap: Sizes.size12 },
  picture: { width: Sizes.size76, height: Sizes.size76, borderRadius: Sizes.radiusLarge, overflow: 'hidden' },
  lines: { flex: 1, gap: Sizes.size4, justifyContent: 'center' },
  row: { flexDirection: 'row' },
  label: { minWidth: Sizes.size92, maxWidth: '60%' },
  value: { flex: 1 },
}))
