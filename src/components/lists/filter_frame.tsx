import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import type { Filter } from '@/state/filter'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'

type Props<V extends Record<string, unknown>> = {
  filter: Filter<V>
  title?: string
  applyLabel?: string
  /** Off, something has to be chosen first. */
  isReady?: boolean
  hasReset?: boolean
  /** When the choices count without the button: as soon as one is made, once the filter closes, or never. */
  counts?: 'chosen' | 'closed' | 'never'
  /** Closes the sheet in which the filter stands. Without it, the filter is a page. */
  onClose?: () => void
  /** The fields. */
  children: ReactNode
}

export const FilterFrame = observer(function FilterFrame<V extends Record<string, unknown>>({
  filter,
  title = 'Filter',
  applyLabel = 'Terapkan',
  isReady,
  hasReset,
  counts = 'closed',
  onClose,
  children,
}: Props<V>) {
  useEffect(() => {
    if (counts === 'never') return
    // A choice empties the levels below it right after it is made.
    const stop = counts === 'chosen' ? reaction(() => filter.form.values, filter.apply, { delay: 1 }) : undefined
    return () => {
      stop?.()
      filter.apply()
    }
  }, [filter, counts])
  const apply = () => {
    filter.apply()
    if (onClose) onClose()
    else Nav.back()
  }
  const reset = () => {
    filter.reset()
    // A page stays for another choice.
    if (onClose) apply()
  }
  const buttons = (
    <>
      {hasReset && <CustomButtonOutline isRed label="Reset" onPressed={reset} />}
      <CustomButtonPrimary label={applyLabel} enabled={isReady} onPressed={apply} />
    </>
  )
  if (!onClose)
    return (
      <Page title={title} footer={buttons}>
        <PageBody>{children}</PageBody>
      </Page>
    )
  return (
    <>
      {children}
      <View style={{ flexDirection: 'row', gap: Sizes.size16 }}>{buttons}</View>
    </>
  )
}) as <V extends Record<string, unknown>>(props: Props<V>) => ReactNode
