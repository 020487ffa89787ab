/*
 * Shows the known periods in a dropdown and reports the one that is picked. Models become options
 * of text and code for display, and a picked code is turned back into its model before it goes to
 * onChosen. No choice is kept here, so the parent has to pass the new one back in as chosen.
 */
import { observer } from 'mobx-react-lite'
import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { AppText } from '@/components/label/app_text'
import { useLoaded } from '@/components/loading/use_loaded'
import { Icon } from '@/components/media/icon'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { periods } from '../controllers/periode_controller'
import type { PeriodeModel } from '../models/periode_model'

type Props = { chosen?: PeriodeModel; onChosen: (periode?: PeriodeModel) => void }

/** Leads back to the boards of earlier periods. */
export const PeriodeMenu = observer(function PeriodeMenu({ chosen, onChosen }: Props) {
  const styles = useStyles()
  const { listPeriode } = periods()
  useLoaded(listPeriode)
  const { value: all = [] } = listPeriode
  const items = all.map(({ id, nama }) => ({ text: nama, code: `${id}` }))
  // With nothing chosen, or a period that is not in the list, the first item stands in. An empty
  // or unloaded list has no first item, and then nothing is drawn.
  const value = items.find(({ code }) => code === `${chosen?.id}`) ?? items[0]
  if (!value) return null
  return (
    <CustomDropdownOption
      items={items}
      value={value}
      label={`Periode ${value.text}`}
      style={styles.trigger}
      trigger={
        <>
          <AppText variant="headlineMedium">{value.text}</AppText>
          <Icon name="down" size={Sizes.size15} />
        </>
      }
      onChanged={({ code }) => onChosen(all.find(({ id }) => `${id}` === code))}
    />
  )
})

const useStyles = themed(() => ({
  trigger: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: Sizes.size8,
    minHeight: 44,
    marginHorizontal: Sizes.paddingHorizontalPage,
  },
}))
