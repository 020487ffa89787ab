import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { FilterFrame } from '@/components/lists/filter_frame'
import { Bars, Skeleton } from '@/components/loading/skeleton'
import { useLoaded } from '@/components/loading/use_loaded'
import { Icon } from '@/components/media/icon'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { Remote } from '@/state/remote'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { type AwardFilter, listStatus } from '../controllers/award_filter'
import type { PelaksanaanModel } from '../models/pelaksanaan_model'
import type { PenghargaanModel } from '../models/penghargaan_model'

/** How many rows there are in all. */
export function AwardTotal({ label, count }: { label: string; count?: number }) {
  const styles = useStyles()
  return (
    <Card>
      <View accessible style={styles.total}>
        <CustomSvgAsset assetPath={DirectoryAsset.pengajuanIcon} width={44} />
        <View style={styles.text}>
          <AppText color="surface">{label}</AppText>
          <AppText variant="headlineLarge">{count ?? '…'}</AppText>
        </View>
      </View>
    </Card>
  )
}

/** Names the columns of the rows below. */
export function AwardHead({ first, middle = '', last }: { first: string; middle?: string; last: string }) {
  const styles = useStyles()
  return (
    <View style={[styles.row, styles.head]}>
      <AppText variant="headlineMedium" style={styles.text}>
        {first}
      </AppText>
      {[middle, last].filter(Boolean).map((label) => (
        <AppText key={label} variant="headlineMedium" style={styles.label}>
          {label}
        </AppText>
      ))}
    </View>
  )
}

type RowProps = {
  title: string
  /** Under the name, with dots between them. */
  texts?: (string | undefined)[]
  /** The state, or a date. */
  middle?: ReactNode
  /** Without it the row can only be read. */
  onTap?: () => void
  /** Below, tapped by itself. */
  children?: ReactNode
}

export function AwardRow({ title, texts = [], middle, onTap, children }: RowProps) {
  const styles = useStyles()
  return (
    <View>
      <CustomOnTap onTap={onTap} style={styles.row}>
        <View style={styles.text}>
          <AppText variant="bodyLarge">{title}</AppText>
          <AppText color="inverseSurface">{texts.filter(Boolean).join('  •  ')}</AppText>
        </View>
        {middle}
        {onTap && (
          <View style={styles.open}>
            <Icon name="next" color="primary" />
          </View>
        )}
      </CustomOnTap>
      {children}
    </View>
  )
}

export const AwardSkeleton = () => (
  <Skeleton count={10}>
    <Bars widths={[Sizes.size170, Sizes.size200]} />
  </Skeleton>
)

type PeriodProps = { periods: Remote<PelaksanaanModel[]>; value?: string; onChosen: (id: string) => void }

/** The year that a list is about. */
export const PeriodChip = observer(function PeriodChip({ periods, value, onChosen }: PeriodProps) {
  const styles = useStyles()
  useLoaded(periods)
  const items = (periods.value ?? []).map(({ id, tahun }) => ({ code: id, text: tahun }))
  const chosen = items.find(({ code }) => code === value)
  return (
    <CustomDropdownOption
      items={items}
      value={chosen}
      onChanged={({ code }) => onChosen(code)}
      label={`Tahun ${chosen?.text ?? '-'}`}
      style={styles.touch}
      trigger={
        <View style={styles.period}>
          <AppText variant="headlineMedium" color="primary">
            {chosen?.text ?? '-'}
          </AppText>
          <Icon name="down" size={Sizes.size20} color="primary" />
        </View>
      }
    />
  )
})

export const showAwardFilter = ({ filter, penghargaan, status }: AwardFilter, awards: Remote<PenghargaanModel[]>) =>
  showCustomBottomSheetTitle(
    (close) => (
      <FilterFrame hasReset filter={filter} applyLabel="Simpan" onClose={close}>
        <CustomDropdownSimple field={penghargaan} items={awards} />
        <CustomDropdownSimple field={status} items={listStatus} />
      </FilterFrame>
    ),
    'Filter',
  )

/** What stands above the rows. */
export const useAwardStyles = themed(() => ({
  header: { gap: Sizes.size12 },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Sizes.size12,
  },
  search: { flexDirection: 'row' },
  bar: { paddingVertical: Sizes.size16, paddingHorizontal: Sizes.paddingHorizontalPage },
}))

const useStyles = themed((colors) => ({
  total: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  head: {
    minHeight: 40,
    paddingHorizontal: Sizes.size12,
    borderRadius: Sizes.radiusMedium,
    backgroundColor: colors.surfaceTint,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 44 },
  text: { flex: 1, gap: Sizes.size2 },
  label: { minWidth: 44, textAlign: 'center' },
  // Under the last name of the head.
  open: { width: 56, paddingRight: Sizes.size12, alignItems: 'center' },
  touch: { minHeight: 44, justifyContent: 'center' },
  period: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size4,
    paddingHorizontal: Sizes.size12,
    paddingVertical: Sizes.size6,
    borderRadius: Sizes.radiusSmall,
    backgroundColor: `${colors.primary}1A`,
  },
}))
