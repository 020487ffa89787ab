import { CustomDropdownOptionEdit } from '@/components/forms/custom_dropdown_option'

type Props = {
  /** Without it, only deleting is offered. */
  onEdit?: () => void
  onDelete: () => void
}

export function EditDeleteOption({ onEdit, onDelete }: Props) {
  const edit = { text: 'Ubah', code: 'ubah', icon: 'edit', color: 'primary', run: onEdit } as const
  const remove = { text: 'Hapus', code: 'delete', icon: 'trash', color: 'error', run: onDelete } as const
  return (
    <CustomDropdownOptionEdit
      items={onEdit ? [edit, remove] : [remove]}
      onChanged={({ code }) => (code === edit.code ? onEdit?.() : onDelete())}
    />
  )
}
