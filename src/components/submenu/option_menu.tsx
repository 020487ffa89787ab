import { CustomDropdownOptionEdit, type DropdownOptionItem } from '@/components/forms/custom_dropdown_option'

export type Option = DropdownOptionItem & { run: () => unknown }

/** What can be done about the thing on this line. */
export const OptionMenu = ({ items }: { items: Option[] }) => (
  <CustomDropdownOptionEdit items={items} onChanged={({ code }) => items.find((item) => item.code === code)?.run()} />
)
