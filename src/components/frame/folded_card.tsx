import { type ReactNode, useState } from 'react'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { Card } from './card'

/** Shows its content once its heading is tapped. */
export function FoldedCard({ heading, children }: { heading: ReactNode; children: () => ReactNode }) {
  const styles = useStyles()
  const [isOpen, setOpen] = useState(false)
  return (
    <Card>
      <CustomOnTap aria-expanded={isOpen} onTap={() => setOpen(!isOpen)} style={styles.heading}>
        {heading}
        <Icon name={isOpen ? 'up' : 'down'} size={Sizes.size18} color="surface" />
      </CustomOnTap>
      {isOpen && children()}
    </Card>
  )
}

const useStyles = themed(() => ({
  // The card's own edge is part of what can be tapped.
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    minHeight: 44,
    marginVertical: -Sizes.size8,
  },
}))
