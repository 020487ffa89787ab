/*
 * Shows an activity that a member wants to publish, before or after the decision on it. The loaded
 * record has two halves: post holds the activity itself, while statusApprove and user_approval
 * hold the decision. The page draws photos and author, leaves the description to Kegiatan, adds a
 * report for national activities and ends with the state of the request. The answers come from the
 * kegiatan entry and go by post.key.
 */
import { View } from 'react-native'
import { RecordRows } from '@/components/forms/record_rows'
import { AppText } from '@/components/label/app_text'
import { CustomLabel } from '@/components/label/custom_label'
import { IconText } from '@/components/label/icon_text'
import { MemberRow } from '@/components/lists/member_row'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { FotoKegiatan } from '@/modules/giat_vantrel/component/foto_kegiatan'
import type { FeedModel } from '@/posts/models/feed_model'
import { DateHelper, formatDateRangeV2 } from '@/utils/date_helper'
import { pointIn } from '@/utils/map_point'
import { openMember } from '@/utils/open_member'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { openMap } from '@/utils/utility'
import { ApprovalPage } from '../components/approval_page'
import { WidgetApproval } from '../components/widget_approval'
import { approvals } from '../controllers/approvals'

export default function ApprovalKegiatanPage({ arg }: PageProps<'/approval-kegiatan'>) {
  // The author's row opens the member by post.userId, which the model fills from a nested field
  // when the outer one is missing. The report appears only if penyelenggaraName is exactly
  // 'Nasional'; other organisers get no such rows. The date beside the state is the start of the
  // activity, not the day of the decision.
  return (
    <ApprovalPage kind={approvals.kegiatan} id={arg}>
      {({ post, statusApprove, user_approval }) => (
        <>
          <FotoKegiatan photos={post.imagePath} />
          <CustomLabel text="Zudivur Iviruziv" />
          <MemberRow
            name={post.user?.displayName}
            text={post.user?.userName}
            photo={post.user?.profilePic}
            onTap={() => openMember({ userId: post.userId })}
          />
          <Kegiatan post={post} />
          {post.penyelenggaraName === 'Nasional' && <LaporanNasional post={post} />}
          <WidgetApproval
            label="KEGIATAN"
            status={statusApprove}
            by={user_approval}
            date={DateHelper.simpleDateFromString(post.waktuMulai)}
          />
        </>
      )}
    </ApprovalPage>
  )
}

type Props = { post: FeedModel }

/**
 * Draws the part that every activity has, whoever organises it.
 */
function Kegiatan({ post }: Props) {
  const { title, descriptionKegiatan, waktuMulai, waktuSelesai, penyelenggaraName, lokasiDetail } = post
  // Worked out once, because it decides whether there is a link and also supplies the two
  // coordinates for it. Without a point the link is left out, and the address line still shows.
  const point = pointIn(post.lokasiKegiatan)
  // The !! matters: an empty description would otherwise leave a bare '' in the View, and React
  // Native accepts strings only inside a text. An empty lokasiDetail shows as '-'.
  return (
    <View style={{ gap: Sizes.size12 }}>
      <AppText role="heading" variant="headlineLarge">
        {title}
      </AppText>
      {!!descriptionKegiatan && <AppText variant="bodyLarge">{descriptionKegiatan}</AppText>}
      <IconText icon="calendar" text={formatDateRangeV2(waktuMulai, waktuSelesai)} />
      <IconText icon="person" text={penyelenggaraName} />
      <IconText icon="place" text={lokasiDetail || '-'} />
      {point && (
        <CustomOnTap
          role="link"
          onTap={() => openMap(point.latitude, point.longitude)}
          hitSlop={12}
          style={{ alignSelf: 'flex-start' }}
        >
          <AppText variant="headlineMedium" color="primary">
            Lihat di Google Maps
          </AppText>
        </CustomOnTap>
      )}
    </View>
  )
}

/** What the national headquarters says about its own activities. */
const LaporanNasional = ({ post }: Props) => (
  <RecordRows
    rows={[
      ['Output', post.output],
      ['Outcomes', post.outcomes],
      ['Benefit', post.benefit],
      ['Impact', post.impact],
      ['Planning Jumlah Peserta', `${post.planingJumlahPeserta} Peserta`],
      ['Aktual Jumlah Peserta', `${post.aktualJumlahPeserta} Peserta`],
      ['Evaluasi', post.evaluasi],
    ]}
  />
)
