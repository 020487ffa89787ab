/*
 * Lists the SKU items a member has put forward, numbered, with answers for single items from
 * skuAnswers.each besides those for the whole request.
 */
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { AppText } from '@/components/label/app_text'
import type { PageProps } from '@/utils/route'
import { Achievement } from '../components/achievement'
import { Achiever } from '../components/achiever'
import { ApprovalPage } from '../components/approval_page'
import { approvals, skuAnswers } from '../controllers/approvals'

export default function ApprovalSkuPage({ arg }: PageProps<'/approval-sku'>) {
  // The heading takes its level from the first item alone, so the list is expected to hold one
  // level. Without a description it reads just 'SKU '. Numbers start at 1: index 0 shows as 1.
  return (
    <ApprovalPage kind={approvals.sku} id={arg}>
      {({ anggota, items }, data) => (
        <>
          <Achiever anggota={anggota} nomor={['NTA', anggota.nta_primer]} />
          {items.length ? (
            <AppText role="heading" variant="headlineLarge">
              {`SKU ${items[0]?.tku_detail?.description ?? ''}`}
            </AppText>
          ) : (
            <CenteredEmptyList message="Belum ada pencapaian yang diajukan" />
          )}
          {items.map((item, index) => (
            <Achievement key={item.id} data={data} deeds={skuAnswers.each(item)} item={item} number={index + 1} />
          ))}
        </>
      )}
    </ApprovalPage>
  )
}
