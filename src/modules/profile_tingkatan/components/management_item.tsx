/*
 * Draws one office holder as a member row, with a menu for those who may change the board. The
 * callbacks come from the caller.
 */
import { MemberRow } from '@/components/lists/member_row'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { openMember } from '@/utils/open_member'
import type { BodyArg } from '../models/body_arg'
import type { SusunanPengurus } from '../models/susunan_pengurus'
import { PermissionAccessKwartir } from './permission_access_kwartir'

/**
 * `onEdit` and `onDelete` reach the menu through the rest of the props. A prop added here and not
 * taken out by name would go there as well.
 */
type Props = { body: BodyArg; pengurus: SusunanPengurus; onEdit: () => void; onDelete: () => void }

/** An office of an organisation, and who holds it. */
export function ManagementItem({ body: { id, type }, pengurus, ...menu }: Props) {
  // Either id is enough to open the member; with neither, the row cannot be tapped.
  const { nama, jabatan, photo, userId, anggota_id: anggotaId } = pengurus
  return (
    <MemberRow
      name={nama}
      text={jabatan || '-'}
      photo={photo}
      onTap={userId || anggotaId ? () => openMember({ userId, anggotaId }) : undefined}
      end={
        <PermissionAccessKwartir accessName="update-gudep-susunan-pengurus-byid" idSekolah={id} type={type}>
          <EditDeleteOption {...menu} />
        </PermissionAccessKwartir>
      }
    />
  )
}
