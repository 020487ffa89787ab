import { CustomLabel } from '@/components/label/custom_label'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Nav } from '@/utils/navigation'

/** The way from an event to its programme. */
export const RuangGiat = ({ id }: { id: number }) => (
  <CustomOnTap
    onTap={() => Nav.to('/giat-vantrel-page', id)}
    style={{ alignSelf: 'flex-end', justifyContent: 'center', minHeight: 44 }}
  >
    <CustomLabel showArrow text="Ruang Giat" />
  </CustomOnTap>
)
