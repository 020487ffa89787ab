import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomLabel } from '@/components/label/custom_label'
import { Icon } from '@/components/media/icon'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { Sizes } from '@/utils/sizes'
import type { Tujuan } from '../models/letter_parts'
import { EsuratMenuCard } from './esurat_menu_card'

type HeadingProps = {
  title: string
  /** Opens the page on which they are chosen. */
  onEdit?: () => void
  /** The key that this takes, if any. */
  permission?: PermissionKey
}

/** The heading of a list of positions, for those who may choose them a way to do so. */
export function TargetsHeading({ title, onEdit, permission }: HeadingProps) {
  const heading = (
    <AppText role="heading" variant="headlineMedium">
      {title}
    </AppText>
  )
  if (!onEdit) return heading
  const card = (
    <EsuratMenuCard icon="person" title={title} trailing={<Icon name="next" size={Sizes.size18} />} onTap={onEdit} />
  )
  if (!permission) return card
  return (
    <CustomPermissionWidget accessName={permission} replacement={heading}>
      {card}
    </CustomPermissionWidget>
  )
}

/** The positions or departments to which a letter goes. */
export const Targets = ({ targets, ...heading }: HeadingProps & { targets: Tujuan[] }) => (
  <View style={{ gap: Sizes.size8 }}>
    <TargetsHeading {...heading} />
    {targets.length ? (
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: Sizes.size8 }}>
        {targets.map(({ id, name }) => (
          <CustomLabel key={id} text={name} />
        ))}
      </View>
    ) : (
      <AppText color="surface">Belum Ditentukan</AppText>
    )}
  </View>
)
