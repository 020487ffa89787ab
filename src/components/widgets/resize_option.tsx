import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { Icon } from '@/components/media/icon'
import { FontSize, Sizes } from '@/utils/sizes'

type Props = { currentSize: number; onChanged: (fontSize: number) => void }

/** How large a page that is read shows its text. */
export function ResizeOption({ currentSize, onChanged }: Props) {
  const items = [
    { text: 'Small', code: 'small', size: FontSize.size10 },
    { text: 'Medium', code: 'medium', size: FontSize.size12 },
    { text: 'Large', code: 'large', size: FontSize.size14 },
    { text: 'Extra Large', code: 'extra', size: FontSize.size16 },
  ]
  return (
    <CustomDropdownOption
      items={items}
      value={items.find(({ size }) => size === currentSize) ?? items.at(-1)}
      label="Ukuran teks"
      trigger={<Icon name="text-size" size={Sizes.size20} />}
      onChanged={({ code }) => onChanged(items.find((item) => item.code === code)?.size ?? currentSize)}
    />
  )
}
