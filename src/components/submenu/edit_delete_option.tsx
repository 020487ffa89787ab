/*
 * Turns one or two callbacks into lines of an OptionMenu, which finds the tapped line by its code,
 * so the codes must differ.
 */
import { type Option, OptionMenu } from './option_menu'

type Props = {
  /** Without it, only deleting is offered. */
  onEdit?: () => void
  onDelete: () => void
}

export function EditDeleteOption({ onEdit, onDelete }: Props) {
  const remove: Option = { text: 'Hapus', code: 'delete', icon: 'trash', color: 'error', run: onDelete }
  if (!onEdit) return <OptionMenu items={[remove]} />
  return <OptionMenu items={[{ text: 'Ubah', code: 'ubah', icon: 'edit', color: 'primary', run: onEdit }, remove]} />
}
