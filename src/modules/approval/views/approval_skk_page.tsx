/*
 * Lists the SKK items a member has put forward, grouped by level and, within a level, by badge.
 * The page offers the answer to the whole request through approvals.skk, and skkAnswers.each adds
 * those for a single item.
 */
import { Fragment } from 'react'
import { View } from 'react-native'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { AppText } from '@/components/label/app_text'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { Achievement } from '../components/achievement'
import { Achiever } from '../components/achiever'
import { ApprovalPage } from '../components/approval_page'
import { approvals, skkAnswers } from '../controllers/approvals'

export default function ApprovalSkkPage({ arg }: PageProps<'/approval-skk'>) {
  // A badge heading appears where tkk_id differs from the item before: 4, 4, 7 gives headings
  // above the first and the third. The first item of a level has none before it, so the comparison
  // starts afresh there. Items of one badge must therefore stand together; 4, 7, 4 would show
  // three headings.
  return (
    <ApprovalPage kind={approvals.skk} id={arg}>
      {({ anggota, items: tingkat }, data) => (
        <>
          <Achiever anggota={anggota} nomor={['Gudep No', anggota.gudep_no]} />
          {!tingkat.length && <CenteredEmptyList message="Belum ada pencapaian yang diajukan" />}
          {tingkat.map(({ id, name, skk_item }) => (
            <Fragment key={id}>
              <AppText role="heading" variant="headlineLarge">
                {`SKK Tingkat ${name}`}
              </AppText>
              {skk_item.map((item, index) => (
                <Fragment key={item.id}>
                  {item.tkk_id !== skk_item[index - 1]?.tkk_id && <Lencana name={item.tkk_detail?.name} />}
                  <Achievement isRefusedWithout data={data} deeds={skkAnswers.each(item)} item={item} />
                </Fragment>
              ))}
            </Fragment>
          ))}
        </>
      )}
    </ApprovalPage>
  )
}

/** Stands above the requirements of one badge. */
const Lencana = ({ name = '' }: { name?: string }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 }}>
    <CustomSvgAsset assetPath={DirectoryAsset.defaultPencapaian} width={Sizes.size40} />
    <AppText variant="headlineMedium">{`SKK ${name}`}</AppText>
  </View>
)
