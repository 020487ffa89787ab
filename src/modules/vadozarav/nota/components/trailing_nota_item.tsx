import { OptionMenu } from '@/components/submenu/option_menu'
import { Nav } from '@/utils/navigation'

/** What the national clerk can do with a memo. */
export function TrailingNotaItem({ id }: { id: string }) {
  const change = () => Nav.to('/edit-nomor-nota-page', id)
  return <OptionMenu items={[{ text: 'Ubah Nomor', code: 'edit', icon: 'edit', color: 'primary', run: change }]} />
}
