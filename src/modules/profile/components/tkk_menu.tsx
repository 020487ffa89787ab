/*
 * Shows one section of a member's badges, TKK or TKU, out of a controller looked up by the
 * member's id. The grid gets the list for the kind, and a tap on a badge opens a bottom sheet
 * built from that same record, with nothing loaded in between.
 */
import { observer } from 'mobx-react-lite'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { DirectoryAsset } from '@/constants/directory_asset'
import { BadgeGrid } from '@/members/components/badge_grid'
import { BadgeHeading } from '@/members/components/badge_heading'
import { MemberSection } from '@/members/components/member_section'
import { TkkTkuControlller } from '@/modules/menu_vantrel/tkk-tku/controllers/tkk_tku_controlller'
import type { TkkModel } from '@/modules/menu_vantrel/tkk-tku/models/tkk_model'
import { useController } from '@/state/registry'
import type { MemberProps } from './profile_vantrel_tab'

/** The badges of a young member, of one of the two kinds. */
export const TkkMenu = observer(function TkkMenu({ user, id, isMe, kind }: MemberProps & { kind: 'TKK' | 'TKU' }) {
  // Both kinds ask with the same class and id; kind only picks the list and the title below.
  const c = useController(TkkTkuControlller, id)
  return (
    <MemberSection title={kind} isOpen={isMe || user.is_tkktku_locked}>
      <BadgeGrid
        badges={kind === 'TKK' ? c.listTkk : c.listTku}
        detailOf={({ tkk_detail }) => tkk_detail}
        onOpen={showTkkTku}
        emptyAsset={DirectoryAsset.star}
      />
    </MemberSection>
  )
})

/**
 * tkk_detail may be missing, in which case image and name are undefined while date and status are
 * still passed on. The sheet serves both kinds, with the same fixed word for either.
 */
const showTkkTku = ({ tkk_detail, tanggal_terima, status_approve }: TkkModel) =>
  showCustomBottomSheet(() => (
    <BadgeHeading
      image={tkk_detail?.image_url}
      name={tkk_detail?.name}
      kind="Penggalang"
      date={tanggal_terima}
      status={status_approve}
    />
  ))
