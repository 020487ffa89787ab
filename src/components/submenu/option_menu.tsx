import { CustomDropdownOption, type DropdownOptionItem } from '@/components/forms/custom_dropdown_option'
import { Icon } from '@/components/icon'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

export type Option = DropdownOptionItem & { run: () => unknown }

/** Three dots at the end of a line, with what can be done about it. */
export function OptionMenu({ items }: { items: Option[] }) {
  const styles = useStyles()
  return (
    <CustomDropdownOption
      label="Pilihan lain"
      items={items}
      onChanged={({ code }) => items.find((item) => item.code === code)?.run()}
      style={styles.trigger}
      trigger={<Icon name="more" size={Sizes.size20} />}
    />
  )
}

const useStyles = themed(() => ({
  // As large as a finger, without making the line higher.
  trigger: { width: 44, height: 44, marginVertical: -12, alignItems: 'flex-end', justifyContent: 'center' },
}))
