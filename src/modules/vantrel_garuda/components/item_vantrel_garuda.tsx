/*
 * Draws one application as a row with the member's name, number, photo and section. A tap opens
 * the application, and the menu at the end downloads its document. Both actions go through the
 * same permission check in the applicant controller.
 */
import { observer } from 'mobx-react-lite'
import { AppText } from '@/components/label/app_text'
import { MemberRow } from '@/components/lists/member_row'
import { OptionMenu } from '@/components/submenu/option_menu'
import { downloadAttachments, openApplicant } from '../controllers/applicant'
import type { VantrelGarudaListModel } from '../models/vantrel_garuda_list_model'

export const ItemVantrelGaruda = observer(function ItemVantrelGaruda({ item }: { item: VantrelGarudaListModel }) {
  // Passes the whole item, since the download takes its link and file name from it.
  const download = () => downloadAttachments(item)
  return (
    <MemberRow
      name={item.nama}
      text={item.nta_primer}
      photo={item.profilePic}
      onTap={() => openApplicant(item)}
      end={
        <OptionMenu
          items={[{ text: 'Unduh Data', code: 'unduh', icon: 'download', color: 'primary', run: download }]}
        />
      }
    >
      <AppText color="surface" numberOfLines={1}>
        {item.gol_vantrel?.name}
      </AppText>
      <AppText variant="headlineMedium" color="primary">
        Lihat Detail
      </AppText>
    </MemberRow>
  )
})
