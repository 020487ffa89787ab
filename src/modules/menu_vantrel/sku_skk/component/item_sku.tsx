/*
 * Draws one requirement in one of two forms: a checkbox row when the viewer may act on it, or a
 * plain row that tells how far it has come. Both share the number, text and day of approval and
 * differ in what ends the row. Ticks are not kept here but in the `ticks` of the requirements,
 * where others can read them.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { SkkSkuStatus } from '@/constants/enums/skk_sku_enums'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { Requirements } from '../controllers/requirements'
import type { ItemSkuModel } from '../models/sku_model'

type Props = {
  /**
   * Narrowed to the members used here, with the content left unknown, so that the requirements of
   * any kind of part fit.
   */
  requirements: Pick<Requirements<unknown>, 'viewer' | 'ticks' | 'mayTick'>
  item: ItemSkuModel
  number: number
  /** Whether the member works on it now. */
  isOpen: boolean
  /** How the day of the approval reads. */
  dayAs?: (day?: Date) => string
}

/** One requirement, to be ticked by those who may send or approve it. */
export const ItemSku = observer(function ItemSku(props: Props) {
  const { requirements, item, number, isOpen, dayAs = DateHelper.longDate } = props
  const styles = useStyles()
  const { viewer, ticks, mayTick } = requirements
  const { status, tanggal_persetujuan } = item
  // Runs of spaces and line breaks become one space, so "Dapat\n  berenang" reads "Dapat
  // berenang". The result is also the spoken label of the checkbox.
  const text = item.deskripsi_item.replace(/\s+/g, ' ')
  // Both forms of the row pass their own ending to this.
  const lines = (end: ReactNode) => (
    <>
      <AppText variant="bodyLarge" style={styles.number}>
        {number}.
      </AppText>
      <View style={styles.lines}>
        <AppText variant="bodyLarge">{text}</AppText>
        <View style={styles.state}>
          <AppText color="surface" style={styles.date}>
            Disetujui : {dayAs(tanggal_persetujuan)}
          </AppText>
          {end}
        </View>
      </View>
    </>
  )
  // Both conditions must hold: the part is being worked on, and `mayTick` allows this requirement
  // for this viewer. Otherwise the row cannot be tapped.
  if (isOpen && mayTick(item)) {
    const isTicked = ticks.has(item)
    return (
      <CustomOnTap
        role="checkbox"
        aria-checked={isTicked}
        aria-label={text}
        onTap={() => ticks.toggle(item)}
        style={styles.row}
      >
        {lines(
          <>
            <AppText variant="headlineMedium">{viewer === 'leader' ? 'Setujui' : 'Ajukan'}</AppText>
            <Icon name={isTicked ? 'ticked' : 'unticked'} color={isTicked ? 'primary' : 'surface'} />
          </>,
        )}
      </CustomOnTap>
    )
  }
  // Only the member is told that an approval is awaited.
  const isPending = status === SkkSkuStatus.Pending && viewer === 'member'
  // Approval comes before the other states and shows whether the part is open or not. A
  // requirement that is neither approved nor shown as waiting reads "Belum dicapai" while the part
  // is open, and ends empty when it is closed.
  return (
    <View style={styles.row}>
      {lines(
        status === SkkSkuStatus.Approved ? (
          <Sign name="done" color="secondary" label="Disetujui" />
        ) : isPending ? (
          <Sign name="clock" color="tertiary" label="Menunggu persetujuan" />
        ) : (
          isOpen && <AppText>Belum dicapai</AppText>
        ),
      )}
    </View>
  )
})

type SignProps = { name: 'done' | 'clock'; color: 'secondary' | 'tertiary'; label: string }

/**
 * The icon carries no words, so the view around it gives screen readers the label.
 */
const Sign = ({ label, ...icon }: SignProps) => (
  <View role="img" aria-label={label}>
    <Icon {...icon} />
  </View>
)

const useStyles = themed(() => ({
  row: { flexDirection: 'row', minHeight: 44 },
  number: { width: Sizes.size30 },
  lines: { flex: 1, gap: Sizes.size6 },
  state: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8, minHeight: Sizes.size24 },
  date: { flex: 1 },
}))
