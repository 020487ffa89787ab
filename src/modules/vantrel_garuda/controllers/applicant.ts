import { downloadFile } from '@/services/repository/download'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import type { VantrelGarudaListModel } from '../models/vantrel_garuda_list_model'

const allowed = (open: () => unknown) => PermissionsMenuUtils.definePermissions('approve-vantrel-garuda', open)

export const openApplicant = ({ anggota_id, id }: VantrelGarudaListModel) =>
  allowed(() => Nav.to('/detail-vantrel-garuda', { anggota_id, id }))

/** The document holds all that is known of a minor: it takes the same right as the page. */
export const downloadAttachments = ({ link_download, nama }: VantrelGarudaListModel) =>
  allowed(() => downloadFile(link_download, `${nama}-Garuda`, 'pdf'))
