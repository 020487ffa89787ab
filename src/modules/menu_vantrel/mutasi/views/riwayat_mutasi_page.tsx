/*
 * Shows a member's transfer history. MemberPage takes the route's user id and the section key, and
 * the history is drawn inside its render function, with the id that it hands back rather than the
 * route argument.
 */
import { Page, PageBody } from '@/components/frame/page'
import { MemberPage } from '@/members/components/member_page'
import type { PageProps } from '@/utils/route'
import { RiwayatMutasiSection } from '../components/riwayat_mutasi_section'

const TITLE = 'Riwayat Mutasi'

export default function RiwayatMutasiPage({ arg }: PageProps<'/riwayat-mutasi-page'>) {
  return (
    <MemberPage title={TITLE} userId={arg} section="is_riwayat_mutasi_locked">
      {({ id }) => (
        <Page title={TITLE}>
          <PageBody>
            <RiwayatMutasiSection id={id} />
          </PageBody>
        </Page>
      )}
    </MemberPage>
  )
}
